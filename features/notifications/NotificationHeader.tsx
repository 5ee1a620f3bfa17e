/*
 * Draws the header of the notification list in one of two forms. Normally it has the page title
 * and a filter button; in selection mode it has the number of selected notifications, buttons to
 * delete them or mark them as read, and a row to select all. The component keeps no state: its
 * parent passes the summary of the selection, and each press calls one of the parent's handlers.
 */
import { View } from 'react-native';
import { t } from '@/i18n/i18n';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { notificationStyles as styles } from './notificationStyles';

type NotificationHeaderProps = {
  openFilterModal: () => void;
  /**
   * Chooses between the two forms. The other selection values are used only if this is true.
   */
  isSelectionMode: boolean;
  isAllSelected: boolean;
  /**
   * Means that only some are selected. The box then shows a dash instead of a check, and screen
   * readers are told "mixed".
   */
  isIndeterminate: boolean;
  selectedCount: number;
  onMarkAsRead: () => void;
  onDelete: () => void;
  onSelectAll: () => void;
  /**
   * Called by the back button, which in selection mode ends the selection instead of leaving the
   * page.
   */
  onCancelSelection: () => void;
};

/**
 * Both forms use this id, so a test finds the title in the same way whether or not something is
 * selected.
 */
const titleTestID = 'notification-header-title-notification';

/** The title with the filter button or, if something is selected, with the actions for the selection. */
export function NotificationHeader({
  openFilterModal,
  isSelectionMode,
  isAllSelected,
  isIndeterminate,
  selectedCount,
  onMarkAsRead,
  onDelete,
  onSelectAll,
  onCancelSelection,
}: NotificationHeaderProps) {
  if (!isSelectionMode) {
    return (
      <TopHeaderV2
        rightAction={
          <SvgIcon
            accessibilityLabel={t('enquiryList.actions.filterBy')}
            color={lightColors.primary}
            icon="Filter"
            onPress={openFilterModal}
            testID="notification-filter-button"
          />
        }
        routeName="notification"
        showBackButton
        showPageTitle
        titleTestID={titleTestID}
      />
    );
  }
  // The checkbox has three states. If all are selected, `aria-checked` is true, whatever
  // `isIndeterminate` says; if only some are, it is "mixed"; otherwise it is false. The box is
  // filled in the first two.
  return (
    <>
      <TopHeaderV2
        customOnPressBackButton={onCancelSelection}
        customTitle={`${selectedCount} ${t('notifications.placeholders.selected')}`}
        rightAction={
          <View style={[globalStyles.flexRow, globalStyles.largeGap]}>
            <SvgIcon
              accessibilityLabel={t('notifications.actions.delete')}
              hitSlop={10}
              icon="DeleteIcon"
              onPress={onDelete}
              testID="notification-delete-button"
            />
            <SvgIcon
              accessibilityLabel={t('notifications.actions.markAsRead')}
              hitSlop={10}
              icon="Mail"
              onPress={onMarkAsRead}
              testID="notification-mark-read-button"
            />
          </View>
        }
        showBackButton
        titleTestID={titleTestID}
      />
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isAllSelected || (isIndeterminate && 'mixed')}
        onPress={onSelectAll}
        style={styles.selectAllRow}
        testID="notification-select-all-row"
      >
        <View style={[styles.checkBox, (isAllSelected || isIndeterminate) && styles.checkBoxFilled]}>
          {isAllSelected && <SvgIcon color={lightColors.white} height={12} icon="Check" width={12} />}
          {isIndeterminate && <View style={styles.dash} />}
        </View>
        <Text variant="h5">{t('notifications.actions.selectAll')}</Text>
      </Pressable>
    </>
  );
}
