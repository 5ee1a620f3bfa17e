// Runs before each test file: provides a browser's database for stored state, and the settings of the local back end.
require('fake-indexeddb/auto');
Object.assign(process.env, require('./backend/localSettings.json'));
