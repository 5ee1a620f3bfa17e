import { fieldReducer } from '@/core/screen/fieldReducer';
import { type LeadSource, type Profession } from '@/core/store/localData';
import {
  idOf,
  getValueFromSelectedList,
  type OptionItem,
  type SelectionValue,
} from '@/core/values/selection';
import {
  type AddressLevelEntry,
  type AddressLineEntry,
  generateAddressLevelArray,
  generateAddressLineArray,
} from '@/features/address/addressEntries';
import { subSourcesOf } from '@/services/masters/subSources';

/**
 * The customer. A list is undefined while it is on its way; so is a text that a stored record lacks, which isn't asked for
 * any more.
 */
export type PersonalInformationType = {
  title?: string;
  salutation?: string;
  customerFirstName?: string;
  customerMiddleName?: string;
  customerLastName?: string;
  mobileNumber?: string;
  email?: string;
  addressLineList: AddressLineEntry[];
  addressLevelDropDownList: AddressLevelEntry[];
  customerTypeList?: OptionItem[];
  customerTypeValue: SelectionValue | null;
  professionTypeList?: Profession[];
  professionTypeValue: SelectionValue<Profession> | null;
  subProfessionList: OptionItem[];
  subProfessionValue: SelectionValue | null;
  /** Typed for a profession that the list lacks */
  customProfession?: string;
  sourceList?: LeadSource[];
  sourceValue: SelectionValue<LeadSource> | null;
  /** The events that the event source offers */
  eventCodeList?: OptionItem[];
  /** Null for a source that has none: the field is hidden. */
  leadSubSourceList?: OptionItem[] | null;
  leadSubSourceValue: SelectionValue | null;
  /** Null until it is answered */
  isFinanceAdopted?: boolean | null;

  // A company or a fleet
  corporateName?: string;
  corporatePhoneNumber?: string;
  corporateEmail?: string;
  corporateAddressLineList: AddressLineEntry[];
  corporateAddressLevelDropDownList: AddressLevelEntry[];
  /** Of vehicles */
  quantity?: string;
  representativeName?: string;
  representativeRoleList?: OptionItem[];
  representativeRoleValue: SelectionValue | null;
  /** Typed for a role that the list lacks */
  customRepresentativeRole?: string;
  companyTypeList?: OptionItem[];
  companyTypeValue: SelectionValue | null;
  companyVAT?: string;
  reasonForPurchaseList?: OptionItem[];
  reasonForPurchaseValue: SelectionValue | null;
  fleetPurchaseList?: OptionItem[];
  fleetPurchaseValue: SelectionValue | null;
  companyLegalFormList?: OptionItem[];
  companyLegalFormValue: SelectionValue | null;
  additionalContactPerson?: string;
  industry?: string;
  fleetRequirement?: string;
};

export const createInitialPersonalInformation = (): PersonalInformationType => ({
  title: '',
  salutation: '',
  customerFirstName: '',
  customerMiddleName: '',
  customerLastName: '',
  mobileNumber: '',
  email: '',
  addressLineList: generateAddressLineArray('ENQUIRY'),
  addressLevelDropDownList: generateAddressLevelArray(),
  customerTypeValue: null,
  professionTypeValue: null,
  subProfessionList: [],
  subProfessionValue: null,
  customProfession: '',
  sourceValue: null,
  leadSubSourceList: null,
  leadSubSourceValue: null,
  isFinanceAdopted: null,

  corporateName: '',
  corporatePhoneNumber: '',
  corporateEmail: '',
  corporateAddressLineList: generateAddressLineArray('ENQUIRY'),
  corporateAddressLevelDropDownList: generateAddressLevelArray(),
  quantity: '',
  representativeName: '',
  representativeRoleValue: null,
  customRepresentativeRole: '',
  companyTypeValue: null,
  companyVAT: '',
  reasonForPurchaseValue: null,
  fleetPurchaseValue: null,
  companyLegalFormValue: null,
  additionalContactPerson: '',
  industry: '',
  fleetRequirement: '',
});

export const subProfessionsOf = (profession: SelectionValue<Profession> | null): OptionItem[] =>
  getValueFromSelectedList(profession, 'subProfessionList')?.map(part => ({
    _id: part.sub_professions_id,
    value: part.sub_professions,
  })) ?? [];

const subSourceList = ({ sourceValue, eventCodeList }: PersonalInformationType) =>
  subSourcesOf(sourceValue?.selectedList[0], eventCodeList);

/** What hangs on a choice changes with it, in one drawing. */
export const personalInformationReducer = fieldReducer<PersonalInformationType>()({
  PROFESSION_TYPE_VALUE(next, profession: SelectionValue<Profession> | null) {
    next.professionTypeValue = profession;
    next.subProfessionList = subProfessionsOf(profession);
    const chosen = idOf(next.subProfessionValue);
    if (!next.subProfessionList.some(({ _id }) => _id === chosen)) next.subProfessionValue = null;
  },
  SOURCE_VALUE(next, source: SelectionValue<LeadSource> | null) {
    next.sourceValue = source;
    next.leadSubSourceList = subSourceList(next);
    next.leadSubSourceValue = null;
  },
  EVENT_CODE_LIST(next, events: OptionItem[]) {
    next.eventCodeList = events;
    next.leadSubSourceList = subSourceList(next);
  },
});

/** What was entered, as one text to compare. Lists to choose from don't belong to it, and would take too long. */
export function enteredValues(personal: PersonalInformationType): string {
  const fields = Object.values(personal).filter(value => !Array.isArray(value));
  const lines = [personal.addressLineList, personal.corporateAddressLineList].flat();
  const levels = [personal.addressLevelDropDownList, personal.corporateAddressLevelDropDownList].flat();
  return JSON.stringify([
    fields,
    lines.map(({ value }) => value),
    levels.map(({ addressLevelValue }) => idOf(addressLevelValue)),
  ]);
}
