import { type ReactNode } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { RestrictedScreen } from './RestrictedScreen';

type ModuleRestrictWrapperProps = { featureName: SwitchKey; children: ReactNode };

/** Shows a feature's screen if the feature is switched on, otherwise a notice. No code of a disabled feature runs. */
export const ModuleRestrictWrapper = ({ featureName, children }: ModuleRestrictWrapperProps) =>
  isOn(featureName) ? children : <RestrictedScreen />;
