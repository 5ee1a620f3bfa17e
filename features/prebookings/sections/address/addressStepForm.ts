import { isCorporateType } from '@/core/people/customers';
import { fieldOf } from '@/core/screen/fieldOf';
import { typeAndValue } from '@/core/screen/fieldReducer';
import { createAddressForm } from '@/features/address/addressForm';
import { storedAddress } from '@/features/address/addressKeys';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type PrebookingSections } from '@/features/prebookings/wizard/prebookingSections';
import { type StepForm } from '@/features/prebookings/wizard/stepForm';
import { fetchIdProof } from '@/services/masters/personal';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { createFormLists } from '@/widgets/form/formLists';
import { type ReportError } from '@/widgets/form/options';
import { generateAddressInformationPayload, storedNames } from './addressRecord';
import { validateAddressInformation, validateDocumentTypes } from './addressRules';
import { documentFiles, storedDocument } from './documents';

/**
 * Returns the addresses of a record. If both are the same, the stored delivery address is only a copy. Ignore it: if the
 * user then enters a separate delivery address, another person may receive the vehicle, and the copied documents may not
 * be theirs.
 */
function storedAddresses(record: StoredPrebooking | null) {
  const [billing, shipping] = record?.address ?? [];
  return { billing, shipping: record?.isSameAsBillingAddress ? undefined : shipping };
}

/** Creates the address step of the pre-booking wizard, with the actions of its fields. */
export function createAddressStepForm({ entry, progress, addressInformation }: PrebookingSections) {
  const { read, change, write } = addressInformation;
  const { fields } = entry;
  const storedRecord = () => progress.read().source?.record ?? null;

  const billingAddress = createAddressForm({
    lines: fieldOf(addressInformation, 'billingAddressLine'),
    levels: fieldOf(addressInformation, 'billingAddressLevelDropDownList'),
  });
  const shippingAddress = createAddressForm({
    lines: fieldOf(addressInformation, 'shippingAddressLine'),
    levels: fieldOf(addressInformation, 'shippingAddressLevelDropDownList'),
  });

  async function loadDocumentTypes(reportError: ReportError): Promise<boolean> {
    const result = await fetchIdProof();
    if (result.error) reportError(result.message);
    const { proofList1 = [], proofList2 = [] } = (!result.error && result.data) || {};
    write({ idType1List: proofList1, idType2List: proofList2 });
    return !result.error;
  }

  /**
   * Fills in the addresses from an enquiry. The delivery address of a company is its own address. If the enquiry lacks
   * that, or if the customer isn't a company, only the customer's address lines are filled in.
   */
  async function takeOverLead(lead: EnquiryRecord) {
    const ofCustomer = storedAddress(lead, 'address_line');
    const ofCompany = storedAddress(lead, 'corporate_address_line');
    const isCompany = isCorporateType(lead.customer_type_id);
    const { shippingAddressLine: lines, shippingAddressLevelDropDownList: levels } = read();
    const hasOwnAddress =
      isCompany &&
      (lines.some(({ addressLine }) => ofCompany.line(addressLine)) ||
        levels.some(({ addressLevel }) => ofCompany.place(addressLevel)));
    write({ isSameAsBillingAddress: !isCompany });
    await Promise.all([
      billingAddress.prefill(ofCustomer),
      shippingAddress.prefill(hasOwnAddress ? ofCompany : { line: ofCustomer.line, place: () => null }),
    ]);
  }

  async function takeOverRecord(record: StoredPrebooking) {
    const { billing, shipping = {} } = storedAddresses(record);
    if (!billing) return;
    write({
      isSameAsBillingAddress: !!record.isSameAsBillingAddress,
      ...storedNames(shipping),
      ...storedDocument('billing', 1, billing),
      ...storedDocument('billing', 2, billing),
      ...storedDocument('shipping', 1, shipping),
      ...storedDocument('shipping', 2, shipping),
    });
    await Promise.all([
      billingAddress.prefill(storedAddress(billing, 'address_line')),
      shippingAddress.prefill(storedAddress(shipping, 'address_line')),
    ]);
  }

  const step: StepForm = {
    lists: createFormLists([loadDocumentTypes]),
    async prefill({ lead, record }) {
      await (record ? takeOverRecord(record) : takeOverLead(lead));
      return true;
    },
    validate: () =>
      validateAddressInformation(read(), fields) &&
      validateDocumentTypes(read(), fields, storedAddresses(storedRecord())),
    payload: urlOf =>
      generateAddressInformationPayload(read(), {
        fields,
        urlOf,
        sendsBlankLines: entry.manner.sendsBlankLines,
      }),
    files() {
      const [billing, shipping] = storedRecord()?.address ?? [];
      return [
        ...documentFiles(read(), 'billing', fields, billing),
        ...(read().isSameAsBillingAddress ? [] : documentFiles(read(), 'shipping', fields, shipping)),
      ];
    },
  };

  return {
    step,
    actions: {
      billingAddress,
      shippingAddress,
      onAddressInformationChange: typeAndValue(change),
    },
  };
}
