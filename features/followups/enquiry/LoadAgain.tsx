import { usePart, type Watched } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { type AddFollowupData } from './followupState';

type LoadAgainProps = { section: Watched<AddFollowupData>; load: () => Promise<unknown> };

/** Stands above a form that lacks its lead or one of its lists. */
export function LoadAgain({ section, load }: LoadAgainProps) {
  const isIncomplete = usePart(section, state => state.isIncomplete);
  return isIncomplete && <NotRenewed onRetry={load} text={t('common.errors.somethingWrong')} />;
}
