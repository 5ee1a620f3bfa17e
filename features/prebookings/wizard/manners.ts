import { type PrebookingField } from '@/core/settings/switchKeys';

/** In what the market's two wizards differ. The steps are handed what they need of it; none asks in which it stands. */
export type WizardManner = {
  /** Whether the way in can lead to bookings, units of the stock and fewer steps. Drafts can always be opened. */
  followsWayIn: boolean;
  /** Fields that it lacks, whatever the market's switches say. Without stock details nothing is left to the booking. */
  lacks: PrebookingField[];
  /** An edit offers what the customer prefers by now, too, after the model that is stored. */
  offersPreferredInEdit: boolean;
  /** How `ADDRESS_LINE_BELOW_ADDRESS_LEVEL` stands when an address starts with its lines */
  startsWithLinesWhen: boolean;
  /** A line that was never filled in goes out as an empty text. */
  sendsBlankLines: boolean;
  /** Records number allied business by its kind, or by its place among those on offer. */
  alliedNumber: 'KIND' | 'PLACE';
  /** The comment on allied business outlasts its being switched off. */
  keepsAlliedComment: boolean;
  /** What an emptied amount of allied business becomes */
  emptiedAlliedAmount: '0' | '';
  /** While the date of delivery is still to be chosen, the next follow-up can only be today. */
  needsDeliveryBeforeFollowup: boolean;
  /** The next follow-up goes out on the clock of the business, or as it was picked. */
  followupClock: 'BUSINESS' | 'DEVICE';
};

export type WizardKind = 'NEWER' | 'OLDER';

export const manners: Record<WizardKind, WizardManner> = {
  NEWER: {
    followsWayIn: true,
    lacks: [],
    offersPreferredInEdit: false,
    startsWithLinesWhen: false,
    sendsBlankLines: false,
    alliedNumber: 'KIND',
    keepsAlliedComment: false,
    emptiedAlliedAmount: '0',
    needsDeliveryBeforeFollowup: false,
    followupClock: 'BUSINESS',
  },
  OLDER: {
    followsWayIn: false,
    lacks: ['STOCK_DETAILS', 'PAYER_NAME', 'PAYER_CONTACT_NUMBER', 'TENTATIVE_DATE_ON_BOOKING_DETAILS'],
    offersPreferredInEdit: true,
    startsWithLinesWhen: true,
    sendsBlankLines: true,
    alliedNumber: 'PLACE',
    keepsAlliedComment: true,
    emptiedAlliedAmount: '',
    needsDeliveryBeforeFollowup: true,
    followupClock: 'DEVICE',
  },
};
