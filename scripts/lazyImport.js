// Replaces `import()` in the browser version. Code that several lazy scripts share is in a script of its own, named in
// the page's "shared-script" tag. The page doesn't wait for it: it is loaded together with the first lazy script.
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
