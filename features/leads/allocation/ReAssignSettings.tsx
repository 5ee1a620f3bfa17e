import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { useWayOut } from '@/widgets/form/useWayOut';
import { PressableInput } from '@/widgets/inputs/PressableInput';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { createReassignTimer } from './createReassignTimer';

/** The page for setting the time after which a lead goes to the next sales executive. */
export function ReAssignSettings() {
  const leave = useWayOut();
  const [settings] = useState(() => createReassignTimer(() => leave(goBack)));
  const timer = usePart(settings, state => state.timer);
  useLoad(settings.stored, 'afresh at each visit');
  return (
    <View style={[globalStyles.container, styles.page]}>
      <View style={[globalStyles.fill, styles.field]}>
        <ResourceView of={settings.stored}>
          {() => (
            <>
              <PressableInput
                isRightIcon
                label={t('leadAllocation.placeholders.timer')}
                mandatory
                onPress={settings.askForTimer}
                placeholder="HH:MM"
                rightIcon="Clock"
                testID="reassign-timer"
                value={timer}
              />
              <Text color={lightColors.typographyLightGrey} variant="h6">
                {t('leadAllocation.placeholders.reAssignTimerNode')}
              </Text>
            </>
          )}
        </ResourceView>
      </View>
      <DialogButtons
        back={{ label: t('common.actions.cancel'), onPress: goBack, testID: 'reassign-timer-cancel' }}
        onward={{
          label: t('leadAllocation.actions.saveSettings'),
          onPress: () => void settings.handleSaveSettings(),
          testID: 'reassign-timer-save',
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: space.lg },
  field: { gap: space.sm },
});
