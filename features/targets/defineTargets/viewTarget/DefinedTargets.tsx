import { useMemo } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useDefineTargets } from '@/features/targets/defineTargets/DefineTargetProvider';
import { PercentageList } from '@/features/targets/defineTargets/PercentageList';
import {
  convertSavedTargetDataToLocalDataStructure,
  convertSavedTargetDataToLocalDataStructureForPercentage,
  type SavedEnquiryConfiguration,
  sumModalWiseTargetData,
  sumNonModalWiseAbsoluteTargetData,
} from '@/features/targets/savedTargets';
import { SavedTargetNumbers } from '@/features/targets/TargetNumbers';
import { type TargetRecord } from '@/services/zep/targets';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { NoRows } from '@/widgets/list/NoRows';
import { Loader } from '@/widgets/states/Loader';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';

/** The saved targets in the way in which their month was set. */
export function DefinedTargets() {
  const { viewTargetData, reloadViewTargetData } = useDefineTargets();
  const saved = usePart(viewTargetData, state => state.savedTargetData);
  const failure = usePart(viewTargetData, state => state.failure);
  const isLoading = usePart(viewTargetData, state => state.isLoading);
  const configuration = usePart(viewTargetData, state => state.savedEnquiryConfiguration);
  if (!saved && isLoading) return <Loader />;
  if (!saved?.length) return <NoRows failure={failure} onRetry={() => void reloadViewTargetData()} />;
  return (
    <View testID="defined-targets">
      <LoadingWrapper loading={isLoading}>
        <SavedTargets configuration={configuration} saved={saved} />
      </LoadingWrapper>
    </View>
  );
}

type SavedTargetsProps = { saved: TargetRecord[]; configuration?: SavedEnquiryConfiguration };

function SavedTargets({ saved, configuration }: SavedTargetsProps) {
  if (!configuration?.isModelWiseTarget) return <NonModelWiseAbsoluteTarget saved={saved} />;
  if (configuration.isAbsoluteTarget) return <ModelWiseAbsoluteTarget saved={saved} />;
  return <ModelWisePercentageTarget saved={saved} />;
}

function NonModelWiseAbsoluteTarget({ saved }: SavedTargetsProps) {
  const total = useMemo(() => sumNonModalWiseAbsoluteTargetData(saved), [saved]);
  return <SavedTargetNumbers targetData={total} />;
}

function ModelWiseAbsoluteTarget({ saved }: SavedTargetsProps) {
  const models = useMemo(() => sumModalWiseTargetData(saved), [saved]);
  return models.map(record => (
    <AccordianBox key={record.model_code} title={record.model ?? ''}>
      <SavedTargetNumbers targetData={convertSavedTargetDataToLocalDataStructure(record)} />
    </AccordianBox>
  ));
}

function ModelWisePercentageTarget({ saved }: SavedTargetsProps) {
  const models = useMemo(
    () => convertSavedTargetDataToLocalDataStructureForPercentage(sumModalWiseTargetData(saved)),
    [saved],
  );
  return <PercentageList data={models} />;
}
