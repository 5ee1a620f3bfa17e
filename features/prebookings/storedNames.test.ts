import { signInApp } from '@/backend/signedInApp';
import { readSource } from './source';

test('if a lead has only codes for its variant and colour, their names are looked up', async () => {
  const { records, faults } = await signInApp('sales');
  const lead = records.leads.find(({ _id }) => _id === 'lead5');
  if (!lead) throw new Error('The sample lacks the lead');
  Object.assign(lead, {
    ...{
      model_code: 'ARN',
      model: 'Aruna',
      variant_code: 'ARN12M',
      variant: '',
      color_code: 'PTM',
      color: '',
    },
    ...{ manufacturer_code: 'VLM', manufacturer: '', old_model_code: 'VLMSTR', old_model: '' },
    ...{ old_variant_code: 'VLMSTR1', old_variant: 'As stored', customer_type_id: '2', customer_type: '' },
  });
  const read = () => readSource('LEAD', 'lead5');
  const named = {
    ...{ variant: '1.2 Dasa MT', color: 'Pearl White', manufacturer: 'Velmora', old_model: 'Strada Kecil' },
    ...{ old_variant: 'As stored', customer_type: 'Corporate' },
  };
  expect(await read()).toMatchObject({ error: false, data: { lead: named } });

  const path = '/masters/manufacturers/all/models/ARN/variants/ARN12M/colors';
  faults.add({ path, status: 500 });
  expect(await read()).toMatchObject({ error: true });
  faults.add({ path, status: 404 });
  expect(await read()).toMatchObject({ error: false, data: { lead: { ...named, color: '' } } });
});
