/*
 * Builds rows of JSON text, compresses them once outside the timing, and reports the median time
 * of `QuickLZ.decompress`.
 */
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import { QuickLZ } from '#extension/stream/QuickLZ';
import { limitRow, medianTimes } from './measure';

/** Measures unpacking ten megabytes that resemble tables: names and numbers that repeat often. */
export default function measureQuickLZ() {
  // The remainders make names and icons repeat while the id keeps growing: row 100 has `hero_3`,
  // `hero/7` and attack 1347.
  const row = (i: number) =>
    `{"id":${i},"name":"hero_${i % 97}","icon":"hero/${i % 31}","attack":${(i * 7919) % 10007}}`;
  const rows = Array.from({ length: 150_000 }, (_, i) => row(i)).join(',');
  const compressed = packQuickLZ(new TextEncoder().encode(rows).subarray(0, 1e7));
  const { expand } = medianTimes({ expand: () => QuickLZ.decompress(compressed) }, 21, 3);
  return [limitRow('QuickLZ level 3, 10 MB of output', expand, 100)];
}
