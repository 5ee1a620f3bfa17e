import { isOlder } from './checkForceUpdate';

test.each([
  ['1.9.3', '1.10.0', true],
  ['1.10.0', '1.9.3', false],
  ['2.0.0', '2.0', false],
  ['2.0', '2.0.1', true],
  ['1.2.1', '1.2.1', false],
  ['', '1.3.0', true],
])('the check whether version "%s" is older than version "%s" returns %s', (installed, required, isAsked) =>
  expect(isOlder(installed, required)).toBe(isAsked),
);
