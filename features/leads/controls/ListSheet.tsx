import { type ReactNode } from 'react';
import { t } from '@/i18n/i18n';
import { ButtonSheet, ButtonSheetContent, type ButtonSheetProps } from '@/widgets/modals/ButtonSheet';

export type ListSheetProps = ButtonSheetProps;

type ListSheetContent = ListSheetProps & {
  title: string;
  onClear?: () => void;
  onApply: () => void;
  scrollableContent?: boolean;
  children: ReactNode;
  testID: string;
};

/** The common layout of the sheets in which a list is filtered or sorted. */
export const ListSheet = ({
  title,
  onClear = () => {},
  onApply,
  scrollableContent,
  children,
  testID,
  ...sheet
}: ListSheetContent) => (
  <ButtonSheet {...sheet}>
    <ButtonSheetContent
      back={{ label: t('common.actions.clear'), onPress: onClear, testID: 'filter-clear' }}
      onward={{ label: t('common.actions.apply'), onPress: onApply, testID: 'filter-apply' }}
      scrollableContent={scrollableContent}
      testID={testID}
      title={title}
    >
      {children}
    </ButtonSheetContent>
  </ButtonSheet>
);
