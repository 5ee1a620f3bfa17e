/*
 * Opens each kind of dialog, sheet and popup from a column of buttons. Two mechanisms work side by
 * side: most dialogs follow a single state value that names the one that is open, while the two
 * sheets are opened through refs by calling present. Two more buttons leave for other pages. The
 * long filler text inside most of them shows how each container handles content taller than
 * itself.
 */
import { type Href, useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { type ShareChoices } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { Button } from '@/widgets/buttons/Button';
import { Input } from '@/widgets/inputs/Input';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { AdaptiveOverlay } from '@/widgets/modals/AdaptiveOverlay';
import { BottomSheet, type BottomSheetHandle } from '@/widgets/modals/BottomSheet';
import { ButtonPopup } from '@/widgets/modals/ButtonPopup';
import { ButtonSheet, ButtonSheetContent } from '@/widgets/modals/ButtonSheet';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { CustomModalV2 } from '@/widgets/modals/CustomModalV2';
import { ModalContainer } from '@/widgets/modals/ModalContainer';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { ShareDialog } from '@/widgets/share/ShareDialog';
import { ShareViaRows } from '@/widgets/share/ShareViaRows';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

/**
 * One value for all the dialogs driven by state, so no two of them can be open together; undefined
 * means that none is. The sheets are missing here because their refs control them.
 */
type Opened = 'confirmation' | 'modal' | 'overlay' | 'popup' | 'share' | 'titled' | undefined;

export default function Modals() {
  const router = useRouter();
  const [opened, setOpened] = useState<Opened>();
  // Held by the screen and not inside the dialog, so the text is still there when the dialog is
  // opened again.
  const [remarks, setRemarks] = useState('');
  // Null until the sheet has mounted, hence the optional calls: a press before that does nothing.
  const sheet = useRef<BottomSheetHandle>(null);
  const buttonSheet = useRef<BottomSheetHandle>(null);
  // Points at the view around the popup's button and is handed to the popup. That view sets
  // collapsable to false, because Android may otherwise drop a plain wrapper from the native tree
  // and leave nothing to measure.
  const popupButton = useRef<View>(null);
  // Shared by all the dialogs driven by state, which works because only one can be open. The
  // handlers for confirming and applying show a toast without calling it, so the toast can be seen
  // together with the dialog.
  const close = () => setOpened(undefined);
  // Most dialogs stay in the tree and are told through a property whether to show. The share
  // dialog is different: it is mounted only while opened is 'share', so it begins with fresh
  // choices each time.
  return (
    <ScrollViewWrapper contentContainerStyle={[globalStyles.padding(), globalStyles.smallGap]}>
      <Button onPress={() => setOpened('confirmation')}>ConfirmationModal</Button>
      <Button onPress={() => setOpened('titled')}>TitledDialog</Button>
      <Button onPress={() => setOpened('modal')}>CustomModalV2 with ModalContainer</Button>
      <Button onPress={() => setOpened('overlay')}>AdaptiveOverlay</Button>
      <Button onPress={() => sheet.current?.present()}>BottomSheet</Button>
      <Button onPress={() => buttonSheet.current?.present()}>ButtonSheet</Button>
      <Button onPress={() => setOpened('share')}>ShareDialog</Button>
      <View collapsable={false} ref={popupButton} style={globalStyles.alignSelf('flex-end')}>
        <Button onPress={() => setOpened('popup')}>ButtonPopup</Button>
      </View>
      <Button onPress={() => router.push('/guarded-form' as Href)}>Guarded form</Button>
      <Button onPress={() => router.push('/restricted' as Href)}>Restricted feature</Button>

      <ConfirmationModal
        cancelText="No"
        confirmText="Yes"
        isVisible={opened === 'confirmation'}
        message="You have unsaved changes. Are you sure to discard them and leave the screen"
        onCancelClick={close}
        onClose={close}
        onConfirmClick={() => toast.success('Shown above the dialog')}
        title="Discard Changes"
      />
      <TitledDialog
        back={{ label: 'Cancel', onPress: close, testID: 'titled-cancel' }}
        isVisible={opened === 'titled'}
        onClose={close}
        onward={{ label: 'Submit', onPress: close, testID: 'titled-submit' }}
        title="What there is to do"
      >
        <Lines />
      </TitledDialog>
      <CustomModalV2 closeOnBackgroundClick isVisible={opened === 'modal'} onClose={close}>
        <ModalContainer
          applyLabel="Apply"
          cancelLabel="Cancel"
          label="Choose a reason"
          onApply={() => toast.info('Applied')}
          onCancel={close}
          renderApplyButton
          renderCancelButton
        >
          <Text>Anything may stand here.</Text>
          <Input label="Remarks" value={remarks} onChangeText={setRemarks} testID="remarks" />
        </ModalContainer>
      </CustomModalV2>
      <AdaptiveOverlay
        onClose={close}
        subTitle="It opens and closes with a property."
        title="AdaptiveOverlay"
        visible={opened === 'overlay'}
      >
        <Lines />
      </AdaptiveOverlay>
      <BottomSheet bottomSheetModalRef={sheet} index={9} snapPoints={['30%', '60%']}>
        <Lines />
      </BottomSheet>
      <ButtonSheet bottomSheetModalRef={buttonSheet} snapPoints={['40%', '75%']}>
        <ButtonSheetContent
          back={{ label: 'Cancel', onPress: () => buttonSheet.current?.dismiss(), testID: 'sheet-cancel' }}
          onward={{ label: 'Save', onPress: () => toast.success('Saved'), testID: 'sheet-save' }}
          subTitle="Its buttons stay in sight."
          title="ButtonSheet"
        >
          <Lines />
        </ButtonSheetContent>
      </ButtonSheet>
      {opened === 'share' && <SendDocument onClose={close} />}
      <ButtonPopup buttonRef={popupButton} isVisible={opened === 'popup'} onClose={close} testID="popup">
        <ScrollViewWrapper>
          <Lines />
        </ScrollViewWrapper>
      </ButtonPopup>
    </ScrollViewWrapper>
  );
}

/**
 * Holds the choices of the share dialog while it is open. Sending shows a toast and changes
 * nothing else here; closing is left to onClose, which unmounts this component and discards the
 * choices.
 */
function SendDocument({ onClose }: { onClose: () => void }) {
  // Starts with e-mail selected and filled in, and with the phone row unselected and blank, so
  // both states of a row are visible at once.
  const [choices, setChoices] = useState<ShareChoices>({
    email: 'sari.dewi@mail.example',
    phoneNumber: '',
    isShareViaEmailSelected: true,
    isShareViaPhoneSelected: false,
    emailSendingType: 'NO_REPLY_EMAIL',
  });
  // The rows report only what changed, and the change is laid over the current choices. For
  // example, { isShareViaPhoneSelected: true } leaves the e-mail address and the other settings as
  // they were. The same idPrefix goes to the dialog and the rows.
  return (
    <ShareDialog
      idPrefix="share"
      onClose={onClose}
      onSend={() => toast.success('Sent')}
      title="Send Brochure"
    >
      <ShareViaRows
        choices={choices}
        idPrefix="share"
        offersPhone
        offersSendingType
        onChange={change => setChoices({ ...choices, ...change })}
        onPreview={() => toast.info('Preview')}
      />
    </ShareDialog>
  );
}

/**
 * Thirty lines are enough to overflow the lower snap points of the sheets on a phone, so scrolling
 * can be tried. The index can serve as key because the lines never change order.
 */
const Lines = () => (
  <View style={[globalStyles.smallGap, globalStyles.paddingVertical()]}>
    {Array.from({ length: 30 }, (_, line) => (
      <Text key={line}>Line {line + 1}</Text>
    ))}
  </View>
);
