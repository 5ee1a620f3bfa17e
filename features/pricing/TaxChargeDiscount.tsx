import { StyleSheet, View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { useViewChange } from '@/widgets/buttons/DoubleTapGuard';
import { IconLink } from '@/widgets/buttons/IconLink';
import { FieldAnchor } from '@/widgets/form/FieldAnchor';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Divider } from '@/widgets/theme/Divider';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { PriceRow } from './PriceRow';
import { rowKeys } from './priceRows';
import { priceEdits, type PriceForm, priceSections, type TaxChargeDiscountSection } from './priceSections';

/**
 * Edits the taxes, charges and discounts of a price. Typing re-renders only the edited row and the taxes that depend on
 * it.
 */
export const TaxChargeDiscount = (form: PriceForm) => (
  <View>
    {priceSections
      .filter(({ flag }) => isOn(flag))
      .map(kind => (
        <Rows key={kind.type} form={form} kind={kind} />
      ))}
  </View>
);

function Rows({ form, kind }: { form: PriceForm; kind: TaxChargeDiscountSection }) {
  const keys = usePart(
    form.section,
    useShallow(state => rowKeys(state[kind.applied])),
  );
  const edits = priceEdits(form, kind);
  const idPrefix = `price-${kind.type.toLowerCase()}`;
  // When a row is removed, the next one moves up and its remove button is under the finger. This ignores a quick second
  // tap.
  useViewChange(keys.length);
  return (
    <FieldAnchor name={kind.applied}>
      <View testID={idPrefix}>
        <Header idPrefix={idPrefix} onAdd={edits.onAddRow} title={t(kind.title)} />
        <AdaptiveGrid>
          {keys.map((key, place) => (
            <PriceRow
              key={key}
              edits={edits}
              idPrefix={idPrefix}
              kind={kind}
              place={place}
              section={form.section}
            />
          ))}
        </AdaptiveGrid>
      </View>
    </FieldAnchor>
  );
}

type HeaderProps = { title: string; onAdd: () => void; idPrefix: string };

const Header = ({ title, onAdd, idPrefix }: HeaderProps) => (
  <>
    <Divider />
    <View style={styles.header}>
      <Text accessibilityRole="header" weight="bold">
        {title}
      </Text>
      <IconLink
        color={lightColors.primaryRed}
        icon="plus"
        label={t('common.actions.add')}
        onPress={onAdd}
        testID={`${idPrefix}-add-button`}
      />
    </View>
  </>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
