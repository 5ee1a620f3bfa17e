import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';

type AddressRecord = {
  [line: `address_line_${number}`]: string | null | undefined;
  [level: `address_line_${number}_value`]: string | null | undefined;
};

/** Returns a record's address on one line. */
export function getFullAddress(record: AddressRecord): string {
  const lines = getValueFromGrowthBook('ADDRESS_LINE_CONFIG').map(line => record[`address_line_${line}`]);
  // `address_line_1` and `address_line_2` are free text, so the levels start at 3.
  const levels = getValueFromGrowthBook('ADDRESS_LEVEL_CONFIG').map(
    level => record[`address_line_${level + 2}_value`],
  );
  const filled = [...lines, ...levels].map(part => part?.trim()).filter(Boolean);
  return filled.join(' , ') || 'N/A';
}
