import { type Href, Link } from 'expo-router';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { t } from '@/i18n/i18n';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { webClass } from './webClass';

type AppSelectorButtonProps = {
  title: string;
  target: string;
  isDefault: boolean;
  isActive: boolean;
  onFollow: () => void;
  onMakeDefault: () => void;
};

/**
 * A link to another app. A check mark shows that the linked app is the user's default. For any other app, the check
 * mark appears while the mouse is over the link, and makes that app the default when it is pressed.
 */
export function AppSelectorButton(props: AppSelectorButtonProps) {
  const { title, target, isDefault, isActive, onFollow, onMakeDefault } = props;
  const [isHovered, setIsHovered] = useState(false);
  return (
    <Pressable
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.row, isActive && webClass('commonAppSelector__optionsButton--active')]}
    >
      <Link asChild href={target as Href} onPress={onFollow}>
        <Pressable style={styles.link}>
          <ExpoIcons iconName="apps" iconSize={24} iconType="MaterialCommunityIcons" />
          <Text variant="h5">{title}</Text>
        </Pressable>
      </Link>
      {isDefault && (
        <ExpoIcons
          color={lightColors.success}
          iconName="check-circle"
          iconType="FontAwesome"
          accessibilityLabel={`${t('common.actions.makeDefault')}: ${title}`}
          onPress={onMakeDefault}
          testID={`default-app-${title}`}
        />
      )}
      {!isDefault && isHovered && (
        <ExpoIcons
          iconName="checkmark-circle-outline"
          iconType="Ionicons"
          accessibilityLabel={`${t('common.actions.makeDefault')}: ${title}`}
          onPress={onMakeDefault}
          testID={`make-default-${title}`}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
