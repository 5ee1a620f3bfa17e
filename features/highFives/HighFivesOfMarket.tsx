import { isOn } from '@/core/settings/remoteSettings';
import { HighFives } from './HighFives';
import { HighFives as HighFivesV2 } from './HighFivesV2';

export const HighFivesOfMarket = () => (isOn('HIGH_FIVES_V2') ? <HighFivesV2 /> : <HighFives />);
