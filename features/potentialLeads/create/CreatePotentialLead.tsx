import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSalesExecutive } from '@/core/people/people';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { isRequired } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { EmailField } from '@/widgets/form/EmailField';
import { FormPage } from '@/widgets/form/FormPage';
import { PhoneField } from '@/widgets/form/PhoneField';
import { TextField } from '@/widgets/form/TextField';
import { type Leave, useFreshForm } from '@/widgets/form/useFreshForm';
import { GridCells, GridFrame } from '@/widgets/layout/AdaptiveGrid';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { OpenPotentialEnquiryAlreadyExistsModal } from './OpenPotentialEnquiryAlreadyExistsModal';
import { createPotentialLeadForm, type PotentialLeadForm } from './potentialLeadForm';
import { hasSource, hasSubSource } from './potentialLeadRules';
import { leadSubSourceList } from './potentialLeadState';

/** The form that creates a potential lead: somebody who may become a customer. */
export function CreatePotentialLead() {
  const { visit, leave } = useFreshForm();
  return <Form key={visit} leave={leave} />;
}

function Form({ leave }: { leave: Leave }) {
  const [form] = useState(() => createPotentialLeadForm(() => leave(goBack)));
  return (
    <View style={globalStyles.container}>
      <FormPage lists={form.lists} testID="potential-lead-form">
        <Text accessibilityRole="header" weight="bold">
          {t('createPotentialLead.headings.personalInformation')}
        </Text>
        <GridFrame>
          <Customer form={form} />
          <Interest form={form} />
          {hasSource() && <Source form={form} />}
        </GridFrame>
      </FormPage>
      <View style={styles.footer}>
        <DialogButtons
          back={{
            label: t('common.actions.cancel'),
            onPress: () => leave(goBack),
            testID: 'potential-lead-cancel-button',
          }}
          onward={{
            label: t('common.actions.create'),
            onPress: () => void form.onCreatePotentialLead(),
            testID: 'potential-lead-create-button',
          }}
        />
      </View>
      <KnownCustomer form={form} leave={leave} />
    </View>
  );
}

const fieldsOf = ({ data, onPersonalInfoChange }: PotentialLeadForm) => ({
  section: data,
  onChange: onPersonalInfoChange,
});

const names = [
  ['firstName', 'POTENTIAL_LEAD_FIRST_NAME'],
  ['middleName', 'POTENTIAL_LEAD_MIDDLE_NAME'],
  ['lastName', 'POTENTIAL_LEAD_LAST_NAME'],
] as const;

function Customer({ form }: { form: PotentialLeadForm }) {
  const fields = fieldsOf(form);
  const checkForDuplicate = () => void form.checkForDuplicate();
  return (
    <GridCells>
      {names.map(([name, field]) => (
        <TextField
          {...fields}
          autoCapitalize="words"
          key={name}
          label={t(`createPotentialLead.placeholders.${name}`)}
          mandatory={isRequired(field)}
          name={name}
          testID={`potential-lead-${name}`}
        />
      ))}
      <PhoneField
        {...fields}
        label={t('createPotentialLead.placeholders.mobileNumber')}
        mandatory={isRequired('POTENTIAL_LEAD_MOBILE_NUMBER')}
        name="mobileNumber"
        onLeft={checkForDuplicate}
        testID="potential-lead-mobile-number"
      />
      <EmailField
        {...fields}
        label={t('createPotentialLead.placeholders.email')}
        mandatory={isRequired('POTENTIAL_LEAD_EMAIL')}
        name="email"
        onBlur={checkForDuplicate}
        testID="potential-lead-email"
      />
    </GridCells>
  );
}

function Interest({ form }: { form: PotentialLeadForm }) {
  const fields = fieldsOf(form);
  return (
    <GridCells>
      <ChoiceField
        {...fields}
        disabled={isSalesExecutive()}
        label={t('createEnquiry.followUpInformation.placeholders.assignTo')}
        mandatory
        name="memberValue"
        options="memberList"
        testID="potential-lead-member"
      />
      <ChoiceField
        {...fields}
        label={t('createPotentialLead.placeholders.model')}
        mandatory={isRequired('POTENTIAL_LEAD_MODEL')}
        name="modelValue"
        options="modelList"
        testID="potential-lead-model"
      />
      <TextField
        {...fields}
        label={t('createPotentialLead.placeholders.remarks')}
        mandatory={isRequired('POTENTIAL_LEAD_REMARKS')}
        name="remarks"
        testID="potential-lead-remarks"
      />
    </GridCells>
  );
}

function Source({ form }: { form: PotentialLeadForm }) {
  const fields = fieldsOf(form);
  const subSources = usePart(form.data, leadSubSourceList);
  return (
    <GridCells>
      <ChoiceField
        {...fields}
        label={t('createEnquiry.personalInformation.placeholders.source')}
        mandatory={isRequired('POTENTIAL_LEAD_SOURCE')}
        name="sourceValue"
        options="sourceList"
        testID="potential-lead-source"
      />
      {subSources !== null && hasSubSource() && (
        <ChoiceField
          {...fields}
          data={subSources}
          label={t('createEnquiry.personalInformation.placeholders.subSource')}
          mandatory={isRequired('POTENTIAL_LEAD_SUB_SOURCE')}
          name="leadSubSourceValue"
          testID="potential-lead-sub-source"
        />
      )}
    </GridCells>
  );
}

/**
 * Shows a dialog if the customer is already known. The dialog is hidden while another screen is open, so that a late
 * response doesn't open it over that screen.
 */
function KnownCustomer({ form, leave }: { form: PotentialLeadForm; leave: Leave }) {
  const existing = usePart(form.data, state => state.showDuplicatePopUp);
  const isFocused = useIsFocused();
  return (
    existing &&
    isFocused && (
      <OpenPotentialEnquiryAlreadyExistsModal
        closePopup={form.closePopup}
        existing={existing}
        leave={leave}
      />
    )
  );
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: space.lg, paddingBottom: space.lg } });
