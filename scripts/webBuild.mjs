// Builds the browser version, but only if something that goes into it has changed.
import { copyFileSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import zlib from 'node:zlib';
import { cutIcons } from './cutIcons.mjs';
import { hastenFirstPage } from './firstPage.mjs';
import { root } from './install.mjs';
import { appSources, keptBuild } from './keptBuild.mjs';
import { run } from './run.mjs';

export const galleryFolder = '.cache/gallery';

/** Copies the worker that renders PDFs: a browser loads it as a separate file. */
function copyPdfWorker() {
  mkdirSync(path.join(root, 'public'), { recursive: true });
  copyFileSync(
    path.join(root, 'node_modules/pdfjs-dist/legacy/build/pdf.worker.min.mjs'),
    path.join(root, 'public/pdf.worker.min.mjs'),
  );
}

const gzip = promisify(zlib.gzip);
const brotli = promisify(zlib.brotliCompress);
/** The compression level is one below the maximum: this takes half the time, and the files are only 1 % larger. */
const brotliOptions = { params: { [zlib.constants.BROTLI_PARAM_QUALITY]: 10 } };

/** Compresses scripts and fonts once here, instead of at each request. */
async function compressFiles(folder) {
  const names = readdirSync(path.join(root, folder), { recursive: true });
  const compress = async name => {
    const file = path.join(root, folder, name);
    const content = readFileSync(file);
    const [forAll, forMost] = await Promise.all([gzip(content), brotli(content, brotliOptions)]);
    writeFileSync(`${file}.gz`, forAll);
    writeFileSync(`${file}.br`, forMost);
  };
  await Promise.all(names.filter(name => /\.(m?js|ttf)$/.test(name)).map(compress));
}

/**
 * Builds the pages into `folder`, unless it already contains a current build. Returns the exit code and output of the
 * build; code 0 means that the folder is up to date.
 */
export function buildForBrowser(env, { folder = 'dist', quiet = false, sources } = {}) {
  copyPdfWorker();
  return keptBuild({ folder, env, sources }, async () => {
    const routes = env.APP_ROOT ?? 'routes';
    console.log(`Building the pages in ${routes}/ for the browser. This takes a minute or two …`);
    const icons = `.cache/icons/${routes}`;
    await cutIcons(icons, [routes, ...appSources]);
    const result = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
      env: { ...env, CUT_ICONS: icons },
      quiet,
    });
    if (result.code !== 0) return result;
    hastenFirstPage(folder, env);
    await compressFiles(folder);
    return result;
  });
}

/** Builds the pages that show the shared widgets outside the app. */
export const buildGallery = (env, options) =>
  buildForBrowser({ ...env, APP_ROOT: 'gallery' }, { ...options, folder: galleryFolder });
