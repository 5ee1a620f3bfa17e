// Builds the browser version, but only if something that goes into it has changed.
import { copyFileSync, mkdirSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';
import { keptBuild } from './keptBuild.mjs';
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

/**
 * Builds the pages into `folder`, unless it already contains a current build. Returns the exit code and output of the
 * build; code 0 means that the folder is up to date.
 */
export function buildForBrowser(env, { folder = 'dist', quiet = false, sources } = {}) {
  copyPdfWorker();
  return keptBuild({ folder, env, sources }, () => {
    const routes = env.APP_ROOT ?? 'routes';
    console.log(`Building the pages in ${routes}/ for the browser. This takes a minute or two …`);
    return run('expo', ['export', '--platform', 'web', '--output-dir', folder], { env, quiet });
  });
}

/** Builds the pages that show the shared widgets outside the app. */
export const buildGallery = (env, options) =>
  buildForBrowser({ ...env, APP_ROOT: 'gallery' }, { ...options, folder: galleryFolder });
