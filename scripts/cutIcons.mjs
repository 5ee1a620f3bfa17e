// Reduces the icon fonts and their name tables to the icons whose names appear in the code. Otherwise a browser would
// have to load the complete fonts, which are about 100 times larger, before it shows the first icon. For any other
// icon, `ExpoIcons` loads the complete set.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';
import { filesBelow } from './keptBuild.mjs';

const library = path.join(root, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons');

/** The name tables, each with the icon fonts that use it */
const fontsOfTables = {
  AntDesign: ['AntDesign'],
  Feather: ['Feather'],
  FontAwesome: ['FontAwesome'],
  FontAwesome5Free: ['FontAwesome5_Regular', 'FontAwesome5_Solid'],
  FontAwesome6Free: ['FontAwesome6_Regular', 'FontAwesome6_Solid'],
  Ionicons: ['Ionicons'],
  MaterialCommunityIcons: ['MaterialCommunityIcons'],
  MaterialIcons: ['MaterialIcons'],
};

/** Libraries whose components contain icons. All of these icons are from the icon set `setOfLibraries`. */
const libraries = ['react-native-paper', 'react-native-paper-dates'].map(
  name => `node_modules/${name}/lib/module`,
);
const setOfLibraries = 'MaterialCommunityIcons';

function wordsIn(folders) {
  const words = new Set();
  for (const folder of folders) {
    for (const file of filesBelow(path.join(root, folder))) {
      if (!/\.(tsx?|js)$/.test(file)) continue;
      const code = readFileSync(file, 'utf8');
      for (const [, , word] of code.matchAll(/(['"])([a-z\d][a-z\d-]*)\1/g)) words.add(word);
    }
  }
  return words;
}

const readTable = name => JSON.parse(readFileSync(path.join(library, 'glyphmaps', `${name}.json`), 'utf8'));

/** Writes the reduced fonts and tables into `folder`, laid out as in the icon library. */
export async function cutIcons(folder, sources) {
  // Import this package only here, because the commands load this file before the packages are installed.
  const { default: subsetFont } = await import('subset-font');
  const ownWords = wordsIn(sources);
  const allWords = wordsIn([...sources, ...libraries]);
  const write = (kind, name, content) => writeFileSync(path.join(root, folder, kind, name), content);
  rmSync(path.join(root, folder), { recursive: true, force: true });
  for (const kind of ['Fonts', 'glyphmaps']) mkdirSync(path.join(root, folder, kind), { recursive: true });

  for (const [table, fonts] of Object.entries(fontsOfTables)) {
    const words = table === setOfLibraries ? allWords : ownWords;
    const glyphs = Object.entries(readTable(table)).filter(([name]) => words.has(name));
    write('glyphmaps', `${table}.json`, JSON.stringify(Object.fromEntries(glyphs)));
    const characters = String.fromCodePoint(...glyphs.map(([, code]) => code));
    for (const font of fonts) {
      const whole = readFileSync(path.join(library, 'Fonts', `${font}.ttf`));
      write('Fonts', `${font}.ttf`, await subsetFont(whole, characters, { targetFormat: 'sfnt' }));
    }
    if (fonts.length === 1) continue;
    // The meta table lists which icons each style of the set has.
    const styles = Object.entries(readTable(`${table}_meta`));
    const cutStyles = styles.map(([style, names]) => [style, names.filter(name => words.has(name))]);
    write('glyphmaps', `${table}_meta.json`, JSON.stringify(Object.fromEntries(cutStyles)));
  }
}
