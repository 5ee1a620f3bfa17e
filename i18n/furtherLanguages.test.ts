import i18n from './i18n';
import baseTable from './tables/en.json';

type Tree = { [name: string]: string | Tree };

const textsOf = (tree: Tree, at = ''): [key: string, text: string][] =>
  Object.entries(tree).flatMap(([name, value]) =>
    typeof value === 'string' ? [[at + name, value]] : textsOf(value, `${at}${name}.`),
  );
const placeholdersOf = (text: string) => (text.match(/{{.*?}}/g) ?? []).sort().join();
const ownText = i18n.getFixedT('idn');
const onlyInFurtherTables = 'emiCalculator.headings.emiCalculator';
const base = new Map(textsOf(baseTable));

test.each([
  ['cra', 1575, 2, 0, 'Login'],
  ['sla', 1575, 2, 0, 'Login'],
  ['ruv', 1575, 2, 1, 'Login'],
  ['en', 1303, 3, 0, 'Login'],
  ['fr', 1571, 3, 4, 'Connexion'],
  ['hun', 1575, 2, 5, 'Bejelentkezés'],
  ['zok', 1561, 2, 2, 'Conectare'],
  ['vnm', 1575, 2, 1, 'Đăng nhập'],
  ['jp', 1051, 5, 0, 'ログイン'],
])('the language "%s" is loaded on demand', async (language, count, beyondBase, otherPlaceholders, login) => {
  const textOf = i18n.getFixedT(language);
  expect(textOf('login.actions.login')).toBe('login.actions.login');
  await i18n.loadLanguages(language);
  expect(textOf('login.actions.login')).toBe(login);
  // A text that only another language has must not appear in the app's own language.
  expect(textOf(onlyInFurtherTables)).not.toBe(onlyInFurtherTables);
  expect(ownText(onlyInFurtherTables)).toBe(onlyInFurtherTables);

  const texts = textsOf(i18n.getResourceBundle(language, 'translation'));
  const shared = texts.filter(([key]) => base.has(key));
  expect({
    count: texts.length,
    beyondBase: texts.length - shared.length,
    otherPlaceholders: shared.filter(
      ([key, text]) => placeholdersOf(text) !== placeholdersOf(base.get(key) ?? ''),
    ).length,
  }).toEqual({ count, beyondBase, otherPlaceholders });
});
