import { type StyleProp, type ViewStyle } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { LoadErrorNotice } from '@/widgets/states/LoadErrorNotice';
import { type Figures } from './figures';

type FiguresErrorNoticeProps<Name extends string> = {
  figures: Figures<Name>;
  onRetry: () => Promise<unknown>;
  text?: string;
  style?: StyleProp<ViewStyle>;
};

/** A notice above a screen's numbers, such as counts of enquiries. It is shown while any of them couldn't be loaded. */
export function FiguresErrorNotice<Name extends string>({
  figures,
  onRetry,
  text = t('common.errors.figuresNotRenewed'),
  style,
}: FiguresErrorNoticeProps<Name>) {
  const hasFailed = usePart(figures.standings, all => Object.values(all).includes('failed'));
  return hasFailed && <LoadErrorNotice onRetry={onRetry} style={style} text={text} />;
}
