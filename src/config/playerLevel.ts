import { PlayerLevelUpgradeLO } from './tables/item';

/**
 * Returns the player's level and experience after a gain of `gained` experience. At the maximum level, experience keeps
 * adding up.
 */
export function addPlayerExp(level: number, exp: number, gained: number): { level: number; exp: number } {
  let sum = Math.max(0, exp + gained);
  let currentLevel = level;
  for (
    let requiredExp = getExpToNextLevel(currentLevel);
    sum >= requiredExp;
    requiredExp = getExpToNextLevel(currentLevel)
  ) {
    sum -= requiredExp;
    currentLevel++;
  }
  return { level: currentLevel, exp: sum };
}

/** Total experience that a new player needs to reach a level. */
export function getTotalExpForLevel(level: number): number {
  let sum = 0;
  for (let currentLevel = 1; currentLevel < level; currentLevel++)
    sum += PlayerLevelUpgradeLO.get(currentLevel)?.exp ?? 0;
  return sum;
}

function getExpToNextLevel(level: number): number {
  const isTop = !PlayerLevelUpgradeLO.get(level + 1);
  return isTop ? Number.POSITIVE_INFINITY : (PlayerLevelUpgradeLO.get(level)?.exp ?? Number.POSITIVE_INFINITY);
}
