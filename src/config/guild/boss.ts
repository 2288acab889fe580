import { creepsOf, heroOfCreep } from '../challenges/bosses';
import { ConstLO } from '../tables/constant';
import type { StageEnemy } from '../tables/creep';
import { GuildTranscriptLO } from '../tables/guild';
import type { HeroLO } from '../tables/hero';

/** Number of rounds in a challenge. */
export const GUILD_BOSS_ROUNDS = 8;

const FIRST_BOSS_LIFE = 150_000;

export const guildBossLifeOf = (id: number): number => FIRST_BOSS_LIFE * id * id;

/** Returns the boss, which is the last enemy of the row. */
export const getGuildBossCreep = (row: GuildTranscriptLO | undefined): StageEnemy | undefined => creepsOf(row).at(-1);

export const getGuildBossHero = (row: GuildTranscriptLO | undefined): HeroLO | undefined =>
  heroOfCreep(getGuildBossCreep(row)?.[0]);

/** Returns the number of boss challenges per day: free ones, and those that can be bought. */
export const getChallengesPerDay = (): readonly [free: number, buyable: number] =>
  ConstLO.value('GuildFortressInitTimes') ?? [0, 0];

/** The player's boss challenges of today. */
export interface BossChallenges {
  /** Challenges left. */
  readonly num?: number;
  readonly purchasedNum?: number;
}

/**
 * Returns what the main button does: start a fight ('fight') or sell another challenge ('buy'). 'over' means that all
 * bosses are defeated, and 'spent' that no more challenges are possible today.
 */
export function getGuildBossAction(
  killedId: number,
  { num = 0, purchasedNum = 0 }: BossChallenges,
): 'over' | 'fight' | 'buy' | 'spent' {
  if (!GuildTranscriptLO.get(killedId + 1)) return 'over';
  if (num > 0) return 'fight';
  return purchasedNum < getChallengesPerDay()[1] ? 'buy' : 'spent';
}
