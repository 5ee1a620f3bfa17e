import { useEffect, useEffectEvent, useState } from 'react';
import { generateMandatoryStar, getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import {
  changeSendBrochureModal,
  openSendBrochureModal,
  resetSendBrochureModal,
  type SendBrochureModalState,
} from '@/core/store/sendBrochureModal';
import { store, useAppSelector } from '@/core/store/store';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { createFormLists } from '@/widgets/form/formLists';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { loadOptions } from '@/widgets/form/options';
import { ShareDialog } from '@/widgets/share/ShareDialog';
import { ShareViaRows } from '@/widgets/share/ShareViaRows';
import { getModelList } from '@/widgets/vehicles/vehicleLists';
import { offersPhone } from './brochureRules';
import { createBrochureSending } from './sendBrochure';

type SendBrochureModalProps = {
  enquiryId: string;
  enquiryEmail?: string;
  enquiryPhoneNumber?: string;
  /** Called when the user has closed the dialog, or when the brochures are sent. */
  onClose: () => void;
  /**
   * Called just before the viewer for the brochures opens. The caller must remove this dialog to make room for the
   * viewer.
   */
  onPreviewClick: () => void;
};

const change = (choices: Partial<SendBrochureModalState>) => store.dispatch(changeSendBrochureModal(choices));

/**
 * Restores what the user has chosen for this enquiry before. Empty fields get the customer's own email address and
 * phone number.
 */
function prepareChoices({ enquiryId, enquiryEmail = '', enquiryPhoneNumber = '' }: SendBrochureModalProps) {
  store.dispatch(openSendBrochureModal(enquiryId));
  const { email, phoneNumber } = store.getState().sendBrochureModal;
  change({
    email: email || enquiryEmail,
    phoneNumber: phoneNumber || enquiryPhoneNumber,
    ...(isOn('SYSTEM_APPLICATION_QUOTAION') && {
      emailSendingType: getValueFromGrowthBook('DEFAULT_EMAIL_METHOD'),
    }),
  });
}

/** The dialog that sends a customer the brochures of one or more models. It is mounted only while it is open. */
export function SendBrochureModal(props: SendBrochureModalProps) {
  const { enquiryId, onClose, onPreviewClick } = props;
  const [sending] = useState(() => createBrochureSending(enquiryId, onClose, onPreviewClick));
  const [models, setModels] = useState<OptionItem[]>();
  const [lists] = useState(() =>
    createFormLists([reportError => loadOptions(reportError, getModelList(), setModels)]),
  );
  const choices = useAppSelector(state => state.sendBrochureModal);

  const onOpened = useEffectEvent(() => prepareChoices(props));
  useEffect(() => onOpened(), []);

  function close() {
    store.dispatch(resetSendBrochureModal());
    onClose();
  }

  return (
    <ShareDialog
      idPrefix="send-brochure"
      onClose={close}
      onSend={() => void sending.onSendClick()}
      testID="send-brochure-modal"
      title={t('sendBrochure.headings.sendBrochureText')}
    >
      <ListsNotice of={lists} />
      <FieldAnchor name="selectedModel">
        <DropDown
          data={models}
          isMultipleSelect
          label={generateMandatoryStar({ text: t('sendBrochure.placeholders.model'), forceStar: true })}
          onChange={selectedModel => change({ selectedModel })}
          testID="send-brochure-model-dropdown"
          value={choices.selectedModel}
        />
      </FieldAnchor>
      <ShareViaRows
        choices={choices}
        idPrefix="send-brochure"
        offersPhone={offersPhone()}
        offersSendingType={isOn('SYSTEM_APPLICATION_BROCHURE')}
        onChange={change}
        onPreview={() => void sending.onPreviewDocument()}
      />
    </ShareDialog>
  );
}
