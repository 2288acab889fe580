/**
 * Replacements for the ids that the test console suggests, because this game's tables use other ids. The replacements
 * can't change, because saved games contain them.
 */
// biome-ignore format: an id a line
const LOCAL_IDS: Readonly<Record<number, number>> = {
  // Bones and a 招募令
  30000001: 30000101,
  30000002: 30000116,
  // Materials for upgrading gear: 磨刀石, 精密齿轮, 毛线团 and 星尘刻印
  30000003: 30000107,
  30000004: 30000108,
  30000042: 30000110,
  30000029: 30000151,
  // 烈焰柴将 with five stars
  41030041: 41002905,
  // 铁皮机器人
  80300101: 60101,
  // Last daily task
  300094: 2009,
};

export const toLocalId = (id: number): number => LOCAL_IDS[id] ?? id;
