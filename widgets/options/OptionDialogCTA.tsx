import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { CircularFloatingButton } from '@/widgets/buttons/CircularFloatingButton';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { floatingPlace } from './FloatingButton';
import { type OptionDialogItem } from './optionDialogItem';
import { OptionLabel } from './OptionLabel';

type OptionDialogProps<Module extends string> = {
  optionDialogData: OptionDialogItem<Module>[];
  onOptionDialogMenuClick: (module: Module) => void;
};

/** A record's menu as a popup, together with the button that opens it. The entries have no headings. */
export function OptionDialogCTA<Module extends string>({
  optionDialogData,
  onOptionDialogMenuClick,
}: OptionDialogProps<Module>) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <CircularFloatingButton
        accessibilityLabel={t('common.actions.openMenu')}
        containerStyle={floatingPlace.corner}
        onClick={() => setIsOpen(true)}
        testID="option-dialog-cta-button"
      >
        <ExpoIcons color={lightColors.white} iconName="more-vertical" iconSize={30} iconType="FeatherIcons" />
      </CircularFloatingButton>
      {isOpen && (
        <DialogWindow
          backdropTestID="option-dialog-transparent-wrapper"
          closeOnBackgroundClick
          customBackground
          onClose={close}
          testID="option-dialog-cta-container"
        >
          <View style={styles.card}>
            <ScrollViewWrapper bounces={false} contentContainerStyle={styles.entries}>
              {optionDialogData.map(item => (
                <Pressable
                  key={item.testID}
                  onPress={() => {
                    close();
                    onOptionDialogMenuClick(item.module);
                  }}
                  testID={item.testID}
                >
                  <OptionLabel item={item} />
                </Pressable>
              ))}
            </ScrollViewWrapper>
            <CircularFloatingButton
              accessibilityLabel={t('common.actions.close')}
              containerStyle={styles.close}
              onClick={close}
              testID="option-dialog-close-button"
            >
              <ExpoIcons color={lightColors.white} iconName="x" iconSize={30} iconType="FeatherIcons" />
            </CircularFloatingButton>
          </View>
        </DialogWindow>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: 15,
    bottom: 25,
    minWidth: 200,
    maxWidth: '60%',
    maxHeight: '80%',
    borderRadius: 20,
    backgroundColor: lightColors.white,
  },
  entries: { padding: space.lg },
  close: { alignSelf: 'flex-end', margin: corner.sm },
});
