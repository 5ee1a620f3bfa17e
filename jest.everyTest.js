// What every test starts from: a browser's database for the stored state, and the local back end's settings.
require('fake-indexeddb/auto');
Object.assign(process.env, require('./backend/localSettings.json'));
