import { drawByWeight } from '#config/drawByWeight';
import { scaleAmounts } from '#config/growth/costs';
import { isLegendToy, isOrangeOrBetterToy } from '#config/growth/gear/toys';
import { ToyMakerEntryLO, ToyMakerGradeLO, ToyMakerPoolLO } from '#config/tables/toy';
import { BROADCAST } from '#define/Chat';
import { FREE_GRAB_INTERVAL, GUARANTEED_GRAB_INTERVAL, MAX_GRABS, ToyMachineType } from '#define/ToyMaker';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import * as ToyMakerProto from '#proxy/ToyMakerProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { broadcast } from '../chat/broadcast';

const { Common, Senior } = ToyMachineType;

const machineStateOf = playerState('toyMaker', () => ({
  /** Number of times that the player has used each toy machine, by machine code. */
  grabs: { [Common]: 0, [Senior]: 0 } as Record<number, number>,
  /** Time of the next free grab, in epoch seconds. */
  freeDt: 0,
  point: 0,
  grade: 1,
}));

/** Whether the next grab at the common machine is free. */
export const hasFreeGrab = (player: Player): boolean => player.now >= machineStateOf(player).freeDt;

/**
 * Returns the state of a machine. Both machines share one progress track, which is only sent with the common machine.
 */
function machineInfoOf(player: Player, code: number) {
  const { grabs, freeDt, point, grade } = machineStateOf(player);
  const info = { code, hTimes: grabs[code] };
  if (code !== Common) return info;
  const isFree = hasFreeGrab(player);
  return { ...info, cTimes: isFree ? 1 : 0, freeDt: isFree ? 0 : freeDt, point, grade };
}

const allMachineInfos = (player: Player) => [machineInfoOf(player, Common), machineInfoOf(player, Senior)];

const isToy = ([type]: EntityTriple): boolean => type === Entity.EEntityTypeHeroArtifact;

function drawReward(code: number, isWanted: (reward: EntityTriple) => boolean = () => true): readonly EntityTriple[] {
  const candidates = ToyMakerPoolLO.store
    .getValues()
    .flatMap(({ type, weight, rewards }) => (type === code ? { weight, rewards: rewards?.triples ?? [] } : []))
    .filter(({ rewards }) => rewards.some(isWanted));
  return drawByWeight(candidates, ({ weight }) => weight, Math.random())?.rewards ?? [];
}

handleRequests(ToyMakerProto, {
  GetToyMakerInfo: ({ player }) => ({ infos: allMachineInfos(player) }),

  GrabToy({ player }, { code = 0, num = 0 }) {
    const machine = ToyMakerEntryLO.get(code);
    if (!machine || num < 1 || num > MAX_GRABS) throw new RequestError(ErrorCode.DamagedRequest);
    const ownState = machineStateOf(player);
    // A grab can only be free if it is the only one in the request.
    const isFree = code === Common && num === 1 && hasFreeGrab(player);
    const clientCost = isFree ? {} : pay(player, scaleAmounts(machine.itemCosts?.triples ?? [], num));
    if (isFree) ownState.freeDt = player.now + FREE_GRAB_INTERVAL;
    const prizes = Array.from({ length: num }, () => {
      // The player's first grab always gives a toy, to show what the machine is for.
      const isFirstGrab = ownState.grabs[Common] + ownState.grabs[Senior] === 0;
      ownState.grabs[code]++;
      if (code === Senior && ownState.grabs[code] % GUARANTEED_GRAB_INTERVAL === 0)
        return drawReward(code, isOrangeOrBetterToy);
      return drawReward(code, isFirstGrab ? isToy : undefined);
    });
    for (const toy of prizes.flat().filter(isLegendToy)) broadcast(player, BROADCAST.FinestToy, toy);
    ownState.point += machine.point * num;
    countProgress(player, code === Common ? TaskSubType.ToyMakerEntryTimes : TaskSubType.ToyMakerEntryTimes2, num);
    return { clientCost, clientReward: grant(player, prizes.flat()), infos: allMachineInfos(player) };
  },

  GetToyMakerGradeReward({ player }, { grade = 0 }) {
    const ownState = machineStateOf(player);
    const row = ToyMakerGradeLO.get(ownState.grade);
    if (grade !== ownState.grade) return { infos: allMachineInfos(player) };
    if (!row || ownState.point < row.point) throw new RequestError(ErrorCode.NotEnough);
    ownState.point -= row.point;
    // The last reward can be earned any number of times, because the grade no longer rises.
    if (ToyMakerGradeLO.get(ownState.grade + 1)) ownState.grade++;
    return { clientReward: grant(player, row.rewards?.triples ?? []), infos: allMachineInfos(player) };
  },
});
