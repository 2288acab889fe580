import type { UnlockCondition } from '#config/schema/columnTypes';
import { TaskLO } from '#config/tables/task';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';

/** One part of a condition: a single kind of value, and the amount that is required. */
export interface Requirement {
  readonly kind: Unlock;
  readonly value: number;
}

/**
 * Kinds of conditions that combine several simple kinds. The simple kinds are in the order of the condition's values.
 */
const COMPOUND_KINDS: Partial<Record<Unlock, readonly Unlock[]>> = {
  [Unlock.LevelOrVipLevel]: [Unlock.Level, Unlock.VipLevel],
  [Unlock.LevelAndVipLevel]: [Unlock.Level, Unlock.VipLevel],
  [Unlock.VipLevelTask]: [Unlock.VipLevel, Unlock.Task],
  [Unlock.LevelAndServerOpenDay]: [Unlock.Level, Unlock.ServerOpenDay],
  [Unlock.LevelAndGuildLevelAndServerOpenDay]: [Unlock.Level, Unlock.GuildLevel, Unlock.ServerOpenDay],
  [Unlock.LevelAndGuildLevel]: [Unlock.Level, Unlock.GuildLevel],
  [Unlock.ServerOpenDayAndRoleSectionLevel]: [Unlock.ServerOpenDay, Unlock.RoleSectionLevel],
};

export const simpleKindsOf = (kind: Unlock): readonly Unlock[] => COMPOUND_KINDS[kind] ?? [kind];

/**
 * Evaluates a condition. Returns all its requirements, the requirements that aren't met, whether a single requirement
 * is enough, and whether the condition is met.
 */
export function evaluateCondition(condition: UnlockCondition, isMet: (kind: Unlock, value: number) => boolean) {
  const kind: Unlock = condition[0];
  const isAnyEnough = kind === Unlock.LevelOrVipLevel;
  const demands = simpleKindsOf(kind).map(
    (simpleKind, i): Requirement => ({ kind: simpleKind, value: condition[i + 1] ?? 0 }),
  );
  const missing = demands.filter((demand) => !isMet(demand.kind, demand.value));
  return { demands, missing, isAnyEnough, allow: missing.length < (isAnyEnough ? demands.length : 1) };
}

const requirementTexts: Partial<Record<Unlock, (value: number) => string>> = {
  [Unlock.Level]: (level) => `人物等级达到${level}级`,
  [Unlock.VipLevel]: (level) => `VIP等级达到${level}级`,
  [Unlock.GuildLevel]: (level) => `联盟等级达到${level}级`,
  [Unlock.ChampionNum]: (floor) => `通关荣耀之塔第${floor}层`,
  [Unlock.Task]: (code) => `完成任务“${TaskLO.get(code)?.name ?? code}”`,
  [Unlock.HeroLevel]: (level) => `英雄等级达到${level}级`,
  [Unlock.ServerOpenDay]: (days) => `开服满${days}天`,
  [Unlock.RoleSectionLevel]: (section) => `主人阶级达到${section}阶`,
  [Unlock.HangUpSection]: (stage) => `通关第${stage}关`,
};

/** Text that tells the player what is missing for a condition. */
export function createLockTip(missing: readonly Requirement[], isAnyEnough: boolean): string {
  const parts = missing.map(({ kind, value }) => requirementTexts[kind]?.(value));
  return parts.includes(undefined) ? '敬请期待' : `${parts.join(isAnyEnough ? '或' : '且')}后开启`;
}
