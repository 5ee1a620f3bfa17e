import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { type PrebookingScreen } from '@/features/prebookings/list/prebookingSource';
import { t } from '@/i18n/i18n';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { DetailBox } from '@/widgets/cards/DetailBox';
import { sideBySide } from '@/widgets/layout/sideBySide';
import { OptionMenu } from '@/widgets/options/OptionMenu';
import { RecordPage } from '@/widgets/resource/RecordPage';
import { ErrorBoundaries } from '@/widgets/states/ErrorBoundary';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { BasicInformation } from './BasicInformation';
import { createPrebookingDetails, type PrebookingDetailsScreen } from './createPrebookingDetails';
import { optionEntries } from './options/saleOptionEntries';
import { configureVisibilityForOptionDialogData } from './options/saleOptionRules';
import { hasSaleSteps, PostPrebookingOptions } from './PostPrebookingOptions';
import { PrebookingDialogs } from './PrebookingDialogs';
import { AddressDetails } from './sections/AddressDetails';
import { CustomerDetails } from './sections/CustomerDetails';
import {
  alliedBusinessSection,
  bookingPaymentSection,
  type DetailSection,
  exchangeSection,
  paymentSection,
  reservationSection,
  vehicleSection,
} from './sections/detailSections';
import { DocumentDetails } from './sections/DocumentDetails';

export const BookingDetails = () => <PrebookingDetails screenType="BOOKING" />;

/** The details of one sale, from the pre-booking to the delivery, with all its actions. */
export function PrebookingDetails({ screenType = 'PREBOOKING' }: { screenType?: PrebookingScreen }) {
  const { id } = useLocalSearchParams<{ id: string }>();
  const [details] = useState(() => createPrebookingDetails(id));
  const prebookingDetails = usePart(details.record, state => state.data);
  const enquiryDetails = usePart(details.enquiry, state => state.data);
  const shown = prebookingDetails && { prebookingDetails, enquiryDetails, screenType, details };

  return (
    <View style={styles.screen}>
      <RecordPage of={details.record} testID="prebooking-details">
        {() => shown && <Sections {...shown} />}
      </RecordPage>
      {shown && (
        <>
          <SaleMenu {...shown} />
          <PrebookingDialogs {...shown} />
        </>
      )}
    </View>
  );
}

type ShownProps = Omit<Parameters<typeof BasicInformation>[0], `on${string}`> & {
  details: PrebookingDetailsScreen;
};

/** On a tablet, the basic information and the next steps are beside the other sections. */
function Sections({ details, ...records }: ShownProps) {
  const { prebookingDetails, enquiryDetails, screenType } = records;
  // If the market's forms don't ask for the customer type, only the enquiry contains it.
  const hasType = !!prebookingDetails.customer_type_id || !!prebookingDetails.customer_type;
  const { customer_type_id, customer_type } = (!hasType && enquiryDetails?.data) || prebookingDetails;
  const sale = { ...prebookingDetails, customer_type_id, customer_type };
  // If the market uses bookings, the payments are agreed on only with the booking, so the page of a pre-booking doesn't
  // show them.
  const hasPayments = screenType === 'BOOKING' || !isOn('CREATE_BOOKING');
  return (
    <View style={[sideBySide.row, styles.columns]}>
      <View style={sideBySide.panel}>
        <ErrorBoundaries of={prebookingDetails}>
          <BasicInformation
            {...records}
            onCancelBookingClick={() => details.open('CANCEL')}
            onConfirmBookingClick={() => details.open('CONFIRM')}
          />
          {isOn('CREATE_BOOKING') && hasSaleSteps(prebookingDetails) && (
            <PostPrebookingOptions
              onCancelClick={details.handleOnCancelClick}
              prebookingDetails={prebookingDetails}
              resource={details.record}
              screenType={screenType}
            />
          )}
        </ErrorBoundaries>
      </View>
      <View style={sideBySide.panel}>
        <ErrorBoundaries of={prebookingDetails}>
          {isOn('PREBOOKING_DETAILS_CUSTOMER_DETAILS_SECTION') && (
            <CustomerDetails prebookingDetails={sale} />
          )}
          {isOn('PREBOOKING_DETAILS_ADDRESS_DETAILS_SECTION') && (
            <AddressDetails prebookingDetails={prebookingDetails} />
          )}
          <Section {...vehicleSection} record={sale} />
          <Section {...exchangeSection} record={prebookingDetails} />
          <Section {...reservationSection} record={prebookingDetails} />
          <Section {...alliedBusinessSection} record={prebookingDetails} />
          {hasPayments && <Section {...paymentSection} record={prebookingDetails} />}
          {hasPayments && <Section {...bookingPaymentSection} record={prebookingDetails} />}
          {isOn('PREBOOKING_DETAILS_DOCUMENT_DETAILS_SECTION') && (
            <DocumentDetails prebookingDetails={prebookingDetails} />
          )}
        </ErrorBoundaries>
      </View>
    </View>
  );
}

const Section = ({ record, ...section }: DetailSection & { record: PrebookingRecord }) =>
  isOn(section.switch) && (
    <DetailBox
      rows={section.rows(record).filter(row => row !== false)}
      testID={section.switch}
      title={t(section.title)}
    />
  );

function SaleMenu({ details, screenType, ...records }: ShownProps) {
  const { status = '' } = records.prebookingDetails;
  if (getValueFromGrowthBook('CTA_HIDE_PREBOOKING_STATUS_LIST').includes(status)) return null;
  return (
    <OptionMenu
      entries={configureVisibilityForOptionDialogData({
        optionDialogData: optionEntries(screenType),
        ...records,
      })}
      onChoose={details.onOptionDialogMenuClick}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: lightColors.background7 },
  columns: { columnGap: space.md },
});
