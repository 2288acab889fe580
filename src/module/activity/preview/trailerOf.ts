import type { Constants } from '#config/tables/constant';
import { DAY } from '#define/Time';

/** So many days ahead the trailer looks, beside what its view adds. */
const LEAD = 5;

/** The picture that announces what comes; `offset` is in days. */
export function trailerOf(
  [start, days, , , images]: Constants['ActivityTrailer'],
  now: number,
  offset: number,
): string {
  const passed = Math.floor((now - start) / DAY) + offset + LEAD;
  const place = (Math.floor(passed / days) % images.length) - 1;
  return images.at(place)?.[0] ?? '';
}
