import { isPrebookingFieldRequired } from '@/core/settings/remoteSettings';
import { useCreatePrebooking } from '@/features/prebookings/wizard/CreatePrebookingContext';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { ImagesField } from '@/widgets/form/ImagesField';
import { TextField } from '@/widgets/form/TextField';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { Text } from '@/widgets/theme/Text';
import { type AddressKind, type DocumentKind, shownDocuments } from './documents';

/** The fields for the documents that the customer shows with an address. */
export function DocumentFields({ of }: { of: AddressKind }) {
  const { entry } = useCreatePrebooking();
  const kinds = shownDocuments(entry.fields);
  return (
    <>
      {kinds.includes(1) && (
        <Text accessibilityRole="header" weight="bold">
          {t('preBooking.address.headings.documentDetails')}
        </Text>
      )}
      {kinds.map(kind => (
        <Document key={kind} kind={kind} of={of} />
      ))}
    </>
  );
}

function Document({ of, kind }: { of: AddressKind; kind: DocumentKind }) {
  const { entry, addressInformation, onAddressInformationChange } = useCreatePrebooking();
  const address = { section: addressInformation, onChange: onAddressInformationChange };
  const idPrefix = `prebooking-address-information-${of}-id-type-${kind}`;
  return (
    <AdaptiveGrid>
      <ChoiceField
        {...address}
        name={`${of}IdType${kind}Value`}
        options={`idType${kind}List`}
        label={`${t('preBooking.address.placeholders.selectIDType')}${kind}`}
        mandatory={isPrebookingFieldRequired(`DOCUMENT_TYPE_${kind}`)}
        testID={`${idPrefix}-dropdown`}
      />
      <TextField
        {...address}
        name={`${of}IdType${kind}Number`}
        label={t('preBooking.address.placeholders.enterIDNumber')}
        mandatory={isPrebookingFieldRequired(`DOCUMENT_TYPE_${kind}_NUMBER`)}
        testID={`${idPrefix}-number-input`}
      />
      {entry.fields.isShown('DOCUMENT_PICKUP') && (
        <ImagesField {...address} name={`${of}IdType${kind}Document`} />
      )}
    </AdaptiveGrid>
  );
}
