import { type FeatureGateId, isFeatureDisabled } from '@/core/settings/featureGates';
import { isOn } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { type ExpoIconType } from '@/widgets/theme/ExpoIcons';

export type TabEntry = {
  name: 'dashboard' | 'enquiry' | 'create-enquiry' | 'prebooking' | 'menu';
  title: string;
  icon: string;
  iconType: ExpoIconType;
  gate?: FeatureGateId;
};

/** Returns the tabs for the features that are currently switched on. */
export function getTabs(): TabEntry[] {
  const createEnquiry: TabEntry = {
    name: 'create-enquiry',
    title: t('common.topheaders.createEnquiry'),
    icon: 'add-outline',
    iconType: 'Ionicons',
  };
  return [
    {
      name: 'dashboard',
      title: t('common.bottomHeaders.dashboard'),
      icon: 'view-dashboard',
      iconType: 'MaterialCommunityIcons',
    },
    {
      name: 'enquiry',
      title: t('common.topheaders.enquiries'),
      icon: 'address-card',
      iconType: 'FontAwesome6',
      gate: 'TAB-ENQUIRY',
    },
    ...(isOn('CREATE_ENQUIRY') ? [createEnquiry] : []),
    {
      name: 'prebooking',
      title: t('common.topheaders.prebookings'),
      icon: 'car-alt',
      iconType: 'FontAwesome5',
      gate: 'TAB-PREBOOKING',
    },
    { name: 'menu', title: t('common.bottomHeaders.menu'), icon: 'menu', iconType: 'MaterialCommunityIcons' },
  ];
}

export const isTabLocked = ({ gate }: TabEntry) => gate !== undefined && isFeatureDisabled(gate);
