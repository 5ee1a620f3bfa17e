import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeInDown } from 'react-native-reanimated';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
import { countryPriceFormatter } from '@/core/values/numbers';
import { t } from '@/i18n/i18n';
import { IconLink } from '@/widgets/buttons/IconLink';
import { DropDownV2 } from '@/widgets/dropdowns/DropDownV2';
import { Input } from '@/widgets/inputs/Input';
import { AnimatedView } from '@/widgets/layout/LayoutAnimatedView';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { type TaxChargeDiscountRow } from './priceRows';
import { type priceEdits, type PriceForm, type TaxChargeDiscountSection } from './priceSections';
import {
  isExtendedPercentage,
  isTaxMarked,
  isPercentage,
  type PriceParts,
  shownRowValue,
  shownTaxValue,
} from './priceTotals';

const APART_MS = 100;

/** An empty row, used for the moment in which a removed row is still rendered */
const noRow: TaxChargeDiscountRow = { _id: '' };

type PriceRowProps = {
  section: PriceForm['section'];
  kind: TaxChargeDiscountSection;
  edits: ReturnType<typeof priceEdits>;
  place: number;
  idPrefix: string;
};

/** Returns what `part` selects from the row, and re-renders only when that changes. */
const useRow = <Part,>(
  { section, kind, place }: PriceRowProps,
  part: (row: TaxChargeDiscountRow, price: PriceParts) => Part,
) => usePart(section, state => part(state[kind.applied][place] ?? noRow, state));

/** A tax, charge or discount. Typing re-renders only the fields whose content changes, not the whole row. */
export function PriceRow(props: PriceRowProps) {
  const { section, kind, edits, place, idPrefix } = props;
  const isShown = useRow(props, hasValue);
  const note = useRow(props, row => noteOf(row, kind));
  // Fade in the predefined rows one after another. A row that the user adds is still empty, and fades in without a
  // delay.
  const [entering] = useState(() => {
    const isChosen = !!section.getState()[kind.applied][place]?.dropdown_value;
    return FadeInDown.delay(isChosen ? place * APART_MS : 0);
  });
  return (
    <AnimatedView entering={entering} testID={`${idPrefix}-row`}>
      <Master {...props} />
      {isShown && (
        <View style={styles.values}>
          <Rate {...props} />
          <Value {...props} />
        </View>
      )}
      <View style={styles.foot}>
        <Text color={lightColors.typographyLightGrey} style={styles.note} variant="h6">
          {note && t(note)}
        </Text>
        <IconLink
          color={lightColors.primaryRed}
          icon="delete"
          label={t('shareQuatation.actions.remove')}
          onPress={() => edits.onRemoveRow(place)}
          testID={`${idPrefix}-remove-button`}
        />
      </View>
    </AnimatedView>
  );
}

/**
 * Tells whether a tax, charge or discount has a rate or an amount. If not, for example because nothing is chosen yet,
 * the row contains only the drop-down.
 */
const hasValue = ({ valueType }: TaxChargeDiscountRow) =>
  [Config.PERCENTAGE, Config.ABSOLUTE].some(kind => kind === String(valueType));

/**
 * Returns the key of the note that tells whether a tax is also levied on charges and discounts, or whether a charge or
 * discount is taxed.
 */
function noteOf(row: TaxChargeDiscountRow, { type }: TaxChargeDiscountSection) {
  if (!row.dropdown_value) return undefined;
  if (type === 'TAX') {
    return isExtendedPercentage(row) ? 'shareQuatation.actions.extendedToChargesAndDiscounts' : undefined;
  }
  return isTaxMarked(row) ? 'shareQuatation.actions.consideredTax' : 'shareQuatation.actions.inclusiveTax';
}

function Master(props: PriceRowProps) {
  const { section, kind, edits, place, idPrefix } = props;
  return (
    <DropDownV2
      data={usePart(section, state => state[kind.masters])}
      label={t(kind.label)}
      onChange={choice => edits.onChoose(place, choice)}
      testID={`${idPrefix}-dropdown`}
      value={useRow(props, row => row.dropdown_value)}
    />
  );
}

/** The field for the rate or the amount. */
function Rate(props: PriceRowProps) {
  const { edits, place, idPrefix } = props;
  const isRate = useRow(props, isPercentage);
  const label = t('preBooking.pricing.headings.rate');
  return (
    <Input
      containerStyle={styles.value}
      disabled={!useRow(props, row => row.valueModifiable)}
      keyboardType={isRate ? 'decimal-pad' : 'number-pad'}
      label={isRate ? `${label} %` : label}
      onChangeText={text => edits.onType(place, text)}
      selectTextOnFocus
      testID={`${idPrefix}-rate-input`}
      value={useRow(props, (row, { basePrice }) => {
        if (isPercentage(row)) return String(row.actual_value ?? '');
        return row.valueModifiable
          ? countryPriceFormatter(row.actual_value, true)
          : shownRowValue(row, basePrice);
      })}
    />
  );
}

/** Shows the amount that results from a rate. */
function Value(props: PriceRowProps) {
  const value = useRow(props, (row, price) => {
    if (!isPercentage(row)) return undefined;
    return props.kind.type === 'TAX' ? shownTaxValue(row, price) : shownRowValue(row, price.basePrice);
  });
  return (
    value !== undefined && (
      <Input
        containerStyle={styles.value}
        disabled
        label={t('preBooking.pricing.headings.value')}
        testID={`${props.idPrefix}-value-input`}
        value={value}
      />
    )
  );
}

const styles = StyleSheet.create({
  values: { flexDirection: 'row', gap: space.md },
  value: { flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  note: { flex: 1 },
});
