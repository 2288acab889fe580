import { Json, type JsonText } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ServerBossBossLO, ServerBossTargetLO, type TrialBossBossLO, TrialBossTargetLO } from '../tables/challenge';
import { CreepLO, type CreepPlace } from '../tables/creep';
import { HeroLO } from '../tables/hero';

// Bosses who are fought for damage: one for each weekday, and one of the world for each week.

export type BossRow = TrialBossBossLO | ServerBossBossLO;
/** Whatever row names creeps, such as that of a guild's boss. */
type CreepRow = Pick<BossRow, `creep${1 | 2 | 3 | 4 | 5 | 6}`>;
export type TargetRow = TrialBossTargetLO | ServerBossTargetLO;
export type BossModuleId = Module.TrialBoss | Module.ServerBoss;

/** So many rounds a fight lasts. */
export const BOSS_ROUNDS: Readonly<Record<BossModuleId, number>> = { [Module.TrialBoss]: 8, [Module.ServerBoss]: 15 };

/** The bosses of the world take turns. */
export const worldBossOf = (week: number): number => (week % ServerBossBossLO.store.length) + 1;

export const nextWorldBoss = (code: number): ServerBossBossLO | undefined =>
  ServerBossBossLO.get(code + 1) ?? ServerBossBossLO.get(1);

/** What damage done to a boss pays, in rising order. */
export function targetsOf(moduleId: BossModuleId, bossCode: number): TargetRow[] {
  const rows: readonly TargetRow[] =
    moduleId === Module.TrialBoss ? TrialBossTargetLO.store.getValues() : ServerBossTargetLO.store.getValues();
  return rows.filter((row) => row.bossCode === bossCode).sort((a, b) => a.hurt - b.hurt);
}

/** Those of the row's creeps that stand for somebody. */
export function creepsOf(row: CreepRow | undefined): readonly CreepPlace[] {
  const texts: readonly (JsonText<CreepPlace> | undefined)[] = row
    ? [row.creep1, row.creep2, row.creep3, row.creep4, row.creep5, row.creep6]
    : [];
  return texts.flatMap((text) => {
    const place = Json.parse(text);
    return place && heroOfCreep(place[0]) ? [place] : [];
  });
}

export const heroOfCreep = (creepId = 0): HeroLO | undefined => HeroLO.get(CreepLO.get(creepId)?.heroId ?? 0);

/** The first of them is the boss. */
export const bossHeroOf = (row: CreepRow | undefined): HeroLO | undefined => heroOfCreep(creepsOf(row)[0]?.[0]);

/** What a tap on the main button does, or why it does nothing. */
export type BossStep = 'closed' | 'guildless' | 'buy' | 'fight';

export function serverBossStep({ times, isInGuild }: { times: number; isInGuild: boolean }): BossStep {
  if (!isInGuild) return 'guildless';
  return times > 0 ? 'fight' : 'buy';
}
