import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '@/core/screen/toast';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { useTexts } from '@/i18n/useTexts';
import { fetchUserAppAccesses, updateUserApps, type UserApp } from '@/services/masters/userApps';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { AppSelectorButton } from './AppSelectorButton';
import { webClass } from './webClass';

function urlOf(app: string): string {
  const { dmsWebiste, commonMasterWebsite, zepPortalWebsite } = getValueFromGrowthBook('BASE_URL');
  const urls = new Map([
    ['DMS', dmsWebiste],
    ['Common Masters', commonMasterWebsite],
    ['ZEP', zepPortalWebsite],
  ]);
  return urls.get(app) ?? '#';
}

async function fetchUserApps(): Promise<UserApp[] | undefined> {
  const answer = await fetchUserAppAccesses();
  if (!answer.error) return answer.data ?? [];
  toast.error(answer.message ?? t('common.errors.somethingWrong'));
  return undefined;
}

/** The column at the side of the web build, with links to the other apps that the user may open. */
export function AppSelector() {
  useTexts();
  const [apps, setApps] = useState<UserApp[]>([]);
  const [isExpanded, setIsExpanded] = useState(false);
  const [activeApp, setActiveApp] = useState('');

  const showApps = () => fetchUserApps().then(answered => answered && setApps(answered));
  useEffect(() => void showApps(), []);

  async function setDefaultApp(defaultApp: string) {
    await updateUserApps({ defaultApp });
    await showApps();
  }

  return (
    <View style={[styles.column, !isExpanded && webClass('commonAppSelector--collapse')]}>
      <Pressable
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={[styles.header, isExpanded && webClass('commonAppSelector__AppButton--collapse')]}
        testID="app-selector-button"
      >
        <Text weight="bold">{t('leftMenubarTitles.App')}</Text>
        <ExpoIcons
          iconName={isExpanded ? 'chevron-left' : 'chevron-right'}
          iconType="FeatherIcons"
          iconSize={16}
        />
      </Pressable>
      {isExpanded && (
        <>
          <Text color={lightColors.typographyLightGrey} variant="h6">
            {t('leftMenubarTitles.App')}
          </Text>
          {apps
            .filter(({ app }) => app !== 'CMS')
            .map(({ app, default: isDefault }) => (
              <AppSelectorButton
                key={app}
                isActive={app === activeApp}
                isDefault={Boolean(isDefault)}
                onFollow={() => setActiveApp(app)}
                onMakeDefault={() => void setDefaultApp(app)}
                target={urlOf(app)}
                title={app}
              />
            ))}
          <Text variant="h6">4.20 (1)</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    gap: 10,
    padding: 12,
    borderRightWidth: 1,
    borderRightColor: lightColors.lightGrey,
    backgroundColor: lightColors.background,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 32 },
});
