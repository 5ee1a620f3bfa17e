import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Switch, View } from 'react-native';
import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { t } from '@/i18n/i18n';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { authenticateWithBiometrics } from './authenticateWithBiometrics';

/** The setting for signing in by fingerprint instead of the password. */
export function BiometricSetting() {
  const [isOn, setIsOn] = useState(false);

  useEffect(() => {
    encryptedStorage
      .getItem(StorageKeys.biometricEnabled)
      .then(stored => setIsOn(stored === true))
      .catch(error => console.warn('The screen lock setting could not be read:', error));
  }, []);

  // Ask for the fingerprint even to switch the setting off. Otherwise, anybody who picks up the unlocked phone could do
  // so.
  const change = async (isWanted: boolean) => {
    if (!(await authenticateWithBiometrics())) return;
    setIsOn(isWanted);
    encryptedStorage
      .setItem(StorageKeys.biometricEnabled, isWanted)
      .catch(error => console.warn('The screen lock setting could not be saved:', error));
  };

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.icon}>
        <SvgIcon icon="Encrypted" width={144} height={144} />
      </View>
      <Text weight="bold">{t('settings.biometricSettings.manageDealoraSecurityShield')}</Text>
      <Text variant="h5">{t('settings.biometricSettings.manageShieldDescription')}</Text>
      <View style={styles.row}>
        <Text variant="h5" weight="bold" style={styles.label}>
          {t('settings.biometricSettings.activeScreenLock')}
        </Text>
        <Switch
          value={isOn}
          onValueChange={isWanted => void change(isWanted)}
          trackColor={{ true: lightColors.primary5, false: lightColors.grey8 }}
          thumbColor={isOn ? lightColors.primary : lightColors.antiFlashWhite}
          aria-label={t('settings.biometricSettings.activeScreenLock')}
          testID="screen-lock-switch"
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: lightColors.background },
  content: { width: '100%', maxWidth: 600, alignSelf: 'center', gap: 14, padding: 20 },
  icon: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 10 },
  label: { flex: 1 },
});
