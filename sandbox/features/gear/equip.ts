import { priceBetween, sumTriples } from '#config/growth/costs';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import * as EquipProto from '#proxy/EquipProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay, refundPreview, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { leaderLimit } from '../heroes/leader';
import { findHero, heroesOf } from '../heroes/roster';
import { pushHeroes } from '../heroes/strength';
import { changeEquip, type Equip, equipsOf, findEquip } from './equips';

export const equips = (player: Player) => ({ equipList: heroesOf(player).flatMap((hero) => equipsOf(player, hero)) });

const refundOf = (pieces: readonly Equip[]): Triple[] =>
  sumTriples(...pieces.map((piece) => HeroEquipUtils.getRefund(piece)));

function reset(player: Player, pieces: readonly Equip[]) {
  const clientReward = grant(player, refundOf(pieces));
  for (const piece of pieces) changeEquip(player, piece, { level: 1, sectionLevel: 0 });
  pushHeroes(player, [findHero(player, pieces[0].heroUuid)]);
  return { clientReward };
}

type Goal = Partial<Pick<Equip, 'uuid' | 'level' | 'sectionLevel'>>;

/** Returns a piece with the level and section that it is to reach. They are never lower than the current ones. */
function stepOf(player: Player, { uuid, level = 0, sectionLevel = 0 }: Goal) {
  const piece = findEquip(player, uuid);
  return { piece, level: Math.max(level, piece.level), sectionLevel: Math.max(sectionLevel, piece.sectionLevel) };
}
type Step = ReturnType<typeof stepOf>;

/**
 * Whether an upgrade is allowed. A piece can only move on by one section, and only from the last level of the current
 * one. Its level is limited by the section and by the leader's level.
 */
function isAllowed({ piece, level, sectionLevel }: Step, leaderLimit: number): boolean {
  const isNext = sectionLevel === piece.sectionLevel + 1 && HeroEquipUtils.isUpSectionLevel(piece);
  if (!isNext && sectionLevel > piece.sectionLevel) return false;
  return level === piece.level || level <= Math.min(leaderLimit, HeroEquipUtils.getMaxLevel(piece.code, sectionLevel));
}

const priceOf = ({ piece: { code, ...now }, level, sectionLevel }: Step): Triple[] =>
  sumTriples(
    priceBetween(now.level, level, (from) => HeroEquipUtils.getEquipLevelCfgCost(code, from + 1)),
    priceBetween(now.sectionLevel, sectionLevel, (from) => HeroEquipUtils.getUpSectionCost(code, from)),
  );

/**
 * Upgrades pieces to the given goals, for the price of the missing levels. A piece that is named twice is upgraded
 * once.
 */
function raise(player: Player, goals: readonly Goal[]) {
  const byPiece = new Map(goals.map((goal) => [goal.uuid, goal]));
  const steps = Array.from(byPiece.values(), (goal) => stepOf(player, goal));
  const open = steps.filter(({ piece, ...to }) => to.level > piece.level || to.sectionLevel > piece.sectionLevel);
  const limit = leaderLimit(player);
  if (!open.every((step) => isAllowed(step, limit))) throw new RequestError(ErrorCode.Capped);
  if (!open.length) return {};
  const clientCost = pay(player, sumTriples(...open.map(priceOf)));
  for (const { piece, level, sectionLevel } of open) {
    if (level > piece.level) countProgress(player, TaskSubType.EquipUpGradeTimes, level - piece.level);
    changeEquip(player, piece, { level, sectionLevel });
  }
  pushHeroes(
    player,
    heroesOf(player).filter(({ uuid }) => open.some(({ piece }) => piece.heroUuid === uuid)),
  );
  return { clientCost };
}

handleRequests(EquipProto, {
  GetEquipInfo: ({ player }) => equips(player),

  EquipUpGrade: ({ player }, goal) => raise(player, [goal]),
  EquipOneKeyUpGrade: ({ player }, { goals = [] }) => raise(player, [...goals]),
  EquipUpSection: ({ player }, goal) => raise(player, [goal]),

  RollBackEquipPreview: ({ player }, { uuid }) => refundPreview(refundOf([findEquip(player, uuid)])),
  RollBackEquip: ({ player }, { uuid }) => reset(player, [findEquip(player, uuid)]),
  OneKeyRollBackEquipPreview: ({ player }, { heroUuid }) =>
    refundPreview(refundOf(equipsOf(player, findHero(player, heroUuid)))),
  OneKeyRollBackEquip: ({ player }, { heroUuid }) => reset(player, equipsOf(player, findHero(player, heroUuid))),
});
