import { typeAndValue } from '@/core/screen/fieldReducer';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { t } from '@/i18n/i18n';
import { createFormLists } from '@/widgets/form/formLists';
import { askForDay } from '@/widgets/pickers/askForDate';
import { customerLists } from './customerLists';
import { generateCustomerDetailsPayload } from './customerPayload';
import { validateCustomerInformation } from './customerRules';
import {
  prefillCustomerDetailsFromEnquiryDetails,
  prefillCustomerDetailsFromPrebookingDetails,
} from './storedCustomer';

/** Creates the customer step of the pre-booking wizard, with the actions of its fields. */
export function createCustomerForm({ entry, offer, customerInformation }: PrebookingSections) {
  const { read, change, write } = customerInformation;

  const step: StepForm = {
    lists: createFormLists([
      reportError =>
        offer(reportError, customerLists.customerTypeList(), customerTypeList => write({ customerTypeList })),
      reportError =>
        offer(reportError, customerLists.companyTypeList(), companyTypeList => write({ companyTypeList })),
      reportError =>
        offer(reportError, customerLists.representativeRoleList(), representativeRoleList =>
          write({ representativeRoleList }),
        ),
      reportError =>
        offer(reportError, customerLists.companyLegalFormList(), companyLegalFormList =>
          write({ companyLegalFormList }),
        ),
      reportError => offer(reportError, customerLists.genderList(), genderList => write({ genderList })),
      reportError =>
        offer(reportError, customerLists.maritalStatusList(), maritalStatusList =>
          write({ maritalStatusList }),
        ),
    ]),

    prefill({ lead, record }) {
      const known =
        prefillCustomerDetailsFromPrebookingDetails(record, read(), lead) ??
        prefillCustomerDetailsFromEnquiryDetails(lead, read());
      if (known) write(known);
      return true;
    },

    validate: () => validateCustomerInformation(read(), entry.fields),
    payload: () => generateCustomerDetailsPayload(read(), entry.fields),
  };

  return {
    step,
    actions: {
      onCustomerInformationChange: typeAndValue(change),

      onDateOfBirthClick() {
        askForDay({
          heading: t('preBooking.customerDetails.placeholders.dateOfBirth'),
          held: read().dateOfBirth,
          onConfirm: day => write({ dateOfBirth: day }),
          onClear: () => write({ dateOfBirth: null }),
        });
      },
    },
  };
}
