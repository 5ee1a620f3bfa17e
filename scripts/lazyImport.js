// Replaces `import()` in the browser version. The code that several lazy scripts share is a script of its own, which
// the first page doesn't need. It is loaded together with the first lazy script. The page's "shared-script" tag
// contains its URL.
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
