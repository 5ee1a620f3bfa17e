import { useNavigationState } from 'expo-router/react-navigation';
import { StyleSheet, View } from 'react-native';
import { getHeaderName } from '@/core/screen/headerNames';
import { Divider } from '@/widgets/theme/Divider';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

/** Shows the title of a page whose feature is switched off. */
export function RestrictedScreenHeader() {
  const routeName = useNavigationState(state => state?.routes[state.index]?.name);
  if (routeName === undefined) return null;
  return (
    <>
      <View style={[globalStyles.flexRowAlignCenterJustifyBetween, styles.row]}>
        <Text accessibilityRole="header" variant="t2" weight="headline">
          {getHeaderName(routeName)}
        </Text>
      </View>
      <Divider color={lightColors.grey7} />
    </>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 20, paddingVertical: 12 } });
