import { Hono } from 'hono';
import { type Service } from '@/backend/service';

const features = [
  'Quiet cabin',
  'Six airbags',
  '360-degree camera',
  'Three years of free servicing',
  '10-inch screen',
];

export const websiteService: Service = ({ records }) =>
  new Hono().get('/api-website/model/keyfeature/:model', c => {
    const isKnown = records.catalogue.models.some(model => model.code === c.req.param('model'));
    return c.json(
      isKnown
        ? { key_features: features.map((feature, at) => ({ _id: String(at + 1), feature })) }
        : { message: 'This model has no key features' },
    );
  });
