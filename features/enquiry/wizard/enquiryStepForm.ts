import { type CreateEnquiryPayload, type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { joined } from '@/core/values/joined';
import { type FormLists } from '@/widgets/form/formLists';
import { type FilledStep } from './enquiryProgress';

/** What is known of an enquiry when the wizard opens: by its record, a draft or a potential lead */
export type KnownEnquiry = Omit<Partial<CreateEnquiryPayload>, 'email_reminder_date'> & {
  /** Reminders come as one date or as a list. */
  email_reminder_date?: string | string[];
};

/** What the wizard asks of each step. It knows nothing else of what a step holds. */
export type EnquiryStepForm = {
  /** What its fields offer. Asked for when the wizard opens. */
  lists?: FormLists;
  /**
   * Takes over what is known, once the lists are there; the step takes typing when that is done. `onFilledIn` is told what
   * follows later without anybody's doing.
   */
  prefill: (
    record: KnownEnquiry,
    onFilledIn: (fields: Partial<CreateEnquiryPayload>) => void,
  ) => void | Promise<void>;
  /** Whether the step may be left forwards. It says what is missing. */
  validate: () => boolean;
  /** Whether one of its lists is still on its way without which it can't be left. */
  isAwaitingAnswer?: () => boolean;
  /**
   * The step's part of the enquiry, but for its files. A field that isn't shown is left out; an empty one is there without a
   * value, and so is one that no longer applies to what is chosen.
   */
  payload: () => Partial<CreateEnquiryPayload>;
  /** What only a draft keeps besides: an enquiry that is created has no use for it. */
  draftPayload?: () => Partial<CreateEnquiryPayload>;
  files?: () => ImagesToUpload;
};

export type EnquiryStepForms = Record<FilledStep, EnquiryStepForm>;

export const fieldsOf = (forms: EnquiryStepForms, steps: FilledStep[]): Partial<CreateEnquiryPayload> =>
  joined(steps.map(step => forms[step].payload()));

/** The files that belong to the enquiry, as the steps hold them. */
export const filesOf = (forms: EnquiryStepForms): ImagesToUpload =>
  joined(Object.values(forms).map(({ files }) => files?.() ?? {}));
