import { crystalTargetOf } from '#config/crystalTower';
import { drawByWeight } from '#config/drawByWeight';
import { times } from '#config/growth/costs';
import { CrystalTowerLO } from '#config/tables/challenge';
import { MOST_CRYSTALS } from '#define/CrystalTower';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as CrystalTowerProto from '#proxy/CrystalTowerProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { type Offer, sell, soldTo } from '#sandbox/common/sales';
import { countProgress, raiseProgress } from '#sandbox/common/taskProgress';
import { canPay, grant, pay, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { CrystalError } from '#sandbox/errors/crystalTower';
import { isModuleOpen } from './player/unlocks';

export const towerOf = playerState('crystalTower', () => ({ opened: {} as Record<number, number>, grade: 1 }));

/** Offer to exchange some crystals of the next lower colour for one crystal. */
const offerOf = ({ code, costs, exchange }: CrystalTowerLO): Offer => ({
  id: `crystal/${code}`,
  rewards: costs?.triples ?? [],
  costs: exchange?.triples ?? [],
});

function infoOf(player: Player) {
  const { opened, grade } = towerOf(player);
  const crystals = CrystalTowerLO.store
    .getValues()
    .map((kind) => ({ code: kind.code, opened: opened[kind.code] ?? 0, exchanged: soldTo(player, offerOf(kind)) }));
  return { info: { crystals, grade } };
}

function kindOf(player: Player, code: number): CrystalTowerLO {
  if (!isModuleOpen(player, Module.CrystalTower)) throw new RequestError(CrystalError.Locked);
  const kind = CrystalTowerLO.get(code);
  if (!kind) throw new RequestError(ErrorCode.DamagedRequest);
  return kind;
}

const draw = ({ prizes = [] }: CrystalTowerLO): readonly Triple[] => {
  const drawn = drawByWeight(prizes, ([, weight]) => weight, Math.random());
  return drawn ? [drawn[0]] : [];
};

handleRequests(CrystalTowerProto, {
  GetCrystalTowerInfo: ({ player }) => infoOf(player),

  OpenCrystal({ player }, { code = 0, num = 0, opened: known = 0 }) {
    const kind = kindOf(player, code);
    if (num < 1 || num > MOST_CRYSTALS) throw new RequestError(ErrorCode.DamagedRequest);
    const { opened } = towerOf(player);
    if (known !== (opened[code] ?? 0)) return infoOf(player);
    const costs = times(kind.costs?.triples ?? [], num);
    if (!canPay(player, costs)) throw new RequestError(CrystalError.NoCrystal);
    const clientCost = pay(player, costs);
    const prizes = Array.from({ length: num }, () => draw(kind)).flat();
    const clientReward = grant(player, [...prizes, ...times(kind.points?.triples ?? [], num)]);
    opened[code] = known + num;
    countProgress(player, TaskSubType.CrystalTowerOpenTowerBox, num);
    return { clientCost, clientReward, ...infoOf(player) };
  },

  ExchangeCrystal({ player }, { code = 0, num, exchanged: done }) {
    const kind = kindOf(player, code);
    if (!kind.exchange) throw new RequestError(ErrorCode.DamagedRequest);
    if (!canPay(player, times(kind.exchange.triples, num ?? 0))) throw new RequestError(CrystalError.NoCrystal);
    return { ...sell(player, offerOf(kind), { num, done }), ...infoOf(player) };
  },

  GetCrystalTowerReward({ player }, { grade = 0 }) {
    const own = towerOf(player);
    if (grade !== own.grade) return infoOf(player);
    const { costs, rewards } = crystalTargetOf(grade) ?? {};
    if (!costs || !canPay(player, costs.triples)) throw new RequestError(CrystalError.NoPoints);
    const clientCost = pay(player, costs.triples);
    const clientReward = grant(player, rewards?.triples ?? []);
    own.grade++;
    raiseProgress(player, TaskSubType.CrystalTowerGrade, grade);
    return { clientCost, clientReward, ...infoOf(player) };
  },
});
