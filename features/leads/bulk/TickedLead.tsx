import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { concatenateName } from '@/core/people/people';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { TickBox } from '@/widgets/inputs/TickBox';
import { useIsTicked } from '@/widgets/list/usePagedList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { space } from '@/widgets/theme/tokens';
import { type BulkList } from './bulkList';

type TickedLeadProps = { bulk: BulkList; lead: LeadListItem; children: ReactNode };

/** A lead's card with its check box. */
export const TickedLead = ({ bulk: { list }, lead, children }: TickedLeadProps) => (
  <View style={styles.row}>
    <TickBox
      accessibilityLabel={concatenateName(lead.first_name, lead.middle_name, lead.last_name)}
      checked={useIsTicked(list, lead._id)}
      onChange={() => list.tick(lead._id)}
      style={styles.box}
      testID="lead-tick"
    />
    <View style={globalStyles.fill}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: space.md },
  box: { marginTop: space.lg },
});
