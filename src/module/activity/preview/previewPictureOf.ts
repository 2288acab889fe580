import type { Constants } from '#config/tables/constant';
import { DAY } from '#define/Time';

/** Days by which the preview looks ahead, in addition to the offset of its view. */
const LEAD = 5;

/** Returns the picture that announces the next activity. `offset` is in days. */
export function previewPictureOf(
  [start, days, , , images]: Constants['ActivityTrailer'],
  now: number,
  offset: number,
): string {
  const passed = Math.floor((now - start) / DAY) + offset + LEAD;
  const place = (Math.floor(passed / days) % images.length) - 1;
  return images.at(place)?.[0] ?? '';
}
