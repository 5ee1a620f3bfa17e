import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { ChatBot } from '@/widgets/buttons/ChatBot';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { DropDown } from '@/widgets/dropdowns/DropDown';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useOwnAvailability } from './useOwnAvailability';

export function MyAccount() {
  const user = useAppSelector(({ auth }) => auth.userDetails);
  const { resource, wanted, change } = useOwnAvailability();
  const availability = usePart(resource, ({ data }) => data);
  const isLocked = availability?.isLocked ?? false;
  return (
    <View style={styles.page}>
      <ScrollViewWrapper bounces={false} contentContainerStyle={styles.content}>
        <View>
          <Text variant="h1" weight="bold">
            {user.fullName}
          </Text>
          <Text color={lightColors.typographyLightGrey}>{user.designation}</Text>
        </View>
        <CardContainer containerStyle={styles.status} useView>
          <ResourceErrorNotice of={resource} />
          <DropDown
            data={availability?.statuses}
            disabled={!availability || isLocked}
            label={t('myAccount.placeholders.status')}
            onChange={chosen => void change(chosen)}
            testID="availability-drop-down"
            value={wanted ?? availability?.status ?? null}
          />
          {isLocked && (
            <View style={styles.notice} testID="availability-locked">
              <Text variant="h5">{t('myAccount.headings.availableStatus')}</Text>
              <Text variant="h5">{t('myAccount.headings.contactManger')}</Text>
            </View>
          )}
        </CardContainer>
        <CardContainer containerStyle={styles.card} useView>
          <Text role="heading" weight="bold">
            {t('myAccount.headings.personalDetails')}
          </Text>
          <TitleList name={t('myAccount.placeholders.name')} nameValue={user.fullName} />
          <TitleList name={t('myAccount.placeholders.email')} nameValue={user.businessEmail || user.email} />
          <TitleList name={t('myAccount.placeholders.Mobile')} nameValue={user.mobileNumber} />
          <TitleList name={t('myAccount.placeholders.dealerCode')} nameValue={user.dealerCode} />
          <TitleList name={t('myAccount.placeholders.dealerName')} nameValue={user.dealerName} />
          {isOn('REPORTING_MANAGER_ON_MY_ACCOUNT') && (
            <TitleList name={t('myAccount.placeholders.reportinManager')} nameValue={user.managerCode} />
          )}
          <TitleList name={t('myAccount.placeholders.designation')} nameValue={user.designation} />
        </CardContainer>
      </ScrollViewWrapper>
      <ChatBot bottom={30} right={20} />
    </View>
  );
}

const TitleList = ({ name, nameValue }: { name: string; nameValue: string }) => (
  <View style={styles.row}>
    <Text color={lightColors.primary} variant="h5">
      {name}
    </Text>
    <Text>{nameValue || '-'}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: lightColors.background7 },
  content: { width: '100%', maxWidth: 600, alignSelf: 'center', gap: 16, padding: 20, paddingBottom: 100 },
  notice: {
    gap: 4,
    marginBottom: 16,
    padding: 12,
    borderRadius: 10,
    backgroundColor: lightColors.lightOrange2,
  },
  status: { padding: 16, paddingBottom: 0 },
  card: { gap: 12, padding: 16 },
  row: { gap: 2 },
});
