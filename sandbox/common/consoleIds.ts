/**
 * Replacements for the ids that the test console suggests, because this game's tables use other ids. The replacements
 * can't change, because saved games contain them.
 */
// biome-ignore format: an id a line
const LOCAL_IDS: Readonly<Record<number, number>> = {
  // Bone and recruiting ticket
  30000001: 30000101,
  30000002: 30000116,
  // Materials for upgrading gear: whetstone, cogwheel, ball of yarn and stardust
  30000003: 30000107,
  30000004: 30000108,
  30000042: 30000110,
  30000029: 30000151,
  // Hero `shiba_flame` with five stars
  41030041: 41002905,
  // Toy `toy_robot`
  80300101: 60101,
  // Last daily task
  300094: 2009,
};

export const toLocalId = (id: number): number => LOCAL_IDS[id] ?? id;
