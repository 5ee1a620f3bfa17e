import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useResource } from '@/widgets/resource/useResource';
import { globalStyles } from '@/widgets/theme/globalStyles';
import {
  type PrebookingSource,
  readRecord,
  readSource,
  type SourceKind,
  type StoredPrebooking,
} from './source';

type WithSourceProps = { kind: SourceKind; id: string; children: (source: PrebookingSource) => ReactNode };

/** Shows a form once the record for which it was opened has loaded. */
export function WithSource({ kind, id, children }: WithSourceProps) {
  const source = useResource(() => readSource(kind, id));
  return (
    <View style={globalStyles.container}>
      <ResourceView of={source}>{children}</ResourceView>
    </View>
  );
}

type WithRecordProps = { id: string; children: (record: StoredPrebooking) => ReactNode };

/** Like `WithSource`, but for a form that needs only a stored pre-booking. */
export function WithRecord({ id, children }: WithRecordProps) {
  const record = useResource(() => readRecord('PREBOOKING', id));
  return (
    <View style={globalStyles.container}>
      <ResourceView of={record}>{children}</ResourceView>
    </View>
  );
}
