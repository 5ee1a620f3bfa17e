// `import()` in the browser's build. What several lazy scripts share is a script of its own: the page names it instead
// of waiting for it, and it comes with the first of them.
const load = require('expo/internal/async-require-module');

const shared = document.querySelector('meta[name="shared-script"]')?.content;
let isThere = !shared;

async function loadWithShared(...wanted) {
  load.prefetch(...wanted);
  await globalThis.__loadBundleAsync(shared);
  isThere = true;
  return load(...wanted);
}

module.exports = (...wanted) => (isThere ? load(...wanted) : loadWithShared(...wanted));
