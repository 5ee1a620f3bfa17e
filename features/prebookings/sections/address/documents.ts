import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { type Written } from '@/core/enquiry/recordMerge';
import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { convertToSelectedList, idOf, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type UrlOf, type StepFile } from '@/features/prebookings/wizard/stepForm';
import { uploadIdProof } from '@/services/fileUploads';
import { type PrebookingAddress } from '@/services/zep/prebookingRecord';
import { type AddressInformationType } from './addressState';

// Each address can have up to two documents, with their type, number and picture.

export type AddressKind = 'billing' | 'shipping';

const documentKinds = [1, 2] as const;
export type DocumentKind = (typeof documentKinds)[number];

/** Returns which of the two documents the form asks for. */
export const shownDocuments = ({ isShown }: FieldRules) =>
  documentKinds.filter(kind => isShown(`DOCUMENT_PICKUP_TYPE_${kind}`));

export const documentOf = (address: AddressInformationType, of: AddressKind, kind: DocumentKind) => ({
  type: address[`${of}IdType${kind}Value`],
  number: address[`${of}IdType${kind}Number`],
  picture: address[`${of}IdType${kind}Document`][0],
});

/** Converts a stored document to the fields of the form. */
export function storedDocument(
  of: AddressKind,
  kind: DocumentKind,
  stored: PrebookingAddress,
): Partial<AddressInformationType> {
  const picture = stored[`id_proof_${kind}_url`];
  const uri = appendCloudFrontUrl(picture, 'ID_PROOF');
  return {
    [`${of}IdType${kind}Value`]: convertToSelectedList(
      stored[`id_proof_${kind}_id`],
      stored[`id_proof_${kind}_name`],
    ),
    [`${of}IdType${kind}Number`]: stored[`id_proof_${kind}_value`] ?? '',
    [`${of}IdType${kind}Document`]: picture ? [{ uri: uri ?? picture, storedAs: picture }] : [],
  };
}

/**
 * Tells whether somebody has entered a number or a picture without choosing its document type. A stored document may
 * lack its type.
 */
export function lacksType(
  address: AddressInformationType,
  of: AddressKind,
  kind: DocumentKind,
  stored: PrebookingAddress = {},
): boolean {
  const { type, number, picture } = documentOf(address, of, kind);
  const before = documentOf({ ...address, ...storedDocument(of, kind, stored) }, of, kind);
  const hadType = !!before.type;
  const isNumberNew = hadType || number !== before.number;
  const isPictureNew = hadType || !picture?.storedAs;
  return !idOf(type) && ((!!number.trim() && isNumberNew) || (!!picture && isPictureNew));
}

/**
 * Returns the fields of a document for the request. Without a type, only what is empty is sent, so that it is removed
 * from the record. If a new picture couldn't be uploaded, it has no value, so the stored one stays.
 */
export function documentFields(
  address: AddressInformationType,
  of: AddressKind,
  kind: DocumentKind,
  urlOf: UrlOf,
): Written<PrebookingAddress> {
  const { type, number, picture } = documentOf(address, of, kind);
  if (!idOf(type)) {
    return {
      ...(!number && !picture && { [`id_proof_${kind}_id`]: null, [`id_proof_${kind}_name`]: null }),
      ...(!number && { [`id_proof_${kind}_value`]: null }),
      ...(!picture && { [`id_proof_${kind}_url`]: null }),
    };
  }
  return {
    [`id_proof_${kind}_id`]: idOf(type),
    [`id_proof_${kind}_name`]: textOf(type),
    [`id_proof_${kind}_value`]: number,
    [`id_proof_${kind}_url`]: picture ? urlOf(picture) : null,
  };
}

/**
 * Returns the pictures of documents to upload with the address. If a required picture can't be uploaded, the form isn't
 * sent. The same applies to a picture that replaces a stored one.
 */
export const documentFiles = (
  address: AddressInformationType,
  of: AddressKind,
  fields: FieldRules,
  stored: PrebookingAddress | undefined,
): StepFile[] =>
  shownDocuments(fields).flatMap(kind => {
    const { type, picture: file } = documentOf(address, of, kind);
    if (!file || !idOf(type)) return [];
    const isNeeded = isPrebookingFieldRequired(`DOCUMENT_TYPE_${kind}`) || !!stored?.[`id_proof_${kind}_url`];
    return [{ file, upload: uploadIdProof, isNeeded }];
  });
