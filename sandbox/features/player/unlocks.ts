import type { UnlockCondition } from '#config/schema/columnTypes';
import { UnlockLO } from '#config/tables/module';
import { evaluateCondition } from '#core/unlock/conditions';
import { dayOf } from '#define/days';
import { type MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { campaignState } from '../campaign/campaignState';
import { countPassedFloors } from '../champion/savedTowerState';
import { guildOf } from '../guild/guilds';
import { summonerOf } from '../heroes/leader';
import { heroesOf } from '../heroes/rosterOf';
import { levelAndExpOf } from './toPlayerInfo';
import { vipOf } from './vip';

type ConditionCheck = (player: Player, value: number) => boolean;

const conditionChecks: { [kind in Unlock]?: ConditionCheck } = {
  [Unlock.Enable]: (_player, value) => value !== 0,
  [Unlock.Level]: (player, level) => levelAndExpOf(player).level >= level,
  [Unlock.VipLevel]: (player, level) => vipOf(player).vipLevel >= level,
  [Unlock.ChampionNum]: (player, floors) => countPassedFloors(player) >= floors,
  [Unlock.GuildLevel]: (player, level) => (guildOf(player)?.level ?? 0) >= level,
  [Unlock.HeroLevel]: (player, minLevel) => heroesOf(player).some(({ level }) => level >= minLevel),
  [Unlock.ServerOpenDay]: ({ world }, days) => dayOf(world.now) - dayOf(world.accounts.openDt) >= days,
  [Unlock.RoleSectionLevel]: (player, section) => summonerOf(player).sectionLevel >= section,
  [Unlock.HangUpSection]: (player, stage) => campaignState(player).sectionId > stage,
};

/**
 * Registers the check for a type of unlock condition. This module can't import the features that contain the checks,
 * because those features import this module.
 */
export function registerConditionCheck(kind: Unlock, check: ConditionCheck): void {
  conditionChecks[kind] = check;
}

/** Whether the player meets a condition. Conditions that the server can't check count as not met. */
export function meetsCondition(player: Player, condition: UnlockCondition | undefined): boolean {
  if (!condition?.length) return true;
  return evaluateCondition(condition, (kind, value) => conditionChecks[kind]?.(player, value) ?? false).allow;
}

/** Whether the player has unlocked a module. Modules without a condition are always open. */
export const isModuleOpen = (player: Player, module: Module): boolean =>
  meetsCondition(player, UnlockLO.get(module)?.condition);

/** Throws if the player hasn't unlocked the module. */
export function requireOpen(player: Player, module: Module): void {
  if (!isModuleOpen(player, module)) throw new RequestError(ErrorCode.Locked);
}
