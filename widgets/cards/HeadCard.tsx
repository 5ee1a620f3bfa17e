import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { corner, space } from '@/widgets/theme/tokens';
import { CardContainer } from './CardContainer';

/** The card at the top of a record's page, above its sections. */
export const HeadCard = ({ children, testID }: { children: ReactNode; testID: string }) => (
  <CardContainer containerStyle={styles.card} testID={testID} useView>
    {children}
  </CardContainer>
);

const styles = StyleSheet.create({
  card: {
    width: 'auto',
    gap: space.md,
    marginTop: 0,
    marginBottom: space.md,
    padding: space.lg,
    borderRadius: corner.md,
  },
});
