import { type Context, Hono } from 'hono';
import { query } from '@/backend/http/query';
import { type Catalogue, colorsOf, ownMaker, type Variant } from '@/backend/records/catalogue';
import { type Service } from '@/backend/service';

type Filter = { modelCode?: string; variantCode?: string; colorCode?: string };

function countVariant(catalogue: Catalogue, outlet: string, variant: Variant, colorCode = '') {
  const colors = colorsOf(variant)
    .filter(color => !colorCode || color.code === colorCode)
    .map(color => {
      const units = catalogue.units.filter(
        unit => unit.outlet === outlet && unit.variantCode === variant.code && unit.colorCode === color.code,
      );
      const inTransit = units.filter(unit => unit.isInTransit).length;
      return {
        colorCode: color.code,
        colorName: color.name,
        count: units.length,
        availableUnits: units.length - inTransit,
        inTransitUnits: inTransit,
        vehicleStock: units.map(({ snp, vin }) => ({ snp, vin })),
      };
    });
  return {
    modelCode: variant.modelCode,
    modelName: catalogue.models.find(model => model.code === variant.modelCode)?.name ?? variant.modelCode,
    variantCode: variant.code,
    variantName: variant.name,
    count: colors.reduce((total, color) => total + color.count, 0),
    colors,
  };
}

function countStock(catalogue: Catalogue, outlet: string, filter: Filter) {
  const variants = catalogue.variants
    .filter(variant => variant.manufacturerCode === ownMaker)
    .filter(variant => !filter.modelCode || variant.modelCode === filter.modelCode)
    .filter(variant => !filter.variantCode || variant.code === filter.variantCode)
    .map(variant => countVariant(catalogue, outlet, variant, filter.colorCode))
    .filter(variant => variant.count > 0);
  const models = new Map<string, number>();
  for (const { modelName, count } of variants) models.set(modelName, (models.get(modelName) ?? 0) + count);
  return { variants, models: [...models].map(([modelName, count]) => ({ modelName, count })) };
}

export const stockMasters: Service = ({ records }) => {
  const stock = (c: Context) => countStock(records.catalogue, query(c, 'dealerCode'), c.req.query());

  return (
    new Hono()
      .get('/mvcStockCount', c => c.json({ data: [stock(c)] }))
      .get('/fetchVehicleUnits', c => {
        const { variants, models } = stock(c);
        return c.json({ data: { modelName: models[0]?.modelName ?? '', variants } });
      })
      // Returns a model's test-drive vehicles. The van (HRS) has none. Each other model has two, the second one without
      // a number plate.
      .get('/testDriveVehicles', c => {
        const variants = records.catalogue.variants.filter(
          ({ modelCode }) => modelCode === query(c, 'modelCode') && modelCode !== 'HRS',
        );
        return c.json({
          data: variants.slice(0, 2).map((variant, at) => ({
            vehicleId: `TD-${variant.code}`,
            registrationNo: at === 0 ? 'B 1200 KRV' : undefined,
            modelName: records.catalogue.models.find(model => model.code === variant.modelCode)?.name ?? '',
            variantName: variant.name,
          })),
        });
      })
  );
};
