import type { Constants } from '#config/tables/constant';
import { DAY } from '#define/Time';

/** Number of days by which all previews look ahead. Each view adds its own offset. */
const PREVIEW_DAYS = 5;

/** Returns the picture that announces the next activity. `offset` is in days. */
export function previewPictureOf(
  [start, days, , , images]: Constants['ActivityTrailer'],
  now: number,
  offset: number,
): string {
  const passedDays = Math.floor((now - start) / DAY) + offset + PREVIEW_DAYS;
  const index = (Math.floor(passedDays / days) % images.length) - 1;
  return images.at(index)?.[0] ?? '';
}
