// The complete icon sets, for icon names that don't appear in the code. In browsers, the app starts with reduced sets
// and loads this file only when it needs such an icon. The fonts have different names here, because the reduced fonts
// stay loaded.
import { createFA5iconSet } from '@expo/vector-icons/build/createIconSetFromFontAwesome5';
import { createFA6iconSet } from '@expo/vector-icons/build/createIconSetFromFontAwesome6';
import antDesign from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/AntDesign.json';
import feather from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Feather.json';
import fontAwesome from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome.json';
import fontAwesome5 from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free.json';
import fontAwesome5Styles from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free_meta.json';
import fontAwesome6 from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome6Free.json';
import fontAwesome6Styles from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome6Free_meta.json';
import ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import materialCommunity from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json';
import createIconSet from '@expo/vector-icons/createIconSet';
import { iconSet, type IconSets, styledIconSet } from './iconSet';

const fontAwesome5Fonts = {
  Brand: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Brands.ttf'),
  Regular: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Regular.ttf'),
  Solid: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf'),
};
const fontAwesome6Fonts = {
  Brands: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome6_Brands.ttf'),
  Regular: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome6_Regular.ttf'),
  Solid: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome6_Solid.ttf'),
};
/** A setting of the icon library. Its only effect here is that the fonts get other names. */
const isPro = true;

export const wholeIconSets: IconSets = {
  AntDesign: iconSet(
    createIconSet(
      antDesign,
      'AntDesignWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf'),
    ),
  ),
  FeatherIcons: iconSet(
    createIconSet(
      feather,
      'FeatherWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf'),
    ),
  ),
  FontAwesome: iconSet(
    createIconSet(
      fontAwesome,
      'FontAwesomeWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
    ),
  ),
  FontAwesome5: styledIconSet(createFA5iconSet(fontAwesome5, fontAwesome5Styles, fontAwesome5Fonts, isPro)),
  FontAwesome6: styledIconSet(createFA6iconSet(fontAwesome6, fontAwesome6Styles, fontAwesome6Fonts, isPro)),
  Ionicons: iconSet(
    createIconSet(
      ionicons,
      'IoniconsWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
    ),
  ),
  MaterialCommunityIcons: iconSet(
    createIconSet(
      materialCommunity,
      'MaterialCommunityWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
    ),
  ),
  MaterialIcons: iconSet(
    createIconSet(
      material,
      'MaterialWhole',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
    ),
  ),
};
