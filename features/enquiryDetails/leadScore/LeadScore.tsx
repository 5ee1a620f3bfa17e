import { useCallback, useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { type EnquiryDetailsScreen } from '@/features/enquiryDetails/createEnquiryDetails';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { useAreAnswered } from '@/widgets/figures/figures';
import { AdaptiveOverlay } from '@/widgets/modals/AdaptiveOverlay';
import { ActionCard } from './ActionCard';
import { LeadScoreCard } from './LeadScoreCard';

/** Shows the enquiry's score, and the actions that would raise it. */
export function LeadScore({ details }: { details: EnquiryDetailsScreen }) {
  const data = usePart(details.state, state => state.leadScoreData);
  const recommendedActions = usePart(details.state, state => state.recommendedActions);
  const isKnown = useAreAnswered(details.surroundings, ['score']);
  const [isOpen, setIsOpen] = useState(false);
  const { onRecommendationClick } = details;
  const close = useCallback(() => setIsOpen(false), []);
  const start = useCallback(
    (parameterId: string) => {
      close();
      onRecommendationClick(parameterId);
    },
    [close, onRecommendationClick],
  );
  return (
    <>
      <LeadScoreCard
        data={data}
        hasRecommendedActions={recommendedActions && recommendedActions.length > 0}
        onRecommendedActionsPress={() => setIsOpen(true)}
        isKnown={isKnown}
      />
      <AdaptiveOverlay
        onClose={close}
        renderFooter={
          <Button
            buttonColorVariant="white"
            buttonRounded="sm"
            onPress={close}
            testID="lead-score-overlay-close-button"
          >
            {t('defineTargets.actions.cancel')}
          </Button>
        }
        snapIndex={0}
        snapPoints={['70%', '95%']}
        subTitle={t('leadScore.headings.recommendedActionsSubtitle')}
        testID="lead-score-recommended-actions-overlay"
        title={t('leadScore.headings.recommendedActions')}
        visible={isOpen}
      >
        {recommendedActions?.map(action => (
          <ActionCard action={action} key={action.parameter_id} onCtaPress={start} />
        ))}
      </AdaptiveOverlay>
    </>
  );
}
