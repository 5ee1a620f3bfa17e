import Svg, { Path } from 'react-native-svg';
import { lightColors } from '@/widgets/theme/theme';

/** The maker's logo with its name. */
export const KarvonLogo = () => (
  <Svg aria-label="Karvon" height={30} role="img" viewBox="0 0 157 30" width={157}>
    <Path d="M4 3h11c8 0 13 5 13 12S23 27 15 27H4l4-5h7c5 0 8-3 8-7s-3-7-8-7H4z" fill={lightColors.primary} />
    <Path d="M3 13h14l-4 5H0z" fill={lightColors.primaryRed} />
    <Path
      d="M42 7v16M54 7L43 15l11 8M59 23l7-16 7 16M62 18h8M79 23V7h7a4.500 4.500 0 0 1 0 9h-7M86 16l5 7M95 7l7 16 7-16M120 7a8 8 0 1 0 .01 0M134 23V7l13 16V7"
      fill="none"
      stroke={lightColors.primary}
      strokeLinejoin="round"
      strokeWidth={2.6}
    />
  </Svg>
);
