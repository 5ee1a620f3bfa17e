import { typeAndValue } from '@/core/screen/fieldReducer';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { type PrebookingSections } from '@/features/prebookings/wizard/sections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import { fetchGenderList, fetchMaritalStatus } from '@/services/masters/personal';
import { fetchCompanyTypeList, fetchRepresentativeRoleList } from '@/services/recordStore';
import { query } from '@/services/shapes/requests';
import { fetchCompanyLegalFormList, fetchCustomerTypeList } from '@/services/zep/masterLists';
import { createFormLists } from '@/widgets/form/formLists';
import { askForDay } from '@/widgets/pickers/askForDate';
import { generateCustomerDetailsPayload } from './customerPayload';
import { validateCustomerInformation } from './customerRules';
import { type CustomerInformationType } from './customerState';
import {
  prefillCustomerDetailsFromEnquiryDetails,
  prefillCustomerDetailsFromPrebookingDetails,
} from './storedCustomer';

const category = (name: string, isByLob: boolean) =>
  `IDN/category/${name}${isByLob ? query({ lob: store.getState().auth.userDetails.lob }) : ''}`;

/** What the fields of the customer step do. */
export function createCustomerForm({ entry, offer, customerInformation }: PrebookingSections) {
  const { read, change } = customerInformation;
  const write = (value: Partial<CustomerInformationType>) => change({ type: 'PREDEFINE_DATA', value });
  const fromDevice = FetchType.OFFLINE;

  const step: StepForm = {
    lists: createFormLists([
      () => offer(fetchCustomerTypeList()(fromDevice), customerTypeList => write({ customerTypeList })),
      () => offer(fetchCompanyTypeList()(fromDevice), companyTypeList => write({ companyTypeList })),
      () =>
        offer(fetchRepresentativeRoleList()(fromDevice), representativeRoleList =>
          write({ representativeRoleList }),
        ),
      () =>
        offer(fetchCompanyLegalFormList()(fromDevice), companyLegalFormList =>
          write({ companyLegalFormList }),
        ),
      () => {
        const genders = category('employee_gender', isFeatureEnabledGrowthBook('GENDER_LOB'));
        return offer(fetchGenderList(genders)(fromDevice), genderList => write({ genderList }));
      },
      () => {
        const statuses = category('marital_status', isFeatureEnabledGrowthBook('MARITAL_LOB'));
        return offer(fetchMaritalStatus(statuses), maritalStatusList => write({ maritalStatusList }));
      },
    ]),

    prefill({ lead, record }) {
      write(
        record
          ? prefillCustomerDetailsFromPrebookingDetails(record, lead, read())
          : prefillCustomerDetailsFromEnquiryDetails(lead, read()),
      );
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
          startDate: read().dateOfBirth ?? undefined,
          onConfirm: day => write({ dateOfBirth: day }),
          onClear: () => write({ dateOfBirth: null }),
        });
      },
    },
  };
}
