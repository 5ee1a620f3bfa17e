import { type ReactNode } from 'react';
import { View } from 'react-native';
import { ReadingArea } from '@/widgets/reading/ReadingArea';
import { useReading } from '@/widgets/reading/useReading';
import { globalStyles } from '@/widgets/theme/globalStyles';
import {
  type PrebookingSource,
  readRecord,
  readSource,
  type SourceKind,
  type StoredPrebooking,
} from './source';

type WithSourceProps = { kind: SourceKind; id: string; children: (source: PrebookingSource) => ReactNode };

/** A form once there is what it was opened for. */
export function WithSource({ kind, id, children }: WithSourceProps) {
  const source = useReading(() => readSource(kind, id));
  return (
    <View style={globalStyles.container}>
      <ReadingArea of={source}>{children}</ReadingArea>
    </View>
  );
}

type WithRecordProps = { id: string; children: (record: StoredPrebooking) => ReactNode };

/** The same for a form that needs a stored pre-booking alone. */
export function WithRecord({ id, children }: WithRecordProps) {
  const record = useReading(() => readRecord('PREBOOKING', id));
  return (
    <View style={globalStyles.container}>
      <ReadingArea of={record}>{children}</ReadingArea>
    </View>
  );
}
