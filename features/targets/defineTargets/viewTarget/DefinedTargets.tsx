import { useMemo } from 'react';
import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useNetworkReturn } from '@/core/screen/useNetworkReturn';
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
import { ResourceView } from '@/widgets/resource/ResourceView';
import { EmptyList } from '@/widgets/states/EmptyList';

/** Shows the saved targets as they were set: by model or for all models together. */
export function DefinedTargets() {
  const { viewTargetData, savedTargets } = useDefineTargets();
  const configuration = usePart(viewTargetData, state => state.savedEnquiryConfiguration);
  useNetworkReturn(savedTargets.requireData);
  return (
    <ResourceView of={savedTargets}>
      {({ saved }) =>
        saved.length > 0 ? (
          <View testID="defined-targets">
            <SavedTargets configuration={configuration} saved={saved} />
          </View>
        ) : (
          <EmptyList />
        )
      }
    </ResourceView>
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
