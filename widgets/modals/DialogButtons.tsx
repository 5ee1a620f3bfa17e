import { StyleSheet, View } from 'react-native';
import { Button } from '@/widgets/Button';

type DialogButton = { label: string; onPress: () => void; testID: string };

/** The foot of a dialog: the way back and the way on, equally wide. */
export const DialogButtons = ({ back, onward }: { back: DialogButton; onward: DialogButton }) => (
  <View style={styles.row}>
    <Button buttonColorVariant="white" buttonRounded="sm" fill onPress={back.onPress} testID={back.testID}>
      {back.label}
    </Button>
    <Button
      buttonColorVariant="primaryRed"
      buttonRounded="sm"
      fill
      onPress={onward.onPress}
      testID={onward.testID}
    >
      {onward.label}
    </Button>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10, paddingTop: 10 } });
