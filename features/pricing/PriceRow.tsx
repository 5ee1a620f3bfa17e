import { StyleSheet, View } from 'react-native';
import { FadeInDown } from 'react-native-reanimated';
import { usePart } from '@/core/screen/screenStore';
import { Config } from '@/core/settings/config';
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
import { isExtendedPercentage, isMarked, isPercentage, shownRowValue, shownTaxValue } from './priceTotals';

const APART_MS = 100;

/** For the moment in which a removed row is still drawn */
const noRow: TaxChargeDiscountRow = { _id: '' };

type PriceRowProps = {
  section: PriceForm['section'];
  kind: TaxChargeDiscountSection;
  edits: ReturnType<typeof priceEdits>;
  place: number;
  idPrefix: string;
};

export function PriceRow({ section, kind, edits, place, idPrefix }: PriceRowProps) {
  const row = usePart(section, state => state[kind.applied][place] ?? noRow);
  const masters = usePart(section, state => state[kind.masters]);
  const note = noteOf(row, kind);
  return (
    <AnimatedView
      // A vehicle's own rows come one after another, an added one at once.
      entering={FadeInDown.delay(row.dropdown_value ? place * APART_MS : 0)}
      testID={`${idPrefix}-row`}
    >
      <DropDownV2
        data={masters}
        label={t(kind.label)}
        onChange={choice => edits.onChoose(place, choice)}
        testID={`${idPrefix}-dropdown`}
        value={row.dropdown_value}
      />
      {hasValue(row) && <Values {...{ section, kind, edits, place, idPrefix, row }} />}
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

/** Rows of other kinds show only their name; so do those without a choice. */
const hasValue = ({ valueType }: TaxChargeDiscountRow) =>
  [Config.PERCENTAGE, Config.ABSOLUTE].some(kind => kind === String(valueType));

/** How the row stands to the taxes. */
function noteOf(row: TaxChargeDiscountRow, { type }: TaxChargeDiscountSection) {
  if (!row.dropdown_value) return undefined;
  if (type === 'TAX') {
    return isExtendedPercentage(row) ? 'shareQuatation.actions.extendedToChargesAndDiscounts' : undefined;
  }
  return isMarked(row) ? 'shareQuatation.actions.consideredTax' : 'shareQuatation.actions.inclusiveTax';
}

/** A rate with what it comes to, or an amount. */
function Values({
  section,
  kind,
  edits,
  place,
  idPrefix,
  row,
}: PriceRowProps & { row: TaxChargeDiscountRow }) {
  const shownValue = usePart(section, state =>
    kind.type === 'TAX' ? shownTaxValue(row, state) : shownRowValue(row, state.basePrice),
  );
  const rateLabel = t('preBooking.pricing.headings.rate');
  const isRate = isPercentage(row);
  return (
    <View style={styles.values}>
      <Input
        containerStyle={[styles.value]}
        disabled={!row.valueModifiable}
        keyboardType={isRate ? 'decimal-pad' : 'number-pad'}
        label={isRate ? `${rateLabel} %` : rateLabel}
        onChangeText={text => edits.onType(place, text)}
        testID={`${idPrefix}-rate-input`}
        value={isRate || row.valueModifiable ? String(row.actual_value ?? '') : shownValue}
      />
      {isRate && (
        <Input
          containerStyle={[styles.value]}
          disabled
          label={t('preBooking.pricing.headings.value')}
          testID={`${idPrefix}-value-input`}
          value={shownValue}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  values: { flexDirection: 'row', gap: space.md },
  value: { flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  note: { flex: 1 },
});
