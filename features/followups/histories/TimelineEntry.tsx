import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type TimelineEntryProps = { children: ReactNode; isLast: boolean; testID: string };

/** A card beside the timeline. The line ends at the last card. */
export const TimelineEntry = ({ children, isLast, testID }: TimelineEntryProps) => (
  <View style={styles.entry} testID={testID}>
    <View style={styles.time}>
      <View style={styles.ring} />
      {!isLast && <View style={styles.line} testID="timeline-line" />}
    </View>
    <CardContainer containerStyle={styles.card} useView>
      {children}
    </CardContainer>
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: space.md },
  time: { width: 14, alignItems: 'center', paddingTop: space.lg },
  ring: { width: 14, height: 14, borderWidth: 3, borderRadius: 7, borderColor: lightColors.primary },
  // The line reaches down to the ring of the next card
  line: { flexGrow: 1, width: 2, marginBottom: -(space.md + space.lg), backgroundColor: lightColors.primary },
  card: { flexShrink: 1, padding: space.md },
});
