import { ZONE } from '#rules/days';

export { dayOf, nextDay, weekOf } from '#rules/days';

/** The number of the month that an epoch second lies in. */
export function monthOf(seconds: number): number {
  const date = new Date((seconds + ZONE) * 1000);
  return 12 * date.getUTCFullYear() + date.getUTCMonth();
}
