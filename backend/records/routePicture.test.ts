import { inflateSync } from 'node:zlib';
import { encodePolyline } from '@/features/followups/testDrive/route/routeMeasures';
import { routePicture } from './routePicture';

const SIZE = 100;
const CORNER = 40;

/**
 * Tells for each corner of the picture whether the route's line is there. Order: top left, top right, bottom left,
 * bottom right.
 */
function cornersWithLine(picture: Uint8Array | undefined) {
  const file = Buffer.from(picture ?? []);
  const at = file.indexOf('IDAT');
  const points = inflateSync(file.subarray(at + 4, at + 4 + file.readUInt32BE(at - 4)));
  const hasLine = (left: number, top: number) =>
    Array.from({ length: CORNER }, (_, row) => (top + row) * (SIZE + 1) + 1 + left).some(start =>
      points.subarray(start, start + CORNER).includes(1),
    );
  const far = SIZE - CORNER;
  return [hasLine(0, 0), hasLine(far, 0), hasLine(0, far), hasLine(far, far)];
}

test('the picture of a driven route has north at the top', () => {
  const toNorthEast = encodePolyline([
    [-6.21, 106.8],
    [-6.2, 106.81],
  ]);
  const draw = (route: string) => routePicture(route, SIZE, SIZE);
  expect(cornersWithLine(draw(toNorthEast))).toEqual([false, true, true, false]);
  expect(cornersWithLine(draw(''))).toEqual([false, false, false, false]);
  expect(draw('not a route')).toBeUndefined();
});
