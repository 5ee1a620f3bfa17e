import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/** A note that the user can close. It appears again the next time it is mounted. */
export function DismissibleNoteBanner({ message }: { message: string }) {
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed) return null;
  return (
    <View style={styles.note} testID="dismissible-note-banner">
      <Text style={styles.text} variant="h5">
        {message}
      </Text>
      <SvgIcon
        height={18}
        icon="Close"
        onPress={() => setIsClosed(true)}
        testID="dismissible-note-banner-close"
        width={18}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: space.md,
    padding: 12,
    borderRadius: corner.md,
    backgroundColor: lightColors.lightOrange2,
  },
  text: { flex: 1 },
});
