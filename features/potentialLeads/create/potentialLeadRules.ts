import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { validateEmailRegex } from '@/core/values/checks';
import { idOf } from '@/core/values/selection';
import { type Fault, passes } from '@/widgets/form/passes';
import { phoneFault } from '@/widgets/form/phoneFault';
import { leadSubSourceList, type PersonalInfo } from './potentialLeadState';

export const hasSource = () => isOn('POTENTIAL_LEAD_SOURCE');
export const hasSubSource = () => hasSource() && isOn('POTENTIAL_LEAD_SUB_SOURCE');

const isEmpty = (text: string) => !text.trim();
const hasDigit = (name: string) => /\d/.test(name);

function isSubSourceMissing(lead: PersonalInfo): boolean {
  const offered = leadSubSourceList(lead);
  if (!hasSubSource() || !offered || idOf(lead.leadSubSourceValue)) return false;
  // An empty list means that the source can't be used yet. For example, "event" needs a sub-source, but there is no
  // event.
  return offered.length === 0 || isRequired('POTENTIAL_LEAD_SUB_SOURCE') || !!lead.leadSubSourceValue;
}

const nameFaults = ({ firstName, middleName, lastName }: PersonalInfo): Fault[] => [
  [
    isRequired('POTENTIAL_LEAD_FIRST_NAME') && isEmpty(firstName),
    'preBooking.customerDetails.errors.customerFirstName',
    'firstName',
  ],
  [hasDigit(firstName), 'createEnquiry.personalInformation.errors.firstNameNumberError', 'firstName'],
  [
    isRequired('POTENTIAL_LEAD_MIDDLE_NAME') && isEmpty(middleName),
    'createEnquiry.personalInformation.errors.customerMiddleName',
    'middleName',
  ],
  [hasDigit(middleName), 'createEnquiry.personalInformation.errors.middleNameNumberError', 'middleName'],
  [
    isRequired('POTENTIAL_LEAD_LAST_NAME') && isEmpty(lastName),
    'preBooking.customerDetails.errors.customerLastName',
    'lastName',
  ],
  [hasDigit(lastName), 'createEnquiry.personalInformation.errors.lastNameNumberError', 'lastName'],
];

function contactFaults({ mobileNumber, email }: PersonalInfo): Fault[] {
  return [
    [
      isRequired('POTENTIAL_LEAD_EITHER_MOBILE_EMAIL') && isEmpty(email) && isEmpty(mobileNumber),
      'createEnquiry.personalInformation.errors.emailAndPhoneEnter',
      'mobileNumber',
    ],
    [
      isRequired('POTENTIAL_LEAD_MOBILE_NUMBER') && isEmpty(mobileNumber),
      'createEnquiry.personalInformation.errors.mobile',
      'mobileNumber',
    ],
    phoneFault(mobileNumber, 'mobileNumber'),
    [
      isRequired('POTENTIAL_LEAD_EMAIL') && isEmpty(email),
      'createEnquiry.personalInformation.errors.email',
      'email',
    ],
    [
      !isEmpty(email) && !validateEmailRegex(email.trim()),
      'createEnquiry.personalInformation.errors.validEmail',
      'email',
    ],
  ];
}

/**
 * Tells whether the form is complete, so that the lead may be sent. If not, shows the first error. The field for the
 * lead's owner may stay empty.
 */
export const validateCreatePotentialLead = (lead: PersonalInfo): boolean =>
  passes([
    ...nameFaults(lead),
    ...contactFaults(lead),
    [isRequired('POTENTIAL_LEAD_MODEL') && !idOf(lead.modelValue), 'addFollowUps.errors.model', 'modelValue'],
    [isRequired('POTENTIAL_LEAD_REMARKS') && isEmpty(lead.remarks), 'event.errors.enterRemarks', 'remarks'],
    [
      isRequired('POTENTIAL_LEAD_SOURCE') && hasSource() && !idOf(lead.sourceValue),
      'createEnquiry.personalInformation.errors.source',
      'sourceValue',
    ],
    [isSubSourceMissing(lead), 'createEnquiry.personalInformation.errors.subSource', 'leadSubSourceValue'],
  ]);
