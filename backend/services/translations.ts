import { Hono } from 'hono';
import { translations } from '@/backend/records/translations';
import { type Service } from '@/backend/service';

export const translationService: Service = () =>
  new Hono().get('/production/indonesia/translation.json', c => c.json(translations));
