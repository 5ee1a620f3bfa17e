import { type PrebookingField } from '@/core/settings/switchKeys';

/**
 * The differences between the market's two wizards. The steps receive only the values that they need, and never check
 * to which wizard they belong.
 */
export type WizardManner = {
  /**
   * Whether the URL can open the wizard for a booking or for a car from the stock, and with fewer steps. Drafts can
   * always be opened.
   */
  followsWayIn: boolean;
  /**
   * Fields that the wizard doesn't have, whatever the market's switches say. Without stock details, no steps are left
   * to the booking.
   */
  lacks: PrebookingField[];
  /**
   * Whether the models that the customer currently prefers are also offered when a stored sale is edited, after its own
   * model
   */
  offersPreferredInEdit: boolean;
  /** The value that the switch `ADDRESS_LINE_BELOW_ADDRESS_LEVEL` has if the address lines are shown first */
  startsWithLinesWhen: boolean;
  /** Whether an address line that was never filled in is sent as an empty text */
  sendsBlankLines: boolean;
  /**
   * Whether the numbers in a record's field names for allied business (products sold with the vehicle) follow the kind
   * of product, or its place among the products on offer
   */
  alliedNumber: 'KIND' | 'PLACE';
  /** Whether a product that is sold with the vehicle keeps its comment when it is switched off */
  keepsAlliedComment: boolean;
  /** The amount of a product that is sold with the vehicle, after the user has cleared this amount */
  emptiedAlliedAmount: '0' | '';
  /** Whether the next follow-up can only be today until a delivery date is chosen */
  needsDeliveryBeforeFollowup: boolean;
  /** Whether the time of the next follow-up is converted to the time zone of the business, or sent as it was picked */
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
