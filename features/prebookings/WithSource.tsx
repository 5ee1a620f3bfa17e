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

/** Loads the enquiry, pre-booking or draft from which a form is filled, then renders the form. */
export function WithSource({ kind, id, children }: WithSourceProps) {
  const source = useResource(() => readSource(kind, id));
  return (
    <View style={globalStyles.container}>
      <ResourceView of={source}>{children}</ResourceView>
    </View>
  );
}

type WithRecordProps = { id: string; children: (record: StoredPrebooking) => ReactNode };

/** Like `WithSource`, but loads only a pre-booking, without its enquiry. */
export function WithRecord({ id, children }: WithRecordProps) {
  const record = useResource(() => readRecord('PREBOOKING', id));
  return (
    <View style={globalStyles.container}>
      <ResourceView of={record}>{children}</ResourceView>
    </View>
  );
}
