import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/core/screen/goBack';
import { usePart } from '@/core/screen/screenStore';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { countryPriceFormatter } from '@/core/values/numbers';
import { useAddressMap } from '@/features/address/useAddressMap';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/buttons/Button';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { AmountField } from '@/widgets/form/AmountField';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { FormPage } from '@/widgets/form/FormPage';
import { TextField } from '@/widgets/form/TextField';
import { type Leave, useFreshForm } from '@/widgets/form/useFreshForm';
import { Input } from '@/widgets/inputs/Input';
import { fieldStyles } from '@/widgets/inputs/inputStyles';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { GoogleMapButton } from '@/widgets/media/GoogleMapButton';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { createEventForm, type EventDay, type EventForm } from './eventForm';
import { distributorShare } from './eventState';

/** The form that plans a new event of the outlet. */
export function CreateEvent() {
  const { visit, leave } = useFreshForm();
  return <Form key={visit} leave={leave} />;
}

function Form({ leave }: { leave: Leave }) {
  const [form] = useState(() => createEventForm(() => leave(goBack)));
  return (
    <View style={globalStyles.container}>
      <FormPage lists={form.lists} testID="event-form">
        <Text accessibilityRole="header" weight="bold">
          {t('addEvent.headings.eventDetails')}
        </Text>
        <Place form={form} />
        <CostAndDays form={form} />
        <Text accessibilityRole="header" weight="bold">
          {t('addEvent.headings.modelDetails')}
        </Text>
        <Models form={form} />
      </FormPage>
      <View style={styles.footer}>
        <Button
          buttonColorVariant="primaryRed"
          buttonRounded="sm"
          onPress={() => void form.addEventCall()}
          testID="event-submit-button"
        >
          {t('addEvent.actions.submit')}
        </Button>
      </View>
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

const fieldsOf = ({ data, onEventChange }: EventForm) => ({ section: data, onChange: onEventChange });

function Place({ form }: { form: EventForm }) {
  const fields = fieldsOf(form);
  const openMap = useAddressMap(form.onPlacePicked);
  return (
    <AdaptiveGrid>
      <TextField
        {...fields}
        label={t('addEvent.placeholders.eventName')}
        mandatory
        name="eventNameValue"
        testID="event-name"
      />
      <TextField
        {...fields}
        autoCapitalize="characters"
        label={t('addEvent.placeholders.eventCode')}
        mandatory
        maxLength={128}
        name="eventCodeValue"
        testID="event-code"
      />
      {isOn('EVENT_MAP') && (
        <View style={styles.wholeRow}>
          <GoogleMapButton
            addressInformation={{ isGoogleMapEnabled: true }}
            navigateToAddressPage={openMap}
            testID="event-map-button"
            type="EVENT"
          />
        </View>
      )}
      <TextField
        {...fields}
        label={t('addEvent.placeholders.addressLine1')}
        mandatory
        name="addressLine1TypeValue"
        testID="event-address-line-1"
      />
      <TextField
        {...fields}
        label={t('addEvent.placeholders.addressLine2')}
        mandatory
        name="addressLine2TypeValue"
        testID="event-address-line-2"
      />
      {/* Coordinates can be negative, and only the `numeric` keyboard has a minus sign. */}
      <TextField
        {...fields}
        keyboardType="numeric"
        label={t('addEvent.placeholders.latitude')}
        mandatory={isRequired('ADD_EVENT_LATITUDE')}
        name="latitudeTypeValue"
        testID="event-latitude"
      />
      <TextField
        {...fields}
        keyboardType="numeric"
        label={t('addEvent.placeholders.longitude')}
        mandatory={isRequired('ADD_EVENT_LONGITUDE')}
        name="longitudeTypeValue"
        testID="event-longitude"
      />
      <ChoiceField
        {...fields}
        label={t('addEvent.placeholders.eventType')}
        mandatory
        name="eventTypeTypeValue"
        options="eventTypeList"
        testID="event-type"
      />
    </AdaptiveGrid>
  );
}

function CostAndDays({ form }: { form: EventForm }) {
  const fields = fieldsOf(form);
  const currency = usePart(form.data, state => state.currencyTypeValue?.text);
  const share = usePart(form.data, distributorShare);
  return (
    <>
      <AdaptiveGrid>
        <FieldAnchor name="currencyTypeValue">
          <Input
            disabled
            label={t('addEvent.placeholders.curreny')}
            mandatory
            testID="event-currency"
            value={currency ?? ''}
          />
        </FieldAnchor>
        <AmountField
          {...fields}
          label={t('addEvent.placeholders.eventCost')}
          mandatory={isRequired('ADD_EVENT_COST')}
          name="eventCostTypeValue"
          testID="event-cost"
        />
        <AmountField
          {...fields}
          label={t('addEvent.placeholders.dealerShare')}
          mandatory={isRequired('ADD_EVENT_COST')}
          name="dealerShareTypeValue"
          testID="event-dealer-share"
        />
        <Input
          disabled
          label={t('addEvent.placeholders.distributorsShare')}
          testID="event-distributor-share"
          value={countryPriceFormatter(share, true)}
        />
        <Day form={form} label={t('addEvent.placeholders.startDate')} name="startDateTypeValue" />
        <Day form={form} label={t('addEvent.placeholders.endDate')} name="endDateTypeValue" />
        <Day form={form} label={t('addEvent.placeholders.enquiryAllowedTill')} name="inquiryDateTypeValue" />
      </AdaptiveGrid>
      <TextField
        {...fields}
        label={t('addEvent.placeholders.remark')}
        multiline
        name="remarkTypeValue"
        style={fieldStyles.lines}
        testID="event-remark"
      />
    </>
  );
}

type DayProps = Pick<ComponentProps<typeof DateField>, 'label'> & {
  form: EventForm;
  name: EventDay;
};

const Day = ({ form, name, label }: DayProps) => (
  <DateField
    {...fieldsOf(form)}
    label={label}
    mandatory
    name={name}
    onPress={() => form.onDateRangeClick(name)}
    placeholder="---/--/--"
    testID={`event-${name}`}
  />
);

function Models({ form }: { form: EventForm }) {
  const fields = fieldsOf(form);
  return (
    <AdaptiveGrid>
      <ChoiceField
        {...fields}
        label={t('addEvent.placeholders.modelCodeName')}
        mandatory
        multiSelect
        name="modelCodeNameTypeValue"
        options="modelCodeNameTypeList"
        testID="event-models"
      />
      <ChoiceField
        {...fields}
        label={t('addEvent.placeholders.variantCodeName')}
        mandatory={isRequired('ADD_EVENT_VARIANT')}
        multiSelect
        name="variantCodeNameTypeValue"
        options="variantCodeNameTypeList"
        testID="event-variants"
      />
    </AdaptiveGrid>
  );
}

const styles = StyleSheet.create({
  wholeRow: { width: '100%' },
  footer: { padding: space.lg },
});
