import { type Members } from '@/core/values/readers';

/**
 * Fields that make sense only together, such as a vehicle and its price, are one group, and so are a choice's code and text.
 * Groups are kept small, since two people can't change the same one at the same time.
 */
export function describeFieldGroups(groups: Members[], groupOfLine: (field: string) => string | undefined) {
  const known = new Map(
    groups.flatMap((members, index) => Object.keys(members).map(field => [field, `group ${index}`])),
  );
  return (field: string) => known.get(field) ?? groupOfLine(field) ?? field.replace(/_(id|code|name)$/, '');
}
