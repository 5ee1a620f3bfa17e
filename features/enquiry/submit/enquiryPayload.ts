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
import { emptiedSince } from '@/core/values/heldFields';
import { idOf, textOf } from '@/core/values/selection';
import { generateAddressLinePayload, generateAddressPayload } from '@/features/address/addressKeys';
import { generateConfiguratorInformationPayload } from '@/features/enquiry/configurations/configuratorPayload';
import { generateConsentInformationPayload } from '@/features/enquiry/consent/consentPayload';
import { firstDrive, generateFollowupInformationPayload } from '@/features/enquiry/followup/followupPayload';
import { generateTestDrivePayload } from '@/features/enquiry/followup/testDrivePayload';
import { generatePersonalInformationPayload } from '@/features/enquiry/personal/personalPayload';
import { type PersonalInformationType } from '@/features/enquiry/personal/personalState';
import { generateVehicleInformationPayload } from '@/features/enquiry/vehicle/vehiclePayload';
import { type EnquirySections } from '@/features/enquiry/wizard/sections';

/** The app on a phone */
export const platformSource = 'DA_M';

const origin = () => ({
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

/** The enquiry as it is created, saved as a draft, previewed and queued. Its files are added by whoever uploads them. */
export function generateCreateEnquiryPayload(sections: EnquirySections): CreateEnquiryPayload {
  const personal = sections.personalInformation.read();
  const followup = sections.followupInformation.read();
  return {
    ...origin(),
    owner_id: idOf(followup.assignToValue),
    owner_name: textOf(followup.assignToValue),
    ...generatePersonalInformationPayload(personal),
    ...addressFields(personal),
    ...generateVehicleInformationPayload(sections.vehicleInformation.read()),
    ...generateConsentInformationPayload({
      ...sections.consentDetails.read(),
      emailConsent: !!personal.email,
      phoneConsent: !!personal.mobileNumber,
    }),
    ...generateFollowupInformationPayload(followup),
    ...testDriveFields(sections),
    ...generateConfiguratorInformationPayload(sections.configuratorInformation.read()),
  };
}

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

/** A stored enquiry's fields as its two steps hold them. */
export const editedFields = (sections: EnquirySections): EnquiryFields => ({
  ...generatePersonalInformationPayload(sections.personalInformation.read(), true),
  ...addressFields(sections.personalInformation.read()),
  ...generateVehicleInformationPayload(sections.vehicleInformation.read()),
  ...generateConfiguratorInformationPayload(sections.configuratorInformation.read()),
});

/** The change of a stored enquiry. */
export function generatePayloadForEditEnquiry(
  sections: EnquirySections,
  id: string,
  heldBefore: Iterable<string>,
): EditEnquiryPayload {
  const { userId, fullName } = store.getState().auth.userDetails;
  const now = editedFields(sections);
  return {
    id,
    ...origin(),
    owner_id: userId,
    owner_name: fullName,
    platform_source: platformSource,
    ...now,
    ...emptiedSince(heldBefore, now),
  };
}
