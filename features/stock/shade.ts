import { lightColors } from '@/widgets/theme/theme';

/** Every second row of a stock table is tinted, with a line above and below. */
export const shade = (at: number) =>
  at % 2 === 1
    ? { backgroundColor: lightColors.background10, enableBorder: true }
    : { backgroundColor: lightColors.white };
