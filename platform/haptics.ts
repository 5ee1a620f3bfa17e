import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** Vibrates lightly, if the device can. */
export const lightImpact = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
