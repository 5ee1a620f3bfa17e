type WindowSize = { width: number; height: number };

/** The usable height, in points, that the screens were designed for. */
const DESIGN_HEIGHT = 680;
const LARGEST_PHONE_WIDTH = 599;
const LARGEST_MEDIUM_WIDTH = 1024;

/** Scales a size from the design to a window. The status bar's height is subtracted only from a window in portrait. */
export function scaleToWindow(size: number, { width, height }: WindowSize, statusBarHeight: number): number {
  const usable = Math.max(width, height) - (width > height ? 0 : statusBarHeight);
  return Math.round((size * usable) / DESIGN_HEIGHT);
}

/** Tells which layout a window has room for: cards, two columns or a table. */
export function layoutOfWindow({ width, height }: WindowSize) {
  const isPortrait = height >= width;
  const isMobileNative = width <= LARGEST_PHONE_WIDTH;
  const isLarge = width > LARGEST_MEDIUM_WIDTH;
  const isMedium = !isMobileNative && !isLarge;
  const isSmall = isMobileNative || (isMedium && isPortrait);
  const screenSize: 'small' | 'medium' | 'large' = isSmall ? 'small' : isMedium ? 'medium' : 'large';
  return {
    isSmall,
    isMedium,
    isLarge,
    screenSize,
    details: {
      isWebMobile: false,
      isWebTablet: false,
      isWebDesktop: false,
      isMobileNative,
      isTabletPortrait: isMedium && isPortrait,
      isSmallTabletLandscape: isMedium && !isPortrait,
      isTabletLandscape: isLarge && !isPortrait,
      isFoldableExpanded: isMedium,
      isPortrait,
      isLandscape: !isPortrait,
      width,
      height,
    },
  };
}
