import { createRequire } from 'node:module';
import { signaturePage } from '@/platform/signaturePage';
import { expect, test } from './app';

// On a phone, the signature pad is a web page from a library. This test opens that page in a browser.
const load = createRequire(__filename);
const part = <T>(name: string): T => load(`react-native-signature-canvas/h5/${name}`).default;

function phonePage(backgroundColor: string): string {
  const scripts = part<string>('js/signature_pad') + part<string>('js/app');
  const values: Record<string, string> = {
    backgroundColor,
    imageType: signaturePage.imageType,
    style: signaturePage.webStyle,
    penColor: 'black',
    dataURL: '""',
    minWidth: '0.5',
    maxWidth: '2.5',
    minDistance: '5',
    autoClear: 'false',
    trimWhitespace: 'false',
  };
  return part<(script: string) => string>('html')(scripts).replace(
    /<%(\w+)%>/g,
    (_, name: string) => values[name] ?? 'null',
  );
}

test('the signature pad on a phone saves dark ink on the given background colour', async ({ page }) => {
  await page.setContent(phonePage('rgb(235, 242, 255)'));
  await page.evaluate(signaturePage.webviewProps.injectedJavaScript);
  // Wait until the pad has rendered, because nobody can sign earlier.
  await page.evaluate(() => new Promise(drawn => requestAnimationFrame(() => requestAnimationFrame(drawn))));
  await page.mouse.move(100, 100);
  await page.mouse.down();
  await page.mouse.move(250, 100, { steps: 10 });
  await page.mouse.up();

  const picture = await page.evaluate(async () => {
    const dataUrl = await new Promise<string>(postMessage => {
      Object.assign(window, { ReactNativeWebView: { postMessage } });
      (window as unknown as { readSignature(): void }).readSignature();
    });
    const image = new Image();
    image.src = dataUrl;
    await image.decode();
    const context = new OffscreenCanvas(image.width, image.height).getContext('2d');
    context?.drawImage(image, 0, 0);
    const brightness = (x: number, y: number) => context?.getImageData(x, y, 1, 1).data[0];
    return { type: dataUrl.slice(0, 15), ground: brightness(10, 10), ink: brightness(180, 100) };
  });
  expect(picture.type).toBe('data:image/jpeg');
  expect(picture.ground).toBeGreaterThan(225);
  expect(picture.ink).toBeLessThan(100);
});
