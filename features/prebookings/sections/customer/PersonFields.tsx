import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { TextField } from '@/widgets/form/TextField';
import { GridCells } from '@/widgets/layout/AdaptiveGrid';
import { useCustomerFields } from './useCustomerFields';

/**
 * The fields for a private customer. The marital status has two switches with different spellings: `MARITAL_STATUS`
 * only marks the field as mandatory, `MARITIAL_STATUS` is used for everything else.
 */
export function PersonFields() {
  const { customer, isShown } = useCustomerFields();
  const { onDateOfBirthClick } = useCreatePrebooking();
  return (
    <GridCells>
      {isShown('GENDER') && (
        <ChoiceField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.gender')}
          mandatory={isPrebookingFieldRequired('GENDER')}
          name="genderValue"
          options="genderList"
          testID="prebooking-customer-details-gender-dropdown"
        />
      )}
      {isShown('MARITIAL_STATUS') && (
        <ChoiceField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.maritalStatus')}
          mandatory={isPrebookingFieldRequired('MARITAL_STATUS')}
          name="maritalStatusValue"
          options="maritalStatusList"
          testID="prebooking-customer-details-marital-status-dropdown"
        />
      )}
      {isShown('DOB') && (
        <DateField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.dateOfBirth')}
          mandatory={isPrebookingFieldRequired('DOB')}
          name="dateOfBirth"
          onPress={onDateOfBirthClick}
          testID="prebooking-customer-details-date-of-birth"
        />
      )}
      {isShown('LEISURE_ACTIVITY_HOBBIES') && (
        <TextField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.leisureActivitiesHobbies')}
          mandatory={isPrebookingFieldRequired('LEISURE_ACTIVITY_HOBBIES')}
          name="leisureActivitiesHobbies"
          onChange={(_, text) => customer.onChange('LEISURE_ACTIVITY_HOBBIES', text)}
          testID="prebooking-customer-details-leisure-activities-hobbies-input"
        />
      )}
      {isShown('FAMILY_CHILDREN') && (
        <TextField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.familyChildren')}
          mandatory={isPrebookingFieldRequired('FAMILY_CHILDREN')}
          name="familyChildren"
          testID="prebooking-customer-details-family-children-input"
        />
      )}
      {isShown('PERSONAL_INTEREST') && (
        <TextField
          {...customer}
          label={t('preBooking.customerDetails.placeholders.personalInterests')}
          mandatory={isPrebookingFieldRequired('PERSONAL_INTEREST')}
          name="personalInterests"
          testID="prebooking-customer-details-personal-interests-input"
        />
      )}
    </GridCells>
  );
}
