/*
 * Answers requests to open crystals for random prizes, to exchange crystals and to claim the
 * reward of the current grade. The state holds the opened crystals by code and the grade, while
 * exchanges are counted as purchases of an offer. Requests to open or claim carry the count or
 * grade that the client knows; if it is outdated, they change nothing and return the current info.
 * Otherwise the handlers check, pay, grant and update the state in this order, and build the info
 * last.
 */
import { crystalTargetOf } from '#config/crystalTower';
import { drawByWeight } from '#config/drawByWeight';
import { scaleAmounts } from '#config/growth/costs';
import { CrystalTowerLO } from '#config/tables/challenge';
import { MAX_CRYSTALS_AT_ONCE } from '#define/CrystalTower';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as CrystalTowerProto from '#proxy/CrystalTowerProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countPurchases, type Offer, sell } from '#sandbox/common/sales';
import { countProgress, raiseProgress } from '#sandbox/common/taskProgress';
import { canPay, type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { CrystalError } from '#sandbox/errors/crystalTower';
import { isModuleOpen } from './player/unlocks';

/**
 * A code missing from `opened` means 0. `grade` is the next one to be claimed, not the last one
 * claimed.
 */
export const crystalTowerOf = playerState('crystalTower', () => ({ opened: {} as Record<number, number>, grade: 1 }));

/** Offer to exchange some crystals of the next lower colour for one crystal. */
const exchangeOfferOf = ({ code, costs, exchange }: CrystalTowerLO): Offer => ({
  id: `crystal/${code}`,
  rewards: costs?.triples ?? [],
  costs: exchange?.triples ?? [],
});

function towerInfoOf(player: Player) {
  const { opened, grade } = crystalTowerOf(player);
  const crystals = CrystalTowerLO.store.getValues().map((crystal) => ({
    code: crystal.code,
    opened: opened[crystal.code] ?? 0,
    exchanged: countPurchases(player, exchangeOfferOf(crystal)),
  }));
  return { info: { crystals, grade } };
}

function requireCrystal(player: Player, code: number): CrystalTowerLO {
  if (!isModuleOpen(player, Module.CrystalTower)) throw new RequestError(CrystalError.Locked);
  const crystal = CrystalTowerLO.get(code);
  if (!crystal) throw new RequestError(ErrorCode.DamagedRequest);
  return crystal;
}

const drawPrize = ({ prizes = [] }: CrystalTowerLO): readonly EntityTriple[] => {
  // Each prize is a pair of the goods and their weight. If nothing is drawn, the empty list
  // vanishes in the caller's `flat`.
  const prize = drawByWeight(prizes, ([, weight]) => weight, Math.random());
  return prize ? [prize[0]] : [];
};

handleRequests(CrystalTowerProto, {
  GetCrystalTowerInfo: ({ player }) => towerInfoOf(player),

  OpenCrystal({ player }, { code = 0, num = 0, opened: expectedCount = 0 }) {
    const crystal = requireCrystal(player, code);
    if (num < 1 || num > MAX_CRYSTALS_AT_ONCE) throw new RequestError(ErrorCode.DamagedRequest);
    const { opened } = crystalTowerOf(player);
    // This keeps a repeated request from paying twice. Opening 5 with a known count of 10 stores
    // 15, so the same request sent again still says 10 and only gets the info.
    if (expectedCount !== (opened[code] ?? 0)) return towerInfoOf(player);
    const costs = scaleAmounts(crystal.costs?.triples ?? [], num);
    if (!canPay(player, costs)) throw new RequestError(CrystalError.NoCrystal);
    const clientCost = pay(player, costs);
    // Every crystal gets its own draw, whereas the points are fixed per crystal and simply
    // multiplied by `num`.
    const prizes = Array.from({ length: num }, () => drawPrize(crystal)).flat();
    const clientReward = grant(player, [...prizes, ...scaleAmounts(crystal.points?.triples ?? [], num)]);
    opened[code] = expectedCount + num;
    countProgress(player, TaskSubType.CrystalTowerOpenTowerBox, num);
    return { clientCost, clientReward, ...towerInfoOf(player) };
  },

  ExchangeCrystal({ player }, { code = 0, num, exchanged: done }) {
    const crystal = requireCrystal(player, code);
    if (!crystal.exchange) throw new RequestError(ErrorCode.DamagedRequest);
    // Checked here so that missing crystals give this feature's own error. `sell` still receives
    // `num` and `done` as the client sent them.
    if (!canPay(player, scaleAmounts(crystal.exchange.triples, num ?? 0)))
      throw new RequestError(CrystalError.NoCrystal);
    // The parts are evaluated from left to right, so the info is read after the sale.
    return { ...sell(player, exchangeOfferOf(crystal), { num, done }), ...towerInfoOf(player) };
  },

  GetCrystalTowerReward({ player }, { grade = 0 }) {
    const tower = crystalTowerOf(player);
    if (grade !== tower.grade) return towerInfoOf(player);
    const { costs, rewards } = crystalTargetOf(grade) ?? {};
    // A grade without a target has no costs and ends here as well, with the same error as missing
    // points.
    if (!costs || !canPay(player, costs.triples)) throw new RequestError(CrystalError.NoPoints);
    const clientCost = pay(player, costs.triples);
    const clientReward = grant(player, rewards?.triples ?? []);
    tower.grade++;
    // Reports the grade just claimed, not the raised one: claiming grade 3 stores 4 and reports 3.
    raiseProgress(player, TaskSubType.CrystalTowerGrade, grade);
    return { clientCost, clientReward, ...towerInfoOf(player) };
  },
});
