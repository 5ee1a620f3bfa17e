import { isLoadablePdfUrl } from './pdfUrl';

test.each([
  ['https://files.example/brochure.pdf', true],
  ['/cms/brochures/HRS.pdf', true],
  ['blob:https://app.example/1234', true],
  ['data:application/pdf;base64,JVBERg==', true],
  ['data:text/html,<script>alert(1)</script>', false],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['file:///etc/passwd', false],
  ['http://', false],
])('the check whether the URL %s may be loaded as a PDF returns %s', (url, isLoadable) => {
  expect(isLoadablePdfUrl(url, 'https://app.example/pdf-viewer')).toBe(isLoadable);
});
