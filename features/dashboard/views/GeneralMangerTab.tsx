import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { type GeneralManagerTabType } from '@/features/dashboard/createDashboard';
import { t, type TextKey } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

const tabs: { type: GeneralManagerTabType; label: TextKey }[] = [
  { type: 'GENERAL', label: 'replicatedLeads.headings.general' },
  { type: 'REPLICATED_LEADS', label: 'replicatedLeads.headings.replicatedLeads' },
];

type GeneralMangerTabProps = {
  generalManagerTabType: GeneralManagerTabType;
  onGeneralManagerTabChange: (type: GeneralManagerTabType) => void;
};

export const GeneralMangerTab = ({
  generalManagerTabType,
  onGeneralManagerTabChange,
}: GeneralMangerTabProps) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {tabs.map(({ type, label }) => {
      const isActive = type === generalManagerTabType;
      return (
        <Pressable
          accessibilityRole="tab"
          accessibilityState={{ selected: isActive }}
          key={type}
          onPress={() => onGeneralManagerTabChange(type)}
          style={styles.tab}
          testID={`dashboard-tab-${type}`}
        >
          <Text color={isActive ? lightColors.primary : lightColors.grey3} weight="bold">
            {t(label)}
          </Text>
        </Pressable>
      );
    })}
    <Animated.View
      style={[styles.underline, slide, { left: generalManagerTabType === 'GENERAL' ? '0%' : '50%' }]}
    />
  </View>
);

const slide = { transitionProperty: 'left', transitionDuration: 300 } as const;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderColor: lightColors.background3 },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 14 },
  underline: {
    position: 'absolute',
    bottom: -1,
    width: '50%',
    height: 2,
    backgroundColor: lightColors.primary,
  },
});
