import { type Context, Hono } from 'hono';
import { query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { colorsOf, ownMaker, priceOf, type Variant } from '@/backend/records/catalogue';
import { priceRows } from '@/backend/records/items';
import { type Service } from '@/backend/service';
import { type VariantRow } from '@/core/store/localData';

/** Tells whether a code matches the requested one. The request can contain "all" instead of a code. */
const fits = (wanted: string, code: string) => wanted === 'all' || wanted === code;

/** The operations for makers, models, variants, colours and prices */
export const catalogueMasters: Service = ({ records }) => {
  const findVariants = (maker: string, model: string, variant = 'all') =>
    records.catalogue.variants.filter(
      one => fits(maker, one.manufacturerCode) && fits(model, one.modelCode) && fits(variant, one.code),
    );
  const variantRow = ({ code, name, modelCode, manufacturerCode }: Variant): VariantRow => ({
    code,
    name,
    modelCode,
    modelName: records.catalogue.models.find(model => model.code === modelCode)?.name,
    manufacturerCode,
  });
  const findVariant = (c: Context) =>
    findVariants('all', query(c, 'modelCode'), query(c, 'variantCode'))[0] ?? refuse(404, 'No such variant');

  return new Hono()
    .get('/manufacturers', c => c.json({ data: records.catalogue.manufacturers }))
    .get('/manufacturers/:maker/models', c =>
      c.json({
        data: records.catalogue.models.filter(model => fits(c.req.param('maker'), model.manufacturerCode)),
      }),
    )
    .get('/manufacturers/:maker/models/:model/variants', c =>
      c.json({ data: findVariants(c.req.param('maker'), c.req.param('model')).map(variantRow) }),
    )
    .get('/manufacturers/:maker/models/:model/variants/:variant/colors', c =>
      c.json({
        data: findVariants(c.req.param('maker'), c.req.param('model'), c.req.param('variant')).map(
          variant => ({
            modelCode: variant.modelCode,
            variantCode: variant.code,
            colorCodes: colorsOf(variant),
          }),
        ),
      }),
    )
    .get('/variants/graph', c => {
      const models = query(c, 'modelCodes').split(',');
      return c.json({
        data: findVariants(ownMaker, 'all')
          .filter(one => models.includes(one.modelCode))
          .map(variantRow),
      });
    })
    .get('/sellingPrices', c => {
      const price = priceOf(findVariant(c), query(c, 'colorCode'), query(c, 'salesType'));
      return c.json({ data: [{ sellingPriceDetails: price ? [{ price1: price }] : [] }] });
    })
    .get('/dealers/:outlet/vehicleTaxCharges', c =>
      c.json({ data: priceRows.filter(row => row.category === query(c, 'category')) }),
    )
    .get('/dealers/:outlet/models/:model/variants/:variant/salesTypes/:type/vehicleChargesMapping', c =>
      c.json({
        // Sales to the government have no predefined taxes, charges or discounts.
        data:
          c.req.param('type') === 'GOV'
            ? []
            : [
                {
                  taxCode: ['PPN'],
                  vehicleTaxCode: [],
                  chargeCode: ['BBN'],
                  vehicleChargeCode: [],
                  discountCode: c.req.param('type') === 'RTL' ? ['PROMO'] : [],
                  vehicleDiscountCode: c.req.param('variant') === 'BYU15C' ? ['PAMERAN'] : [],
                },
              ],
      }),
    );
};
