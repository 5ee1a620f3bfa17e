import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A light tick under the finger; devices that can't give it stay still. */
export const lightImpact = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
