import { type StyleProp, type ViewStyle } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { type Figures } from './figures';

type FiguresNotRenewedProps<Name extends string> = {
  figures: Figures<Name>;
  onRetry: () => Promise<unknown>;
  text?: string;
  style?: StyleProp<ViewStyle>;
};

/** Stands above a screen's figures, and shows while any of them couldn't be had. */
export function FiguresNotRenewed<Name extends string>({
  figures,
  onRetry,
  text = t('common.errors.figuresNotRenewed'),
  style,
}: FiguresNotRenewedProps<Name>) {
  const hasFailed = usePart(figures.standings, all => Object.values(all).includes('failed'));
  return hasFailed && <NotRenewed onRetry={onRetry} style={style} text={text} />;
}
