import { type Members } from '@/core/values/readers';

/**
 * Creates a function that returns the group of a field. Fields that only make sense together form a group, such as a
 * vehicle and its price, or the code and the text of a choice. Keep the groups small, because two people can't change
 * fields of the same group at the same time.
 */
export function describeFieldGroups(groups: Members[], groupOfLine: (field: string) => string | undefined) {
  const known = new Map(
    groups.flatMap((members, index) => Object.keys(members).map(field => [field, `group ${index}`])),
  );
  return (field: string) => known.get(field) ?? groupOfLine(field) ?? field.replace(/_(id|code|name)$/, '');
}
