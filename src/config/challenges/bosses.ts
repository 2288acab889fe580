import { Json, type JsonText } from '#extension/collection/Json';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ServerBossBossLO, ServerBossTargetLO, type TrialBossBossLO, TrialBossTargetLO } from '../tables/challenge';
import { CreepLO, type StageEnemy } from '../tables/creep';
import { HeroLO } from '../tables/hero';

// Rules for the trial boss, which changes daily, and the server boss, which changes weekly. Players try to do as much
// damage to these bosses as possible.

export type BossRow = TrialBossBossLO | ServerBossBossLO;
/** Columns with the enemies of a fight. Tables of other bosses have the same columns. */
type CreepRow = Pick<BossRow, `creep${1 | 2 | 3 | 4 | 5 | 6}`>;
export type TargetRow = TrialBossTargetLO | ServerBossTargetLO;
export type BossModuleId = Module.TrialBoss | Module.ServerBoss;

/** Maximum number of rounds in a fight, by module. */
export const BOSS_ROUNDS: Readonly<Record<BossModuleId, number>> = { [Module.TrialBoss]: 8, [Module.ServerBoss]: 15 };

/** Returns the code of the server boss for a week. The bosses take turns. */
export const serverBossOfWeek = (week: number): number => (week % ServerBossBossLO.store.length) + 1;

export const getNextServerBoss = (code: number): ServerBossBossLO | undefined =>
  ServerBossBossLO.get(code + 1) ?? ServerBossBossLO.get(1);

/** Returns the rewards for damage to a boss, in ascending order of damage. */
export function damageTargetsOf(moduleId: BossModuleId, bossCode: number): TargetRow[] {
  const rows: readonly TargetRow[] =
    moduleId === Module.TrialBoss ? TrialBossTargetLO.store.getValues() : ServerBossTargetLO.store.getValues();
  return rows.filter((row) => row.bossCode === bossCode).sort((a, b) => a.hurt - b.hurt);
}

/** Returns the enemies of a row, without empty positions. */
export function creepsOf(row: CreepRow | undefined): readonly StageEnemy[] {
  const texts: readonly (JsonText<StageEnemy> | undefined)[] = row
    ? [row.creep1, row.creep2, row.creep3, row.creep4, row.creep5, row.creep6]
    : [];
  return texts.flatMap((text) => {
    const enemy = Json.parse(text);
    return enemy && heroOfCreep(enemy[0]) ? [enemy] : [];
  });
}

export const heroOfCreep = (creepId = 0): HeroLO | undefined => HeroLO.get(CreepLO.get(creepId)?.heroId ?? 0);

/** Returns the hero that the boss looks and fights like. The boss is the first enemy of the row. */
export const bossHeroOf = (row: CreepRow | undefined): HeroLO | undefined => heroOfCreep(creepsOf(row)[0]?.[0]);

/** What the main button of a boss does, or the reason why it does nothing. */
export type BossAction = 'closed' | 'guildless' | 'buy' | 'fight';

export function getServerBossAction({ times, isInGuild }: { times: number; isInGuild: boolean }): BossAction {
  if (!isInGuild) return 'guildless';
  return times > 0 ? 'fight' : 'buy';
}
