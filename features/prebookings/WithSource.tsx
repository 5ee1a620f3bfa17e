import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { NotRenewed } from '@/widgets/states/NotRenewed';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type PrebookingSource, readSource, type SourceKind } from './source';

type WithSourceProps = { kind: SourceKind; id: string; children: (source: PrebookingSource) => ReactNode };

/** A form once there is what it was opened for. In its place stands why that can't be had, with another try. */
export function WithSource({ kind, id, children }: WithSourceProps) {
  const [answer, setAnswer] = useState<PrebookingSource | string>();
  const load = useCallback(() => readSource(kind, id).then(setAnswer), [kind, id]);
  useEffect(() => void load(), [load]);
  if (typeof answer === 'object') return children(answer);
  return (
    <LoadingWrapper loading={!answer}>
      <View style={styles.notice}>{answer && <NotRenewed onRetry={load} text={answer} />}</View>
    </LoadingWrapper>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, padding: space.lg, backgroundColor: lightColors.background },
});
