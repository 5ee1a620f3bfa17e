import { generateRandomFileName, safeFileName } from './fileNames';

test.each([
  ['Price list.pdf', 'Price list.pdf'],
  ['a/b\\c\n.pdf', 'abc.pdf'],
  ['..%2F..%252fsecret%5C.pdf', '....secret.pdf'],
])('the file name %j becomes the safe name %j', (name, safe) => {
  expect(safeFileName(name)).toBe(safe);
});

test.each(['', '.', '..', '%2e%2E', '../', '%2%2ff'])('the invalid file name %j is replaced', name => {
  expect(safeFileName(name)).toMatch(/^file-\d+$/);
});

test("a new document's file name consists of the document type, a random text and the extension", () => {
  expect(generateRandomFileName('Configuration')).toMatch(/^Configuration_pdf_[0-9a-z]{10}\.pdf$/);
  expect(generateRandomFileName('Leads', 'xlsx')).toMatch(/^Leads_xlsx_[0-9a-z]{10}\.xlsx$/);
});
