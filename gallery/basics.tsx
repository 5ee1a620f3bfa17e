import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { toast } from '@/core/screen/toast';
import { setLoading } from '@/core/store/app';
import { useAppDispatch } from '@/core/store/store';
import { Button } from '@/widgets/buttons/Button';
import { CircularButton } from '@/widgets/buttons/CircularButton';
import { CircularFloatingButton } from '@/widgets/buttons/CircularFloatingButton';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { CardList } from '@/widgets/cards/CardList';
import { AdaptiveGrid } from '@/widgets/layout/AdaptiveGrid';
import { _entering, _exiting, LayoutAnimatedView } from '@/widgets/layout/LayoutAnimatedView';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { FlatListBottomLoader } from '@/widgets/list/FlatListBottomLoader';
import { LoadingWrapper } from '@/widgets/states/LoadingWrapper';
import { Divider } from '@/widgets/theme/Divider';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { SvgIcon, type SvgIconName, SvgIconRegistry } from '@/widgets/theme/SvgIcon';
import { Text, TextVariant } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

const variants = [
  'primary',
  'primaryRed',
  'grey',
  'white',
  'white-blue-border',
  'primaryRed-disabled',
  'primary-disabled',
  'white-disabled',
] as const;

const isOf =
  <Key extends string>(table: Record<Key, unknown>) =>
  (name: string): name is Key =>
    name in table;

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={globalStyles.smallGap}>
      <Text variant="h3" weight="headline">
        {title}
      </Text>
      <Divider color={lightColors.grey7} />
      {children}
    </View>
  );
}

export default function Basics() {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(true);
  return (
    <ScrollViewWrapper contentContainerStyle={[globalStyles.padding(), globalStyles.largeGap]}>
      <Section title="Text">
        {Object.keys(TextVariant)
          .filter(isOf(TextVariant))
          .map(variant => (
            <View key={variant} style={[globalStyles.flexRowAlignCenter, globalStyles.smallGap]}>
              <Text variant={variant}>{variant} Regular</Text>
              <Text variant={variant} weight="bold">
                Bold
              </Text>
              <Text variant={variant} weight="headline">
                Headline
              </Text>
            </View>
          ))}
      </Section>

      <Section title="Icons">
        <View style={[globalStyles.flexRow, globalStyles.flexWrap, globalStyles.mediumGap]}>
          {Object.keys(SvgIconRegistry)
            .filter(isOf(SvgIconRegistry))
            .map((name: SvgIconName) => (
              <View key={name} style={[globalStyles.alignCenter, globalStyles.width(88)]}>
                <View style={name === 'EditWhite' && { backgroundColor: lightColors.primaryRed }}>
                  <SvgIcon icon={name} width={30} height={30} />
                </View>
                <Text variant="h7">{name}</Text>
              </View>
            ))}
        </View>
        <View style={[globalStyles.flexRow, globalStyles.mediumGap]}>
          <ExpoIcons iconType="AntDesign" iconName="caretdown" />
          <ExpoIcons iconType="AntDesign" iconName="arrowright" />
          <ExpoIcons iconType="FeatherIcons" iconName="upload" />
          <ExpoIcons iconType="FontAwesome" iconName="calendar" />
          <ExpoIcons iconType="FontAwesome5" iconName="car-alt" />
          <ExpoIcons iconType="FontAwesome6" iconName="address-card" />
          <ExpoIcons iconType="Ionicons" iconName="notifications-outline" />
          <ExpoIcons iconType="MaterialCommunityIcons" iconName="view-dashboard" />
          <ExpoIcons
            iconType="MaterialIcons"
            iconName="book-online"
            accessibilityLabel="Press"
            onPress={() => toast.info('Pressed')}
          />
        </View>
      </Section>

      <Section title="Buttons">
        <AdaptiveGrid gap={10} columns={2}>
          {variants.map(variant => (
            <Button key={variant} buttonColorVariant={variant}>
              {variant}
            </Button>
          ))}
          <Button buttonRounded="sm" isLoading>
            Loading
          </Button>
          <Button
            buttonRounded="lg"
            scaledPressable
            onPress={() => toast.success('Saved')}
            rightIcon={<SvgIcon icon="RightArrow" color={lightColors.white} />}
          >
            Scaled, with icon
          </Button>
        </AdaptiveGrid>
        <View style={[globalStyles.flexRow, globalStyles.smallGap]}>
          <Button fill buttonColorVariant="white" buttonRounded="sm">
            Cancel
          </Button>
          <Button fill buttonColorVariant="primaryRed" buttonRounded="sm">
            A long label takes as many lines as it needs
          </Button>
        </View>
        <View style={[globalStyles.flexRowAlignCenter, globalStyles.smallGap]}>
          <CircularButton buttonColor={lightColors.primary} containerStyle={{ width: 48 }}>
            <SvgIcon icon="AddIcon" color={lightColors.white} />
          </CircularButton>
          <CircularButton buttonColor={lightColors.primaryRed} containerStyle={{ width: 48 }} disabled>
            <SvgIcon icon="DeleteIcon" color={lightColors.white} />
          </CircularButton>
          <CircularFloatingButton accessibilityLabel="Add">
            <SvgIcon icon="AddIcon" color={lightColors.white} />
          </CircularFloatingButton>
        </View>
      </Section>

      <Section title="Toasts and waiting">
        <AdaptiveGrid gap={10} columns={2}>
          <Button onPress={() => toast.success('The enquiry was created.')}>Success</Button>
          <Button onPress={() => toast.error('Something went wrong. Please try again.')}>Error</Button>
          <Button onPress={() => toast.warning('You have overdue follow-ups.')}>Warning</Button>
          <Button
            onPress={() =>
              toast.info('Notification deleted', {
                description: 'It was the last one of today.',
                action: { label: 'Undo', onPress: () => toast.success('It is back') },
              })
            }
          >
            With an action
          </Button>
          <Button
            onPress={() => {
              toast.loading('Loading…', { id: 'gallery' });
              setTimeout(() => toast.dismiss('gallery'), 2000);
            }}
          >
            Loading
          </Button>
          <Button
            onPress={() => {
              dispatch(setLoading(true));
              setTimeout(() => dispatch(setLoading(false)), 2000);
            }}
          >
            Busy app
          </Button>
        </AdaptiveGrid>
        <View style={globalStyles.height(120)}>
          <LoadingWrapper loading>
            <Text>An area that loads</Text>
          </LoadingWrapper>
        </View>
        <FlatListBottomLoader isBottomLoading />
      </Section>

      <Section title="Cards and grid">
        <CardContainer onCardClick={() => toast.info('Card')}>
          <Text>CardContainer</Text>
        </CardContainer>
        <CardList useView>
          <Text>CardList</Text>
        </CardList>
        <Button onPress={() => setOpen(!isOpen)}>Show or hide a cell</Button>
        <AdaptiveGrid>
          <Cell text="A" />
          {isOpen && (
            <LayoutAnimatedView entering={_entering} exiting={_exiting}>
              <Cell text="B, which comes and goes" />
            </LayoutAnimatedView>
          )}
          <>
            <Cell text="C" />
            <View style={globalStyles.widthFull}>
              <Cell text="D takes the full width" />
            </View>
          </>
          <Cell text="E" />
        </AdaptiveGrid>
      </Section>
    </ScrollViewWrapper>
  );
}

const Cell = ({ text }: { text: string }) => (
  <View style={[globalStyles.padding(10), { backgroundColor: lightColors.lightBlue }]}>
    <Text>{text}</Text>
  </View>
);
