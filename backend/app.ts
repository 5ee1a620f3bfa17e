import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { Faults } from './http/faults';
import { allowedHeaders, carried } from './http/headers';
import { type FlagValues } from './records/flags';
import { createRecords } from './records/records';
import { type Backend, type Service } from './service';
import { consentService } from './services/consentService';
import { contentService } from './services/content';
import { controlService } from './services/control';
import { dealerManagementService } from './services/dealerManagement';
import { enquiryService } from './services/enquiries/enquiryService';
import { flagService } from './services/flagService';
import { followupService } from './services/followups/followupService';
import { hostedPages } from './services/hostedPages';
import { identityProvider } from './services/identityProvider';
import { logService } from './services/logs';
import { masterService } from './services/masters/masterService';
import { recordStore } from './services/recordStore';
import { storageService } from './services/storage';
import { translationService } from './services/translations';
import { webApp } from './services/webApp';
import { websiteService } from './services/website';

const services: Record<string, Service> = {
  '/zep-enquiry': enquiryService,
  '/zep-followup': followupService,
  '/masters': masterService,
  '/dms': dealerManagementService,
  '/cms': contentService,
  '/consents': consentService,
  '/records': recordStore,
  '/website': websiteService,
  '/identity': identityProvider,
  '/hosted': hostedPages,
  '/flags': flagService,
  '/texts': translationService,
  '/logs': logService,
  '/storage': storageService,
  '/control': controlService,
};

export type BackendOptions = {
  /** Feature flags and settings that replace the sample ones. They stay in place when the records are reset. */
  flags?: FlagValues;
  /** Minimum number of sample leads, for measuring the speed of long lists. */
  leads?: number;
  /** Folder of the exported web build, which this server then serves as well. */
  webRoot?: string;
  /** Called with a one-line description of each refused request. Default: console.warn. */
  report?: (line: string) => void;
};

/** Creates a complete back end with its own sample records. Use `listen` to serve it, or call it directly in a test. */
export function createBackend({ flags, leads, webRoot, report = console.warn }: BackendOptions = {}) {
  const freshRecords = () => createRecords(flags, leads);
  const backend: Backend = {
    records: freshRecords(),
    createRecords: freshRecords,
    faults: new Faults(),
    report,
  };
  // Accept each URL with and without a "/" at the end, because the app sends both kinds.
  const app = new Hono({ strict: false });

  app.use(cors({ origin: '*', allowHeaders: allowedHeaders, exposeHeaders: [carried['set-cookie']] }));
  app.use(async (c, next) => {
    const answer = await backend.faults.meet(c.req.path, c.req.raw.signal, next);
    if (!answer) return next();
    // Assign the response instead of returning it. If the route's handler has already run, a returned response would be
    // ignored.
    c.res = answer;
  });

  for (const [path, service] of Object.entries(services)) {
    app.route(path, service(backend));
    app.all(`${path}/*`, c => c.notFound());
  }
  if (webRoot) app.route('/', webApp(webRoot));

  app.notFound(c => {
    const reason = `Nothing answers ${c.req.method} ${c.req.path}`;
    report(`404 ${reason}`);
    return c.json({ error: true, message: [reason] }, 404);
  });
  app.onError((error, c) => {
    if (!(error instanceof HTTPException)) {
      console.error(error);
      return c.json({ error: true, message: ['The local back end failed: see its console'] }, 500);
    }
    report(`${error.status} ${c.req.method} ${c.req.path}: ${error.message}`);
    return c.json({ error: true, message: [error.message] }, error.status);
  });

  return { ...backend, app };
}
