import { lightColors } from '@/widgets/theme/theme';

/** Returns the look of a row in a stock table. Every second row is tinted, with a line above and below. */
export const shade = (at: number) =>
  at % 2 === 1
    ? { backgroundColor: lightColors.background10, enableBorder: true }
    : { backgroundColor: lightColors.white };
