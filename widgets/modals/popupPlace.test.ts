import { popupPlace } from './popupPlace';

const phone = { width: 400, height: 800 };

test.each([
  ['at the upper right', { x: 350, y: 100 }, { top: 144, right: 10, maxHeight: 646, maxWidth: 380 }],
  ['at the upper left', { x: 20, y: 100 }, { top: 144, left: 20, maxHeight: 646, maxWidth: 370 }],
  ['near the bottom', { x: 200, y: 700 }, { bottom: 104, right: 160, maxHeight: 686, maxWidth: 230 }],
  ['partly outside the window', { x: 380, y: -10 }, { top: 34, right: 10, maxHeight: 756, maxWidth: 380 }],
])('a popup stays inside the window when its button is %s', (_where, corner, place) => {
  expect(popupPlace({ ...corner, width: 40, height: 40 }, phone)).toEqual(place);
});
