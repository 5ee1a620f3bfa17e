import { readFileSync } from 'node:fs';
import { join } from 'node:path';

test('docs/architecture.md shows the smallest form exactly as it is in the gallery', () => {
  const textOf = (path: string) => readFileSync(join(__dirname, path), 'utf8');
  const source = textOf('../gallery/smallest-form.tsx');
  const form = source.slice(source.indexOf('type Wish ='));
  expect(textOf('architecture.md')).toContain(`\`\`\`tsx\n${form}\`\`\``);
});
