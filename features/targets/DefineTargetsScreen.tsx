import { isOn } from '@/core/settings/remoteSettings';
import { DefineTargetsRootLayout } from './defineTargets/DefineTargetsRootLayout';
import { DefineTargets } from './monthlyTargets/DefineTargets';

/** The page for setting targets, in the version that is switched on for the user: all in one form, or step by step. */
export const DefineTargetsScreen = () =>
  isOn('DEFINE_TARGETS_V2') ? <DefineTargetsRootLayout /> : <DefineTargets />;
