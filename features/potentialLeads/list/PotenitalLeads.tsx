import { type ListRenderItem } from '@shopify/flash-list';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openOnce } from '@/core/screen/openOnce';
import { FilterModal } from '@/features/leads/controls/FilterModal';
import { t } from '@/i18n/i18n';
import { type PotentialLeadRecord } from '@/services/zep/potentialLeads';
import { CircularFloatingButton } from '@/widgets/buttons/CircularFloatingButton';
import { ListCount } from '@/widgets/list/ListCount';
import { PagedListView } from '@/widgets/list/PagedListView';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { floatingPlace } from '@/widgets/options/FloatingButton';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { type LeadQuestion, PotentialLeadCard } from './PotentialLeadCard';
import { PotentialLeadSearch } from './PotentialLeadSearch';
import { ReassignPotentialLeadModal } from './ReassignPotentialLeadModal';
import { usePotentialLeads } from './usePotentialLeads';

/** The list of people who may become customers. */
export function PotenitalLeads() {
  const { query, onSubmitLeadAllocation, handleOnLeadLostSubmit } = usePotentialLeads();
  const { list, reload } = query;
  const [asked, setAsked] = useState<{ question: LeadQuestion; lead: PotentialLeadRecord }>();
  const close = () => setAsked(undefined);
  const renderLead = useCallback<ListRenderItem<PotentialLeadRecord>>(
    ({ item }) => <PotentialLeadCard lead={item} onAsk={(question, lead) => setAsked({ question, lead })} />,
    [],
  );
  return (
    <View style={globalStyles.container} testID="potential-leads">
      <PagedListView
        header={
          <>
            <PotentialLeadSearch query={query} />
            <View style={styles.line}>
              <View style={globalStyles.fill}>
                <ListCount list={list} reload={reload} />
              </View>
              <FilterModal query={query} />
            </View>
          </>
        }
        list={list}
        reload={reload}
        renderItem={renderLead}
        testID="potential-lead-list"
      />
      <CircularFloatingButton
        accessibilityLabel={t('common.topheaders.createPotentialLead')}
        containerStyle={floatingPlace.corner}
        onClick={() => openOnce('/(protectedStack)/create-potential-lead')}
        testID="potential-leads-add-button"
      >
        <ExpoIcons color={lightColors.white} iconName="plus" iconSize={26} iconType="AntDesign" />
      </CircularFloatingButton>
      {asked?.question === 'REASSIGN' && (
        <ReassignPotentialLeadModal
          onClose={close}
          onSubmit={async member => {
            if (await onSubmitLeadAllocation(asked.lead._id, member)) close();
          }}
        />
      )}
      {asked && asked.question !== 'REASSIGN' && (
        <ConfirmationModal
          cancelText={t('common.actions.cancel')}
          confirmText={t('common.actions.submitLowerCase')}
          idPrefix="potential-lead-lost-modal"
          isVisible
          message={t(
            asked.question === 'LOST'
              ? 'potentialLeads.placeholders.confirmRequestToLost'
              : 'potentialLeads.placeholders.approveRequest',
          )}
          onCancelClick={close}
          onClose={close}
          onConfirmClick={() => {
            close();
            void handleOnLeadLostSubmit(asked.lead._id);
          }}
          title={t('potentialLeads.headings.requestToLost')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
