import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { space } from '@/widgets/theme/tokens';
import { type Reading } from './useReading';

type HistoryPageProps = {
  /** What is shown. What can't be had is asked for again from here. */
  readings: Reading<unknown>[];
  children: ReactNode;
  testID: string;
};

/** A page that only tells what is known. */
export const HistoryPage = ({ readings, children, testID }: HistoryPageProps) => (
  <View style={[globalStyles.fill, globalStyles.grayBackground]}>
    <ScrollViewWrapper contentContainerStyle={styles.page} testID={testID}>
      {readings.map(
        ({ failure, load }, place) => failure && <NotRenewed key={place} onRetry={load} text={failure} />,
      )}
      {children}
    </ScrollViewWrapper>
    <ChatBot bottom={30} right={20} />
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', maxWidth: 900, alignSelf: 'center', gap: space.md, padding: space.lg },
});
