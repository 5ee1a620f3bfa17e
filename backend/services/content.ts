import { type Context, Hono } from 'hono';
import { bearer } from '@/backend/http/access';
import { publicOrigin } from '@/backend/http/origin';
import { query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { colorsOf, modelWithoutBrochure, ownMaker } from '@/backend/records/catalogue';
import { day } from '@/backend/records/days';
import { configuratorPhone } from '@/backend/records/sampleDetails';
import { samplePdf } from '@/backend/records/samplePdf';
import { readToken } from '@/backend/records/sessions';
import { type Backend, type Service } from '@/backend/service';

const failure = (statusCode: number, message: string) => ({ statusCode, data: null, message: [message] });

function configurations({ catalogue }: Backend['records'], origin: string) {
  return catalogue.variants
    .filter(variant => variant.manufacturerCode === ownMaker)
    .slice(0, 12)
    .map((variant, at) => {
      const [color] = colorsOf(variant);
      return {
        config_id: `CFG${1001 + at}`,
        model_code: variant.modelCode,
        model_name: catalogue.models.find(model => model.code === variant.modelCode)?.name,
        variant_code: variant.code,
        variant_name: variant.name,
        color_code: color?.code,
        color_name: color?.name,
        submission_date: `${day(-at - 1)} 10:15`,
        pdf: `${origin}/cms/brochures/${variant.modelCode}.pdf`,
      };
    });
}

export const contentService: Service = backend => {
  const { records } = backend;
  const requireToken = (c: Context) =>
    readToken(records.signIns, 'access', bearer(c, 'x-api-cog')) ??
    refuse(401, 'The bearer token "x-api-cog" is missing');
  const findModel = (code: string) =>
    records.catalogue.models.find(model => model.code === code && code !== modelWithoutBrochure);

  return (
    new Hono()
      .get('/api/v1/car_models/brochure/:model', c => {
        requireToken(c);
        const model = findModel(c.req.param('model'));
        return model
          ? c.json({
              statusCode: 200,
              data: `${publicOrigin(c)}/cms/brochures/${model.code}.pdf`,
              message: [],
            })
          : c.json(failure(404, 'This model has no brochure'));
      })
      .get('/api-website/customer-configuration', c => {
        requireToken(c);
        const [page, rows] = [Number(query(c, 'page')), Number(query(c, 'rows'))];
        const all = query(c, 'phone') === configuratorPhone ? configurations(records, publicOrigin(c)) : [];
        const list = all.slice((page - 1) * rows, page * rows);
        return c.json({ statusCode: 200, data: { list, totalCount: all.length }, message: [] });
      })
      // Brochures need no session, because PDF viewers and mail apps open their links without one.
      .get('/brochures/:file', c => {
        const model = findModel(c.req.param('file').replace(/\.pdf$/, '')) ?? refuse(404, 'No such brochure');
        const variants = records.catalogue.variants.filter(variant => variant.modelCode === model.code);
        const pdf = samplePdf(
          `Karvon ${model.name}`,
          variants.map(variant => variant.name),
        );
        return c.body(new Uint8Array(pdf), 200, { 'Content-Type': 'application/pdf' });
      })
  );
};
