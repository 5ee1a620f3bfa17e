import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import {
  type CreateEnquiryPayload,
  type EditEnquiryPayload,
  type ImagesToUpload,
} from '@/core/enquiry/enquiryPayloads';
import { currentOutletId } from '@/core/people/people';
import { Config } from '@/core/settings/config';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { joined } from '@/core/values/joined';
import { idOf, textOf } from '@/core/values/selection';
import { generateAddressLinePayload, generateAddressPayload } from '@/features/address/addressKeys';
import { generateConfiguratorInformationPayload } from '@/features/enquiry/configurations/configuratorPayload';
import { generateConsentInformationPayload } from '@/features/enquiry/consent/consentPayload';
import { givenConsents } from '@/features/enquiry/consent/consentState';
import { firstDrive, generateFollowupInformationPayload } from '@/features/enquiry/followup/followupPayload';
import { generateTestDrivePayload } from '@/features/enquiry/followup/testDrivePayload';
import { generatePersonalInformationPayload } from '@/features/enquiry/personal/personalPayload';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalState';
import { generateVehicleInformationPayload } from '@/features/enquiry/vehicle/vehiclePayload';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';

/** The app on a phone */
export const platformSource = 'DA_M';

/** Where an enquiry is made, and with what */
export const origin = () => ({
  outletId: currentOutletId(),
  business_id: Config.BUSINESS_ID,
  lead_mode_id: Config.LEAD_MODE_ID,
});

const addressFields = (personal: PersonalInformationType): EnquiryFields => ({
  ...generateAddressLinePayload('address_line', personal.addressLineList),
  ...generateAddressLinePayload('corporate_address_line', personal.corporateAddressLineList),
  ...generateAddressPayload('address_line', personal.addressLevelDropDownList),
  ...generateAddressPayload('corporate_address_line', personal.corporateAddressLevelDropDownList),
});

/** What each step holds of the enquiry. */
const stepFields = {
  [EnquiryStep.PERSONAL]({ personalInformation, mode }: EnquirySections) {
    const personal = personalInformation.read();
    return { ...generatePersonalInformationPayload(personal, mode === 'EDIT'), ...addressFields(personal) };
  },
  [EnquiryStep.VEHICLE]: ({ vehicleInformation, configuratorInformation }: EnquirySections) => ({
    ...generateVehicleInformationPayload(vehicleInformation.read()),
    ...generateConfiguratorInformationPayload(configuratorInformation.read()),
  }),
  [EnquiryStep.FOLLOWUP](sections: EnquirySections) {
    const followup = sections.followupInformation.read();
    return {
      owner_id: idOf(followup.assignToValue),
      owner_name: textOf(followup.assignToValue),
      ...generateFollowupInformationPayload(followup),
      ...testDriveFields(sections),
    };
  },
  [EnquiryStep.CONSENT]({ consentDetails, personalInformation }: EnquirySections) {
    const { email, mobileNumber } = personalInformation.read();
    return generateConsentInformationPayload({
      ...givenConsents(consentDetails.read()),
      emailConsent: !!email,
      phoneConsent: !!mobileNumber,
    });
  },
};

export type FilledStep = keyof typeof stepFields;
export const filledSteps: FilledStep[] = [
  EnquiryStep.PERSONAL,
  EnquiryStep.VEHICLE,
  EnquiryStep.FOLLOWUP,
  EnquiryStep.CONSENT,
];

export const fieldsOf = (sections: EnquirySections, steps: FilledStep[]): Partial<CreateEnquiryPayload> =>
  joined<Partial<CreateEnquiryPayload>>(steps.map(step => stepFields[step](sections)));

/** The enquiry as it is created, previewed and queued. Its files are added by whoever uploads them. */
export const generateCreateEnquiryPayload = (sections: EnquirySections): CreateEnquiryPayload => ({
  ...origin(),
  ...fieldsOf(sections, filledSteps),
});

/** Only with a test drive, be it the present contact or the next one */
function testDriveFields({ followupInformation, testDriveDetails }: EnquirySections): EnquiryFields {
  const followup = followupInformation.read();
  const stages = [followup.currentFollowupStageValue, followup.nextFollowupStageValue];
  if (!stages.some(stage => idOf(stage) === Config.TEST_DRIVE_ID)) return {};
  return {
    ...generateTestDrivePayload(testDriveDetails.read()),
    ...(isFeatureEnabledGrowthBook('TEST_DRIVE_CHECKBOX_FEATURE') && firstDrive(followup)),
  };
}

/** The files that belong to the enquiry, as the sections hold them. */
export function filesOf({ otpInformation, testDriveDetails }: EnquirySections): ImagesToUpload {
  const { digitalSignatureData, uploadedImages } = otpInformation.read();
  const { idProof1Document, idProof2Document, testDriveRouteMap } = testDriveDetails.read();
  return {
    digitalSignature: digitalSignatureData,
    uploadedImages,
    idProof1: idProof1Document,
    idProof2: idProof2Document,
    testDriveRouteMap,
  };
}

/** The change of a stored enquiry. */
export function generatePayloadForEditEnquiry(
  id: string,
  fields: Omit<EditEnquiryPayload, 'id'>,
): EditEnquiryPayload {
  const { userId, fullName } = store.getState().auth.userDetails;
  return {
    id,
    ...origin(),
    owner_id: userId,
    owner_name: fullName,
    platform_source: platformSource,
    ...fields,
  };
}
