import { type BackendModule, type ResourceKey } from 'i18next';

type Table = () => Promise<{ default: ResourceKey }>;

const cra: Table = () => import('./furtherTables/cra.json');

const tables: Partial<Record<string, Table>> = {
  cra,
  en: () => import('./furtherTables/en.json'),
  fr: () => import('./furtherTables/fr.json'),
  hun: () => import('./furtherTables/hun.json'),
  jp: () => import('./furtherTables/jp.json'),
  ruv: () => import('./furtherTables/ruv.json'),
  sla: cra,
  testJSON: () => import('./furtherTables/testJSON.json'),
  vnm: () => import('./furtherTables/vnm.json'),
  zok: () => import('./furtherTables/zok.json'),
};

/**
 * Loads the texts of a language for i18next when the language is first used. Until then, they are neither downloaded
 * nor parsed.
 */
export const furtherLanguages: BackendModule = {
  type: 'backend',
  callbackApi: true,
  init() {},
  read(language, _namespace, done) {
    const table = tables[language];
    // The app's own language has no table here. Respond at once, otherwise i18next would never count as ready.
    if (!table) return done(null, null);
    table().then(
      ({ default: texts }) => done(null, texts),
      (error: Error) => done(error, null),
    );
  },
};
