import { priceBetween, sumTriples } from '#config/growth/costs';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import * as EquipProto from '#proxy/EquipProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { happened } from '#sandbox/common/deeds';
import { grant, pay, previewOf, type Triple } from '#sandbox/common/trade';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import { feature } from '#sandbox/core/Feature';
import type { Player } from '#sandbox/core/Player';
import { leaderLimit } from '../heroes/leader';
import { findHero, heroesOf } from '../heroes/roster';
import { tellHeroes } from '../heroes/strength';
import { changeEquip, type Equip, equipsOf, findEquip } from './equips';

export const equips = (player: Player) => ({ equipList: heroesOf(player).flatMap((hero) => equipsOf(player, hero)) });

const refundOf = (pieces: readonly Equip[]): Triple[] =>
  sumTriples(...pieces.map((piece) => HeroEquipUtils.getRefund(piece)));

function reset(player: Player, pieces: readonly Equip[]) {
  const clientReward = grant(player, refundOf(pieces));
  for (const piece of pieces) changeEquip(player, piece, { level: 1, sectionLevel: 0 });
  tellHeroes(player, [findHero(player, pieces[0].heroUuid)]);
  return { clientReward };
}

/** The price of the levels that the pieces lack. */
function raise(player: Player, goals: readonly { uuid?: string; level?: number }[]) {
  const steps = goals.map(({ uuid, level = 0 }) => ({ piece: findEquip(player, uuid), level }));
  const open = steps.filter(({ piece, level }) => level > piece.level);
  const limit = leaderLimit(player);
  const isAllowed = open.every(
    ({ piece, level }) => level <= Math.min(limit, HeroEquipUtils.getMaxLevel(piece.code, piece.sectionLevel)),
  );
  if (!isAllowed) throw new Refusal(ErrorCode.Capped);
  if (!open.length) return {};
  const prices = open.map(({ piece, level }) =>
    priceBetween(piece.level, level, (from) => HeroEquipUtils.getEquipLevelCfgCost(piece.code, from + 1)),
  );
  const clientCost = pay(player, sumTriples(...prices));
  for (const { piece, level } of open) happened(player, Deed.EquipUpGradeTimes, level - piece.level);
  for (const { piece, level } of open) changeEquip(player, piece, { level, sectionLevel: piece.sectionLevel });
  tellHeroes(
    player,
    heroesOf(player).filter(({ uuid }) => open.some(({ piece }) => piece.heroUuid === uuid)),
  );
  return { clientCost };
}

feature(EquipProto, {
  GetEquipInfo: ({ player }) => equips(player),

  EquipUpGrade: ({ player }, goal) => raise(player, [goal]),
  EquipOneKeyUpGrade: ({ player }, { goals = [] }) => raise(player, [...goals]),

  EquipUpSection({ player }, { uuid, sectionLevel = 0 }) {
    const piece = findEquip(player, uuid);
    if (sectionLevel <= piece.sectionLevel) return {};
    const isNext = sectionLevel === piece.sectionLevel + 1 && HeroEquipUtils.isUpSectionLevel(piece);
    if (!isNext) throw new Refusal(ErrorCode.Capped);
    const clientCost = pay(player, HeroEquipUtils.getUpSectionCost(piece.code, piece.sectionLevel));
    changeEquip(player, piece, { level: piece.level, sectionLevel });
    tellHeroes(player, [findHero(player, piece.heroUuid)]);
    return { clientCost };
  },

  RollBackEquipPreview: ({ player }, { uuid }) => previewOf(refundOf([findEquip(player, uuid)])),
  RollBackEquip: ({ player }, { uuid }) => reset(player, [findEquip(player, uuid)]),
  OneKeyRollBackEquipPreview: ({ player }, { heroUuid }) =>
    previewOf(refundOf(equipsOf(player, findHero(player, heroUuid)))),
  OneKeyRollBackEquip: ({ player }, { heroUuid }) => reset(player, equipsOf(player, findHero(player, heroUuid))),
});
