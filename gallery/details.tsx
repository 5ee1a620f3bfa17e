import { useState } from 'react';
import { View } from 'react-native';
import { Config } from '@/core/settings/config';
import { Button } from '@/widgets/buttons/Button';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { AccordianBox } from '@/widgets/cards/AccordianBox';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DetailBox } from '@/widgets/cards/DetailBox';
import { StatusChip } from '@/widgets/cards/StatusChip';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { Stepper } from '@/widgets/layout/Stepper';
import { TopHeaderV2 } from '@/widgets/layout/TopHeaderV2';
import { CircularProgress } from '@/widgets/states/CircularProgress';
import { EmptyList } from '@/widgets/states/EmptyList';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { IconLabelValue } from '@/widgets/values/IconLabelValue';
import { IconText } from '@/widgets/values/IconText';
import { LabelValuePairHorizontal } from '@/widgets/values/LabelValuePairHorizontal';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';

const statuses = {
  Hot: Config.HOT_ID,
  Cold: Config.COLD_ID,
  Warm: Config.WARM_ID,
  Duplicate: 'duplicate',
  'Not yet decided': Config.NOT_YET_DECIDED_ID,
  Prebooked: Config.PREBOOKED_ID,
  Lost: Config.LOST_ID,
  Delivered: Config.DELIVERED,
  'Request to lost': Config.REQ_LOST_ID,
};

const stepNames = ['Customer Details', 'Address', 'Vehicle', 'Pricing', 'Payment', 'Follow-up', 'Finalize'];

function Wizard() {
  const [currentStep, setCurrentStep] = useState(1);
  const steps = stepNames.map((header, place) => ({
    header,
    isActive: place === currentStep,
    isCompleted: place < currentStep,
  }));
  return (
    <View>
      <Stepper currentStep={currentStep} steps={steps} />
      <Button onPress={() => setCurrentStep((currentStep + 1) % steps.length)}>Next step</Button>
    </View>
  );
}

export default function Details() {
  return (
    <View style={globalStyles.container}>
      <ScrollViewWrapper contentContainerStyle={[globalStyles.padding(), globalStyles.largeGap]}>
        <TopHeaderV2 showDivider showGreetings showNotificationButton />
        <TopHeaderV2
          rightAction={
            <Text color={lightColors.primary} onPress={() => {}} weight="bold">
              Save
            </Text>
          }
          routeName="emi-calculator"
          showBackButton
          showDivider
          showPageTitle
        />
        <Wizard />
        <View style={[globalStyles.flexRow, globalStyles.flexWrap, globalStyles.smallGap]}>
          {Object.entries(statuses).map(([status, id]) => (
            <StatusChip key={status} status={status} statusId={id} />
          ))}
        </View>
        <CardContainer useView>
          <LabelValuePairHorizontal
            label="Model"
            value="Aventa 1.5 Premium AT with a long name"
            value2="Pearl White"
          />
          <LabelValuePairHorizontal label="Quantity" value={0} />
          <LabelValuePairHorizontal label="Never shown" showOnlyIfValueIsAvailable />
          <LabelValuePairHorizontal label="Delivery" showDottedLine={false} value="12/03/2025" />
        </CardContainer>
        <LabelValuePairVertical label="Sales executive" value="Rina Wijaya" />
        <IconLabelValue icon="user-check" label="Assigned" value="Rina Wijaya" />
        <IconLabelValue icon="briefcase" label="Outlet" />
        <IconText icon="phone" text="+62 812 3456 7890" />
        <AccordianBox isExpanded isLastAssignee subTitle="Karvon Jakarta" title="Rina Wijaya">
          <Text style={globalStyles.verticalSpacing}>The content</Text>
        </AccordianBox>
        <DetailBox
          rows={[
            { label: 'Model', value: 'Aventa', isJoined: true },
            { label: 'Variant', value: '1.5 Premium AT' },
            { label: 'Color' },
            { label: 'Never shown', isOptional: true },
          ]}
          title="DetailBox"
        />
        <AccordianBox isNextAssignee subTitle="Karvon Jakarta" title="Budi Santoso" />
        <View style={[globalStyles.flexRow, globalStyles.flexWrap, globalStyles.smallGap]}>
          <CircularProgress label="Enquiries" />
          <CircularProgress color={lightColors.darkBlue} percentage={100} radius={50} strokeWidth={12} />
        </View>
        <EmptyList />
      </ScrollViewWrapper>
      <ChatBot />
    </View>
  );
}
