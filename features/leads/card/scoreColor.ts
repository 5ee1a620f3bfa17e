import { type lightColors } from '@/widgets/theme/theme';

type ScoreColors = Pick<typeof lightColors, 'primaryRed' | 'warning' | 'success'>;

export function leadScoreProgressColorByCategory(category: string | undefined, colors: ScoreColors): string {
  const categoryColors: Partial<Record<string, string>> = { medium: colors.warning, high: colors.success };
  return categoryColors[category?.trim().toLowerCase() ?? ''] ?? colors.primaryRed;
}
