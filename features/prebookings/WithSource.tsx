import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { space } from '@/widgets/theme/tokens';
import {
  type PrebookingSource,
  readRecord,
  readSource,
  type SourceKind,
  type StoredPrebooking,
} from './source';

type WithAnswerProps<Answer> = {
  /** Answers a text when it fails: why. */
  read: () => Promise<Answer | string>;
  children: (answer: Answer) => ReactNode;
};

function WithAnswer<Answer extends object>({ read, children }: WithAnswerProps<Answer>) {
  const [answer, setAnswer] = useState<Answer | string>();
  const load = useCallback(() => read().then(setAnswer), [read]);
  useEffect(() => void load(), [load]);
  if (typeof answer === 'object') return children(answer);
  return (
    <LoadingWrapper loading={!answer}>
      <View style={styles.notice}>{answer && <NotRenewed onRetry={load} text={answer} />}</View>
    </LoadingWrapper>
  );
}

type WithSourceProps = { kind: SourceKind; id: string; children: (source: PrebookingSource) => ReactNode };

/** A form once there is what it was opened for. In its place stands why that can't be had, with another try. */
export function WithSource({ kind, id, children }: WithSourceProps) {
  const read = useCallback(() => readSource(kind, id), [kind, id]);
  return <WithAnswer read={read}>{children}</WithAnswer>;
}

type WithRecordProps = { id: string; children: (record: StoredPrebooking) => ReactNode };

/** The same for a form that needs a stored pre-booking alone. */
export function WithRecord({ id, children }: WithRecordProps) {
  const read = useCallback(() => readRecord('PREBOOKING', id), [id]);
  return <WithAnswer read={read}>{children}</WithAnswer>;
}

const styles = StyleSheet.create({ notice: { padding: space.lg } });
