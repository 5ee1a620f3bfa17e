import { useState } from 'react';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { reloadEnquiryList } from '@/core/store/app';
import { store } from '@/core/store/store';
import { enteredValues } from '@/features/enquiry/personal/personalStepState';
import { t } from '@/i18n/i18n';
import { usePreventBackNavigation } from '@/widgets/modals/usePreventBackNavigation';
import { useCreateEnquiry } from './CreateEnquiryContext';
import { EnquiryStep } from './enquiryProgress';

/** Asks before the user leaves the wizard and loses what was entered. */
export function BackGuard() {
  const { mode } = useCreateEnquiry();
  return isOn('DRAFT') && mode !== 'EDIT' ? <OfferDraft /> : <AskToDiscard />;
}

const answers = () => ({ confirmText: t('common.actions.yes'), cancelText: t('common.actions.no') });

function AskToDiscard() {
  const { leave, progress } = useCreateEnquiry();
  // Don't ask before the stored data is filled in, because there is nothing to discard yet.
  const isFilled = usePart(progress, state => !state.awaitingPrefill.includes(EnquiryStep.PERSONAL));
  usePreventBackNavigation({
    ...answers(),
    enabled: isFilled,
    title: t('common.headings.discardChanges'),
    message: t('common.info.discardMessage'),
    onConfirmClick: () => leave(goBack),
  });
  return null;
}

function OfferDraft() {
  const { progress, personalInformation, onSaveAsDraftClick, leave } = useCreateEnquiry();
  const [before] = useState(() => enteredValues(personalInformation.getInitialState()));
  const isChanged = usePart(personalInformation, personal => enteredValues(personal) !== before);
  // Whether the data of a stored draft or a potential lead has loaded, so that it can be saved as a draft even without
  // changes
  const isKnown = usePart(progress, state => !!(state.savedEnquiryDetails ?? state.potentialLead));
  usePreventBackNavigation({
    ...answers(),
    enabled: isKnown || isChanged,
    title: t('createEnquiry.saveAsDraft.saveEnquiryAsDraftHeading'),
    message: t('createEnquiry.saveAsDraft.saveEnquiryAsDraftDescription'),
    onConfirmClick: () => void onSaveAsDraftClick(),
    onCancelClick: () => {
      store.dispatch(reloadEnquiryList());
      leave(goBack);
    },
  });
  return null;
}
