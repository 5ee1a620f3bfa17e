/** Returns the value of a record's field as text for a cell of the table. */
export function cellText(value: unknown): string {
  switch (typeof value) {
    case 'string':
      return value.trim() ? value : '-';
    case 'number':
    case 'boolean':
      return String(value);
    case 'object':
      return value ? jsonText(value) : '-';
    default:
      return '-';
  }
}

function jsonText(value: object): string {
  try {
    return JSON.stringify(value) ?? '-';
  } catch {
    return '-';
  }
}
