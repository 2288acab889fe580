import { getPriceBetween, sumTriples } from '#config/growth/costs';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import * as EquipProto from '#proxy/EquipProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { createRefundPreview, type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { maxHeroLevelOf } from '../heroes/leader';
import { findHero, heroesOf } from '../heroes/rosterOf';
import { pushHeroes } from '../heroes/strength';
import { changeEquip, type Equip, equipsOf, findEquip } from './equips';

export const equipListOf = (player: Player) => ({
  equipList: heroesOf(player).flatMap((hero) => equipsOf(player, hero)),
});

const equipRefundOf = (pieces: readonly Equip[]): EntityTriple[] =>
  sumTriples(...pieces.map((piece) => HeroEquipUtils.getRefund(piece)));

function resetEquips(player: Player, pieces: readonly Equip[]) {
  const clientReward = grant(player, equipRefundOf(pieces));
  for (const piece of pieces) changeEquip(player, piece, { level: 1, sectionLevel: 0 });
  pushHeroes(player, [findHero(player, pieces[0].heroUuid)]);
  return { clientReward };
}

type EquipGoal = Partial<Pick<Equip, 'uuid' | 'level' | 'sectionLevel'>>;

/**
 * Returns the piece that a request wants to upgrade, and the requested level and section. Requested values below the
 * current ones are replaced by the current ones.
 */
function upgradeStepOf(player: Player, { uuid, level = 0, sectionLevel = 0 }: EquipGoal) {
  const piece = findEquip(player, uuid);
  return { piece, level: Math.max(level, piece.level), sectionLevel: Math.max(sectionLevel, piece.sectionLevel) };
}
type UpgradeStep = ReturnType<typeof upgradeStepOf>;

/**
 * Whether an upgrade is allowed. A piece can only advance to the next section, and only after it has reached the last
 * level of its current section. Its level is limited by the section and by the leader's level.
 */
function isStepAllowed({ piece, level, sectionLevel }: UpgradeStep, leaderLimit: number): boolean {
  const isNextSection = sectionLevel === piece.sectionLevel + 1 && HeroEquipUtils.isUpSectionLevel(piece);
  if (!isNextSection && sectionLevel > piece.sectionLevel) return false;
  return level === piece.level || level <= Math.min(leaderLimit, HeroEquipUtils.getMaxLevel(piece.code, sectionLevel));
}

const upgradePriceOf = ({ piece: { code, ...current }, level, sectionLevel }: UpgradeStep): EntityTriple[] =>
  sumTriples(
    getPriceBetween(current.level, level, (from) => HeroEquipUtils.getEquipLevelCfgCost(code, from + 1)),
    getPriceBetween(current.sectionLevel, sectionLevel, (from) => HeroEquipUtils.getUpSectionCost(code, from)),
  );

/**
 * Upgrades pieces to the given goals, for the price of the missing levels. A piece that is named twice is upgraded
 * once.
 */
function upgradeEquips(player: Player, goals: readonly EquipGoal[]) {
  const goalsByPiece = new Map(goals.map((goal) => [goal.uuid, goal]));
  const steps = Array.from(goalsByPiece.values(), (goal) => upgradeStepOf(player, goal));
  const pendingSteps = steps.filter(
    ({ piece, ...goalLevels }) => goalLevels.level > piece.level || goalLevels.sectionLevel > piece.sectionLevel,
  );
  const maxLevel = maxHeroLevelOf(player);
  if (!pendingSteps.every((step) => isStepAllowed(step, maxLevel))) throw new RequestError(ErrorCode.Capped);
  if (!pendingSteps.length) return {};
  const clientCost = pay(player, sumTriples(...pendingSteps.map(upgradePriceOf)));
  for (const { piece, level, sectionLevel } of pendingSteps) {
    if (level > piece.level) countProgress(player, TaskSubType.EquipUpGradeTimes, level - piece.level);
    changeEquip(player, piece, { level, sectionLevel });
  }
  pushHeroes(
    player,
    heroesOf(player).filter(({ uuid }) => pendingSteps.some(({ piece }) => piece.heroUuid === uuid)),
  );
  return { clientCost };
}

handleRequests(EquipProto, {
  GetEquipInfo: ({ player }) => equipListOf(player),

  EquipUpGrade: ({ player }, goal) => upgradeEquips(player, [goal]),
  EquipOneKeyUpGrade: ({ player }, { goals = [] }) => upgradeEquips(player, [...goals]),
  EquipUpSection: ({ player }, goal) => upgradeEquips(player, [goal]),

  RollBackEquipPreview: ({ player }, { uuid }) => createRefundPreview(equipRefundOf([findEquip(player, uuid)])),
  RollBackEquip: ({ player }, { uuid }) => resetEquips(player, [findEquip(player, uuid)]),
  OneKeyRollBackEquipPreview: ({ player }, { heroUuid }) =>
    createRefundPreview(equipRefundOf(equipsOf(player, findHero(player, heroUuid)))),
  OneKeyRollBackEquip: ({ player }, { heroUuid }) => resetEquips(player, equipsOf(player, findHero(player, heroUuid))),
});
