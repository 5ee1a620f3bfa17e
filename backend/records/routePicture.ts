import { crc32, deflateSync } from 'node:zlib';

type Point = [x: number, y: number];

/**
 * Decodes a route from the encoded polyline format of map services. Returns undefined if the text isn't in this format.
 */
function decodePolyline(text: string): [latitude: number, longitude: number][] | undefined {
  const values: number[] = [];
  let [value, shift] = [0, 0];
  for (const character of text) {
    const bits = character.charCodeAt(0) - 63;
    if (bits < 0 || bits > 63 || shift > 30) return undefined;
    value |= (bits & 0x1f) << shift;
    shift += 5;
    if (bits & 0x20) continue;
    values.push(value & 1 ? ~(value >> 1) : value >> 1);
    [value, shift] = [0, 0];
  }
  if (shift > 0 || values.length % 2 > 0) return undefined;
  let [latitude, longitude] = [0, 0];
  const route = Array.from({ length: values.length / 2 }, (_, at): [number, number] => {
    latitude += values[at * 2] ?? 0;
    longitude += values[at * 2 + 1] ?? 0;
    return [latitude / 1e5, longitude / 1e5];
  });
  return route.every(([north, east]) => Math.abs(north) <= 90 && Math.abs(east) <= 180) ? route : undefined;
}

const MARGIN = 24;
const THICKNESS = 3;

/** Converts positions to points of the picture. The route fills the picture, and north is at the top. */
function toPoints(route: [number, number][], width: number, height: number): Point[] {
  const norths = route.map(([latitude]) => -latitude);
  const easts = route.map(([, longitude]) => longitude);
  const middle = (all: number[]) => (Math.min(...all) + Math.max(...all)) / 2;
  const extent = (all: number[]) => Math.max(...all) - Math.min(...all) || 1e-5;
  const scale = Math.min((width - 2 * MARGIN) / extent(easts), (height - 2 * MARGIN) / extent(norths));
  return route.map(([latitude, longitude]) => [
    width / 2 + (longitude - middle(easts)) * scale,
    height / 2 + (-latitude - middle(norths)) * scale,
  ]);
}

/** The picture's two colours as RGB values: a light background and a blue line */
const palette = [0xe8, 0xee, 0xe4, 0x1f, 0x5a, 0xd6];

function drawLine(rows: Uint8Array[], points: Point[]) {
  points.forEach(([x, y], at) => {
    const [fromX, fromY] = points[at - 1] ?? [x, y];
    const steps = Math.ceil(Math.hypot(x - fromX, y - fromY)) || 1;
    for (let step = 0; step <= steps; step += 1) {
      const left = Math.round(fromX + ((x - fromX) * step) / steps);
      const top = Math.round(fromY + ((y - fromY) * step) / steps);
      for (let row = top - THICKNESS; row <= top + THICKNESS; row += 1) {
        rows[row]?.fill(1, left - THICKNESS + 1, left + THICKNESS + 2);
      }
    }
  });
}

function chunk(type: string, data: Uint8Array): Buffer {
  const content = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length);
  frame.writeUInt32BE(crc32(content), 4);
  return Buffer.concat([frame.subarray(0, 4), content, frame.subarray(4)]);
}

/**
 * Draws the route of a test drive as a PNG picture, without a map. Without positions, the picture is empty. Returns
 * undefined if `polyline` is invalid.
 */
export function routePicture(polyline: string, width: number, height: number): Uint8Array | undefined {
  const route = decodePolyline(polyline);
  if (!route) return undefined;
  // In a PNG, each row of pixels begins with a byte for the filter. 0 means no filter.
  const rows = Array.from({ length: height }, () => new Uint8Array(width + 1));
  if (route.length > 0) drawLine(rows, toPoints(route, width, height));
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8); // 8 bits per pixel, with a palette
  return new Uint8Array(
    Buffer.concat([
      Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
      chunk('IHDR', header),
      chunk('PLTE', new Uint8Array(palette)),
      chunk('IDAT', deflateSync(Buffer.concat(rows))),
      chunk('IEND', new Uint8Array()),
    ]),
  );
}
