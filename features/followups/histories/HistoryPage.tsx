import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { space } from '@/widgets/theme/tokens';

/** The layout of a page that only shows data, without any input. */
export const HistoryPage = ({ children, testID }: { children: ReactNode; testID: string }) => (
  <View style={[globalStyles.fill, globalStyles.grayBackground]}>
    <ScrollViewWrapper contentContainerStyle={styles.page} testID={testID}>
      {children}
    </ScrollViewWrapper>
    <ChatBot bottom={30} right={20} />
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', maxWidth: 900, alignSelf: 'center', gap: space.md, padding: space.lg },
});
