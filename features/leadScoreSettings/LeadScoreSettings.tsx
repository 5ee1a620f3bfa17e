import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { HeaderButton } from '@/widgets/buttons/HeaderButton';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { DropDownV3, type DropDownV3Handle } from '@/widgets/dropdowns/DropDownV3';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { isAnswered } from '@/widgets/resource/resource';
import { ResourceView } from '@/widgets/resource/ResourceView';
import { useLoad } from '@/widgets/resource/useResource';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal, space } from '@/widgets/theme/tokens';
import { createScoreSettings, type ScoreSettings } from './createScoreSettings';
import { parameterColumns } from './parameterColumns';
import { ParameterRow } from './ParameterRow';
import { ScoreCategories } from './ScoreCategories';
import { getTotalWeightage, hasChanges, WHOLE } from './scoreParameters';

/** The settings of an outlet's lead score: which parameters count, and how much. */
export function LeadScoreSettings() {
  const [settings] = useState(createScoreSettings);
  const canReset = usePart(settings.loaded, isAnswered);
  useLoad(settings.loaded, 'afresh at each visit');

  return (
    <View style={globalStyles.container}>
      <LeadScoreSettingsHeader settings={settings} />
      <View style={globalStyles.fill}>
        <ScrollViewWrapper
          contentContainerStyle={styles.page}
          testID="lead-score-settings"
          useKeyboardAwareScrollView
        >
          <Text variant="h5">{t('leadScoreSettings.description')}</Text>
          <ResourceView of={settings.loaded}>
            {({ configuration: { score_categories: categories = [] } }) => (
              <>
                <Standing settings={settings} />
                <Parameters settings={settings} />
                {categories.length > 0 && <ScoreCategories categories={categories} />}
              </>
            )}
          </ResourceView>
          {/* The reset button is also shown if the settings couldn't be loaded, because that may be a reason to reset them. */}
          {canReset && <Reset settings={settings} />}
        </ScrollViewWrapper>
      </View>
    </View>
  );
}

type PartProps = { settings: ScoreSettings };

function LeadScoreSettingsHeader({ settings }: PartProps) {
  const isLoaded = usePart(settings.loaded, ({ data }) => data !== undefined);
  const isChanged = usePart(settings.state, ({ listed, saved }) => hasChanges(listed, saved));
  return (
    <TopHeaderV2
      customTitle={t('common.topheaders.leadScoreSettings')}
      rightAction={
        isLoaded &&
        isChanged && (
          <HeaderButton onPress={() => void settings.handleSave()} testID="lead-score-settings-save-button">
            {t('common.actions.saveSettings')}
          </HeaderButton>
        )
      }
      showBackButton
      showDivider
    />
  );
}

function Standing({ settings }: PartProps) {
  const level = usePart(settings.state, state => state.level);
  const current = usePart(settings.state, state => getTotalWeightage(state.listed));
  const isWhole = current === WHOLE;
  return (
    <FieldAnchor name="listed">
      <View style={styles.badges}>
        <StatusChip
          backgroundColor={lightColors.lightBlue}
          status={t(
            level === 'dealership'
              ? 'leadScoreSettings.usingDealershipConfig'
              : 'leadScoreSettings.usingDistributorConfig',
          )}
          testID="lead-score-settings-level"
          textColor={lightColors.primary}
        />
        <StatusChip
          backgroundColor={isWhole ? lightColors.lightGreen : lightColors.lightPrimaryRed}
          status={`● ${t('leadScoreSettings.totalWeightage', { current, total: WHOLE })}`}
          testID="lead-score-settings-total"
          textColor={isWhole ? signal.fine : signal.alert}
        />
      </View>
    </FieldAnchor>
  );
}

function Parameters({ settings }: PartProps) {
  const listed = usePart(settings.state, state => state.listed);
  const available = usePart(settings.state, state => state.available);
  const additions = useRef<DropDownV3Handle>(null);
  const distributor = listed.filter(one => one.is_distributor_param).length;
  const addParameter = t('leadScoreSettings.addParameter', { count: available.length });
  const options = available.map(({ parameter_id, name }): OptionItem => ({ _id: parameter_id, value: name }));
  return (
    <View>
      <Text accessibilityRole="header" weight="bold">
        {t('leadScoreSettings.scoringParameters')}
      </Text>
      <View style={styles.summary}>
        <Text color={lightColors.grey3} variant="h6">
          {t('leadScoreSettings.totalParameters', { count: listed.length })}
        </Text>
        <Text color={lightColors.grey3} variant="h6">
          {t('leadScoreSettings.parameterBreakdown', { distributor, custom: listed.length - distributor })}
        </Text>
      </View>
      <View style={styles.head}>
        {(['parameter', 'weightage', 'action'] as const).map(column => (
          <Text
            key={column}
            style={parameterColumns[column === 'parameter' ? 'name' : column]}
            variant="h6"
            weight="bold"
          >
            {t(`leadScoreSettings.tableHeaders.${column}`)}
          </Text>
        ))}
      </View>
      {listed.map(parameter => (
        <ParameterRow
          key={parameter.parameter_id}
          onRemove={settings.onRemove}
          onWeightageChange={settings.onWeightageChange}
          parameter={parameter}
        />
      ))}
      {available.length > 0 && (
        <Button
          buttonColorVariant="white-blue-border"
          buttonRounded="sm"
          labelProps={{ variant: 'h5' }}
          onPress={() => additions.current?.open()}
          style={styles.add}
          testID="lead-score-settings-add-parameter-button"
        >
          + {addParameter}
        </Button>
      )}
      <DropDownV3
        data={options}
        hideTrigger
        label={addParameter}
        multiSelect
        onChange={({ selectedList }) => settings.onAddParameters(selectedList.map(({ _id }) => _id))}
        presentation="modal"
        ref={additions}
      />
    </View>
  );
}

function Reset({ settings }: PartProps) {
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  return (
    <>
      <Button
        buttonColorVariant="white"
        buttonRounded="sm"
        labelProps={{ variant: 'h5' }}
        onPress={() => setIsAsking(true)}
        rightIcon={<SvgIcon height={18} icon="RefreshIcon" width={18} />}
        testID="lead-score-settings-reset-button"
      >
        {t('leadScoreSettings.reset.buttonLabel')}
      </Button>
      <ConfirmationModal
        cancelText={t('leadScoreSettings.reset.cancel')}
        closeOnBackgroundClick
        confirmText={t('leadScoreSettings.reset.ok')}
        idPrefix="reset-modal"
        isVisible={isAsking}
        message={t('leadScoreSettings.reset.confirmMessage')}
        onCancelClick={close}
        onClose={close}
        onConfirmClick={() => {
          close();
          void settings.performReset();
        }}
        title={t('leadScoreSettings.reset.confirmTitle')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 820, alignSelf: 'center', gap: space.lg, padding: space.lg },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.md,
    paddingVertical: space.sm,
  },
  head: {
    flexDirection: 'row',
    gap: space.md,
    paddingVertical: space.md,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.background3,
  },
  add: { marginTop: space.md },
});
