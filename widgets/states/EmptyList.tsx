import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';

const emptyShowroom: ImageSourcePropType = require('@/assets/images/OtherImages/NoDataCarSkeleton.png');

type EmptyListProps = { imageSource?: ImageSourcePropType; text?: string };

export function EmptyList({
  imageSource = emptyShowroom,
  text = t('common.info.noDataAvailable'),
}: EmptyListProps) {
  return (
    <View style={styles.place} testID="empty-list">
      <Image resizeMode="contain" source={imageSource} style={styles.image} testID="empty-list-image" />
      <Text style={styles.text} testID="empty-list-text" variant="h3" weight="bold">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  image: { width: 240, height: 130 },
  text: { textAlign: 'center', paddingVertical: space.md },
});
