import { type ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import { Pressable, type PressableProps } from './Pressable';
import { lightColors } from './theme';
import { touchAreaAround } from './touchArea';

type SvgIconDrawing = {
  /** SVG paths that are drawn as lines. */
  lines?: string;
  /** SVG paths that are filled with the colour. */
  shapes?: string;
  /** The icon's default colour. */
  color?: string;
  /** The width and height of the coordinate system that the paths use. */
  side?: number;
};

const phone =
  'M6.5 4h3l1.5 4-2 1.5a10 10 0 0 0 5 5l1.5-2 4 1.5v3a2 2 0 0 1-2 2A13.5 13.5 0 0 1 4.5 6a2 2 0 0 1 2-2z';
const pencil = 'M4 20l1-4.5L16 4.5l3.5 3.5-11 11zM13.5 7l3.5 3.5';

/** The icons by name. Menus use the same names. */
export const SvgIconRegistry = {
  ArticlePerson: {
    lines:
      'M5 3h14v18H5zM8 17.5c.6-2.3 2.2-3.5 4-3.5s3.4 1.2 4 3.5M12 7a2.3 2.3 0 1 0 0 4.6A2.3 2.3 0 0 0 12 7z',
  },
  CallLog: { lines: `${phone}M14 4h6.5M14 8h6.5` },
  Checkbook: { lines: 'M3 5.5h18v13H3zM6 10h6M6 14h4M13 14l2 2 3.5-4.5' },
  ContractEdit: { lines: 'M11 21H5V3h10l4 4v3M8 8.5h6M8 12.5h4M13.5 20.5l.5-2.5 5-5 2 2-5 5z' },
  DatasetLinked: {
    lines:
      'M4 4h6v6H4zM14 4h6v6h-6zM4 14h6v6H4zM16 15h-.5a2 2 0 0 0 0 4h.5M18.5 15h.5a2 2 0 0 1 0 4h-.5M16 17h2.5',
  },
  Edit: { lines: pencil },
  EventRepeat: { lines: 'M20 10V5H4v15h7M4 9h16M8 3v4M16 3v4M21 17.5a3.5 3.5 0 1 1-1.2-2.6M20.5 12.5V15H18' },
  History: { lines: 'M4 12a8 8 0 1 0 2.5-5.8L4 8M4 3.5V8h4.5M12 8v4.5l3 1.5' },
  Metabolism: {
    lines:
      'M4.5 9.5A8 8 0 0 1 18.5 7M19 3v4h-4M19.5 14.5A8 8 0 0 1 5.5 17M5 21v-4h4M12 8.5a1.7 1.7 0 1 0 0 3.4 1.7 1.7 0 0 0 0-3.4zM9 15.5c.5-1.4 1.6-2 3-2s2.5.6 3 2',
  },
  OrderRequest: { lines: 'M9 5H5v16h14V5h-4M9 3h6v4H9zM8.5 12h7M8.5 16h4' },
  RemarkHistory: { lines: 'M4 4.5h16V16H10.5L6.5 20v-4H4zM12 7v3.5l2.5 1.5' },
  PersonEdit: {
    lines:
      'M10 4a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zM3 20c.5-4 3-6 7-6 .8 0 1.5.1 2.2.2M13.5 20.5l.5-2.5 5-5 2 2-5 5z',
  },
  RefreshIcon: { lines: 'M19.5 12a7.5 7.5 0 1 1-2.2-5.3L20 9M20 4v5h-5' },
  RestorePage: { lines: 'M5 3h10l4 4v14H5zM8.5 14a3.5 3.5 0 1 0 1-2.5L8.5 12.5M8.5 9.5v3h3' },
  SendBrochure: { lines: 'M21 3L3 10.5l6.5 3.5L13 21zM21 3L9.5 14' },
  CaretDown: { shapes: 'M6 9.5h12l-6 6z' },
  CaretUp: { shapes: 'M6 15h12l-6-6z' },
  Calendar: { lines: 'M4 5.5h16v15H4zM4 10h16M8 3v4.5M16 3v4.5' },
  DeleteIcon: { lines: 'M4 6.5h16M9 6.5V3.5h6v3M6 6.5l1 14h10l1-14M10 10.5v6M14 10.5v6' },
  AddIcon: { lines: 'M12 5v14M5 12h14' },
  Check: { lines: 'M5 12.5l4.5 4.5L19 7.5' },
  LocationPin: {
    lines: 'M12 21.5s7-6.5 7-12a7 7 0 0 0-14 0c0 5.5 7 12 7 12zM12 7a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z',
  },
  Pdf: {
    lines: 'M5 3h9l5 5v13H5zM14 3v5h5M9 18v-6h2a1.8 1.8 0 0 1 0 3.6H9',
    color: lightColors.primaryRed,
  },
  Call: { lines: phone },
  Mail: { lines: 'M3 5.5h18v13H3zM3.5 6l8.5 7 8.5-7' },
  CaretDownOutline: { lines: 'M6 9l6 6 6-6' },
  CaretUpOutline: { lines: 'M6 15l6-6 6 6' },
  EditWhite: { lines: pencil, color: lightColors.white },
  More: {
    shapes:
      'M12 3.2a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6zM12 10.2a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6zM12 17.2a1.8 1.8 0 1 0 0 3.6 1.8 1.8 0 0 0 0-3.6z',
  },
  Search: { lines: 'M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13zM15.5 15.5l5 5' },
  BackArrow: { lines: 'M20 12H4.5M11 5l-7 7 7 7' },
  Close: { lines: 'M6 6l12 12M18 6L6 18' },
  Sort: { lines: 'M8 4v16M4.5 16.5L8 20l3.5-3.5M16 20V4M12.5 7.5L16 4l3.5 3.5' },
  Filter: { lines: 'M3.5 4.5h17L14 13v6l-4 2v-8z' },
  Lightbulb: { lines: 'M9 17.5c0-2-3-3.5-3-7a6 6 0 0 1 12 0c0 3.5-3 5-3 7zM9.5 21h5' },
  RightArrow: { lines: 'M9 5l7 7-7 7' },
  LeftArrow: { lines: 'M15 5l-7 7 7 7' },
  Clock: { lines: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM12 7.5v5l3.5 2' },
  Encrypted: {
    lines:
      'M12 3l7 2.5V11c0 5-3 8.5-7 10-4-1.5-7-5-7-10V5.5zM9 11h6v4.5H9zM10.2 11V9.5a1.8 1.8 0 0 1 3.6 0V11',
  },
  restrictedAccess: {
    lines:
      'M10 18h76v52H10zM10 30h76M17 24h.1M24 24h.1M31 24h.1M34 84h28M48 70v14M38 47h20v15H38zM42 47v-4a6 6 0 0 1 12 0v4M48 53v3.5',
    side: 96,
  },
  ResetClock: { lines: 'M20 12a8 8 0 1 1-2.5-5.8L20 8M20 3.5V8h-4.5M12 8v4.5l-3 1.5' },
} as const satisfies Record<string, SvgIconDrawing>;

export type SvgIconName = keyof typeof SvgIconRegistry;

export const isSvgIcon = (name: string): name is SvgIconName => Object.hasOwn(SvgIconRegistry, name);

/** Returns the default label for screen readers: "DeleteIcon" is read as "Delete". */
const spokenName = (icon: SvgIconName) => icon.replace(/Icon$/, '').replace(/(?<=[a-z])(?=[A-Z])/g, ' ');

type SvgIconProps = Omit<ComponentProps<typeof Svg>, 'color' | 'disabled' | 'hitSlop' | 'onPress'> & {
  icon: SvgIconName;
  width?: number;
  height?: number;
  color?: string;
  onPress?: PressableProps['onPress'];
  disabled?: boolean;
  hitSlop?: PressableProps['hitSlop'];
};

export function SvgIcon({
  icon,
  width = 22,
  height = 22,
  color,
  onPress,
  disabled,
  hitSlop = touchAreaAround(Math.min(width, height)),
  accessibilityLabel = spokenName(icon),
  testID,
  ...rest
}: SvgIconProps) {
  const {
    lines,
    shapes,
    color: ownColor = lightColors.typography,
    side = 24,
  }: SvgIconDrawing = SvgIconRegistry[icon];
  const paint = color ?? ownColor;
  return (
    <Pressable
      accessibilityLabel={onPress && accessibilityLabel}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      testID={testID}
    >
      <Svg width={width} height={height} viewBox={`0 0 ${side} ${side}`} {...rest}>
        {shapes && <Path d={shapes} fill={paint} />}
        {lines && (
          <Path
            d={lines}
            fill="none"
            stroke={paint}
            strokeWidth={side > 24 ? 2.5 : 1.7}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
      </Svg>
    </Pressable>
  );
}
