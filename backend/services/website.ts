import { Hono } from 'hono';
import { type Service } from '@/backend/service';

const everywhere = ['Six airbags', 'Three years of free servicing'];

/** The key features of each model, by model code. Models that aren't listed have only those in `everywhere`. */
const features: Record<string, string[]> = {
  ARN: ['23 km per litre in the city', 'Parks itself in a tight spot', 'Fits four bicycles', ...everywhere],
  BYU: ['Quiet cabin', '360-degree camera', '10-inch screen', 'Sliding second row', ...everywhere],
  CKR: ['Turbo engine with 180 hp', 'Panorama roof', 'Ventilated front seats', ...everywhere],
  DMR: [],
};

/** Code of a model for which the website has no list of key features */
const unfinished = 'ELG';

export const websiteService: Service = ({ records }) =>
  new Hono().get('/api-website/model/keyfeature/:model', c => {
    const code = c.req.param('model');
    const isKnown = records.catalogue.models.some(model => model.code === code);
    if (!isKnown || code === unfinished) return c.json({ message: 'This model has no key features yet' });
    const points = features[code] ?? everywhere;
    return c.json({ key_features: points.map((feature, at) => ({ _id: String(at + 1), feature })) });
  });
