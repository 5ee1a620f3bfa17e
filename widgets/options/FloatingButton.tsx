import { StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { CircularFloatingButton } from '@/widgets/buttons/CircularFloatingButton';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { lightColors } from '@/widgets/theme/theme';

/** The round button that opens the menu of the shown record, such as an enquiry. */
export const FloatingButton = ({ onClick }: { onClick: () => void }) => (
  <CircularFloatingButton
    accessibilityLabel={t('common.actions.openMenu')}
    containerStyle={floatingPlace.corner}
    onClick={onClick}
    testID="option-dialog-cta-button"
  >
    <SvgIcon color={lightColors.white} height={30} icon="More" width={30} />
  </CircularFloatingButton>
);

export const floatingPlace = StyleSheet.create({ corner: { position: 'absolute', right: 20, bottom: 30 } });
