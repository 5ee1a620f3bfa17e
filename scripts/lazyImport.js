// Replaces `import()` in the browser version. The code that several lazy scripts share is in a separate script, which
// the first page doesn't need. This shared script is loaded together with the first lazy script. Its URL is in the
// page's "shared-script" tag.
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
