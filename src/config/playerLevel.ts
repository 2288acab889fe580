import { PlayerLevelUpgradeLO } from './tables/item';

/** Returns level and experience after the player gains `gained`. At the maximum level, experience keeps adding up. */
export function addPlayerExp(level: number, exp: number, gained: number): { level: number; exp: number } {
  let sum = Math.max(0, exp + gained);
  let reached = level;
  for (let need = needAt(reached); sum >= need; need = needAt(reached)) {
    sum -= need;
    reached++;
  }
  return { level: reached, exp: sum };
}

/** Total experience that a new player needs to reach a level. */
export function totalExpForLevel(level: number): number {
  let sum = 0;
  for (let reached = 1; reached < level; reached++) sum += PlayerLevelUpgradeLO.get(reached)?.exp ?? 0;
  return sum;
}

function needAt(level: number): number {
  const isTop = !PlayerLevelUpgradeLO.get(level + 1);
  return isTop ? Number.POSITIVE_INFINITY : (PlayerLevelUpgradeLO.get(level)?.exp ?? Number.POSITIVE_INFINITY);
}
