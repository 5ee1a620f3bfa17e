import { type CreateEnquiryPayload, type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { joined } from '@/core/values/joined';
import { type FormLists } from '@/widgets/form/formLists';
import { type FilledStep } from './enquiryProgress';

/** What is already known when the wizard opens: from a stored enquiry, a draft or a potential lead. */
export type KnownEnquiry = Omit<Partial<CreateEnquiryPayload>, 'email_reminder_date'> & {
  /** A single date or a list, depending on the record */
  email_reminder_date?: string | string[];
};

/** What the wizard needs from each step. It knows nothing else about a step's content. */
export type EnquiryStepForm = {
  /** What the step's fields offer. The lists are loaded when the wizard opens. */
  lists?: FormLists;
  /**
   * Fills in the known data once the lists have loaded. The step accepts input when that is done. `onFilledIn` is
   * called with fields that change later without the user's doing.
   */
  prefill: (
    record: KnownEnquiry,
    onFilledIn: (fields: Partial<CreateEnquiryPayload>) => void,
  ) => void | Promise<void>;
  /** Tells whether the step is complete, and shows what is missing. */
  validate: () => boolean;
  /** Tells whether something is still loading that the step needs to be complete. */
  isAwaitingAnswer?: () => boolean;
  /**
   * Returns the step's part of the enquiry, without its files. A field that isn't shown is missing. A field that is empty,
   * or no longer applies to what was chosen, is there without a value.
   */
  payload: () => Partial<CreateEnquiryPayload>;
  /** Returns further fields that only a draft needs, not the enquiry that is created. */
  draftPayload?: () => Partial<CreateEnquiryPayload>;
  files?: () => ImagesToUpload;
};

export type EnquiryStepForms = Record<FilledStep, EnquiryStepForm>;

export const fieldsOf = (forms: EnquiryStepForms, steps: FilledStep[]): Partial<CreateEnquiryPayload> =>
  joined(steps.map(step => forms[step].payload()));

/** Returns the files of all steps. */
export const filesOf = (forms: EnquiryStepForms): ImagesToUpload =>
  joined(Object.values(forms).map(({ files }) => files?.() ?? {}));
