import { type ReactNode } from 'react';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { RestrictedScreen } from './RestrictedScreen';

type ModuleRestrictWrapperProps = { featureName: SwitchKey; children: ReactNode };

/** A feature's screen while its remote switch is on, else a notice, and nothing of the feature runs. */
export const ModuleRestrictWrapper = ({ featureName, children }: ModuleRestrictWrapperProps) =>
  isOn(featureName) ? children : <RestrictedScreen />;
