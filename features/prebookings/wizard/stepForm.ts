import { type PickedFile } from '@/core/device/pickedFile';
import { type PrebookingSource } from '@/features/prebookings/source';
import { type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type FormLists } from '@/widgets/form/formLists';

/** A file that the step's part of the body names. */
export type StepFile = {
  file: PickedFile;
  /** Answers its address, or null once the user knows that it couldn't be stored. */
  upload: (file: PickedFile) => Promise<string | null>;
  /** Without it nothing may go out: it is required, or takes the place of a stored one. */
  isNeeded: boolean;
};

/** The address of a stored file; nothing while it has none. */
export type AddressOf = (file: PickedFile | null | undefined) => string | undefined;

/** What the wizard asks of each step. */
export type StepForm = {
  /** What its fields offer. Asked for when the wizard opens. */
  lists?: FormLists;
  /**
   * Takes over what is known; the step takes typing once that is done. False when something is missing without which it
   * can't be: then it is called again.
   */
  prefill: (source: PrebookingSource) => boolean | Promise<boolean>;
  /** Waits for answers without which the step can't be left, such as the vehicle's price. What failed is asked for anew. */
  settle?: () => Promise<boolean>;
  /** Whether the step may be left forwards. It says what is missing. */
  validate: () => boolean;
  /** The step's part of the request's body: null for an empty field, nothing of one that the market hides. */
  payload: (addressOf: AddressOf) => WrittenPrebooking;
  files?: () => StepFile[];
};
