import { layoutOfWindow, scaleToWindow } from './responsiveSize';

test.each([
  // The status bar's height is subtracted only from a window in portrait.
  [16, { width: 360, height: 760 }, 24, 17],
  [8, { width: 360, height: 760 }, 24, 9],
  [100, { width: 680, height: 400 }, 24, 100],
  [100, { width: 680, height: 680 }, 68, 90],
  [2.5, { width: 300, height: 680 }, 0, 3],
  [0, { width: 300, height: 680 }, 0, 0],
])(
  'a size of %s px in the window %o with a status bar of %s px is scaled to %s px',
  (size, window, statusBar, expected) => {
    expect(scaleToWindow(size, window, statusBar)).toBe(expected);
  },
);

test.each([
  [599, 900, ['isSmall'], 'small'],
  [600, 900, ['isSmall', 'isMedium'], 'small'],
  [1024, 1024, ['isSmall', 'isMedium'], 'small'],
  [1024, 800, ['isMedium'], 'medium'],
  [1025, 800, ['isLarge'], 'large'],
] as const)('a window of %s × %s px is classified as %o', (width, height, sizes, screenSize) => {
  const layout = layoutOfWindow({ width, height });
  const { isSmall, isMedium, isLarge } = layout;
  const has = Object.entries({ isSmall, isMedium, isLarge }).filter(([, is]) => is);
  expect(has.map(([name]) => name)).toEqual(sizes);
  expect(layout.screenSize).toBe(screenSize);
});
