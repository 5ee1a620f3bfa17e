import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useResponsiveLayout } from '@/widgets/theme/useResponsiveLayout';
import { RestrictedScreenHeader } from './RestrictedScreenHeader';

export const RestrictedScreen = memo(function RestrictedScreen() {
  const { isLarge } = useResponsiveLayout();
  const drawingSize = isLarge ? 270 : 120;
  const textAlign = globalStyles.textAlign(isLarge ? 'left' : 'center');
  return (
    <View style={globalStyles.container}>
      <RestrictedScreenHeader />
      <View style={styles.body}>
        <View style={isLarge ? styles.besideEachOther : styles.belowEachOther}>
          <SvgIcon
            color={lightColors.primary}
            height={drawingSize}
            icon="restrictedAccess"
            width={drawingSize}
          />
          <View style={isLarge ? styles.textBeside : styles.belowEachOther}>
            <Text adjustsFontSizeToFit style={textAlign} variant="t2" weight="bold">
              {t('common.info.restrictedAccess')}
            </Text>
            <Text
              adjustsFontSizeToFit
              color={lightColors.typographyDarkGrey}
              style={[styles.message, textAlign, { width: isLarge ? '100%' : 450 }]}
              variant="h5"
            >
              {t('common.info.noPermission')}
            </Text>
          </View>
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  besideEachOther: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', maxWidth: 700 },
  belowEachOther: { width: '100%', alignItems: 'center' },
  textBeside: { flex: 1, width: 300 },
  message: { maxWidth: '100%', letterSpacing: 0.2, paddingTop: 20 },
});
