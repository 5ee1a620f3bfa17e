import { View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { TabStrip } from '@/widgets/layout/TabStrip';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { ConfirmTargetSettingModalApproachModal } from './ConfirmTargetSettingModalApproachModal';
import { DefineTargetProvider, useDefineTargets } from './DefineTargetProvider';
import { SetTarget } from './setTarget/SetTarget';
import { ModalWisePercentageDistributionModal } from './sheets/ModalWisePercentageDistributionModal';
import { SetTargetAbsoluteAllModelsBottomSheetModal } from './sheets/SetTargetAbsoluteAllModelsBottomSheetModal';
import { SetTargetAbsoluteModelWiseBottomSheetModal } from './sheets/SetTargetAbsoluteModelWiseBottomSheetModal';
import { SetTargetNonModalWiseBottomSheet } from './sheets/SetTargetNonModalWiseBottomSheet';
import { ViewTarget } from './viewTarget/ViewTarget';

/** The page for a month's targets, with one tab to set them and one to view what is saved. */
export const DefineTargetsRootLayout = () => (
  <DefineTargetProvider>
    <DefineTarget />
    <SetTargetNonModalWiseBottomSheet />
    <ConfirmTargetSettingModalApproachModal />
    <SetTargetAbsoluteModelWiseBottomSheetModal />
    <ModalWisePercentageDistributionModal />
    <SetTargetAbsoluteAllModelsBottomSheetModal />
  </DefineTargetProvider>
);

function DefineTarget() {
  const { flow, onScreenTypeChange } = useDefineTargets();
  const screenType = usePart(flow, state => state.screenType);
  return (
    <View style={globalStyles.container}>
      <TabStrip
        onChange={onScreenTypeChange}
        shown={screenType}
        tabs={[
          { type: 'SET_TARGET', label: t('defineTargets.tabs.setTarget') },
          { type: 'VIEW_TARGET', label: t('defineTargets.tabs.viewTarget') },
        ]}
        testID="define-targets-tab"
      />
      {screenType === 'SET_TARGET' ? <SetTarget /> : <ViewTarget />}
    </View>
  );
}
