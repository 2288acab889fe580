import { drawByWeight } from '#config/drawByWeight';
import { times } from '#config/growth/costs';
import { isLegendToy, isOrangeOrBetterToy } from '#config/growth/gear/toys';
import { ToyMakerEntryLO, ToyMakerGradeLO, ToyMakerPoolLO } from '#config/tables/toy';
import { BROADCAST } from '#define/Chat';
import { FREE_GRAB_INTERVAL, GUARANTEED_GRAB_INTERVAL, MAX_GRABS, ToyMachineType } from '#define/ToyMaker';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import * as ToyMakerProto from '#proxy/ToyMakerProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { broadcast } from '../chat/broadcast';

const { Common, Senior } = ToyMachineType;

const state = playerState('toyMaker', () => ({
  /** Number of grabs, by machine. */
  grabs: { [Common]: 0, [Senior]: 0 } as Record<number, number>,
  /** Time of the next free grab, in epoch seconds. */
  freeDt: 0,
  point: 0,
  grade: 1,
}));

/** Whether the next grab at the common machine is free. */
export const hasFreeGrab = (player: Player): boolean => player.now >= state(player).freeDt;

/** Returns the state of a machine. Both share one progress track, whose state is only sent with the common machine. */
function infoOf(player: Player, code: number) {
  const { grabs, freeDt, point, grade } = state(player);
  const info = { code, hTimes: grabs[code] };
  if (code !== Common) return info;
  const isFree = hasFreeGrab(player);
  return { ...info, cTimes: isFree ? 1 : 0, freeDt: isFree ? 0 : freeDt, point, grade };
}

const infos = (player: Player) => [infoOf(player, Common), infoOf(player, Senior)];

const isToy = ([type]: Triple): boolean => type === Entity.EEntityTypeHeroArtifact;

function draw(code: number, isWanted: (reward: Triple) => boolean = () => true): readonly Triple[] {
  const pool = ToyMakerPoolLO.store
    .getValues()
    .flatMap(({ type, weight, rewards }) => (type === code ? { weight, rewards: rewards?.triples ?? [] } : []))
    .filter(({ rewards }) => rewards.some(isWanted));
  return drawByWeight(pool, ({ weight }) => weight, Math.random())?.rewards ?? [];
}

handleRequests(ToyMakerProto, {
  GetToyMakerInfo: ({ player }) => ({ infos: infos(player) }),

  GrabToy({ player }, { code = 0, num = 0 }) {
    const machine = ToyMakerEntryLO.get(code);
    if (!machine || num < 1 || num > MAX_GRABS) throw new RequestError(ErrorCode.DamagedRequest);
    const own = state(player);
    // A free grab can't be combined with others.
    const isFree = code === Common && num === 1 && hasFreeGrab(player);
    const clientCost = isFree ? {} : pay(player, times(machine.itemCosts?.triples ?? [], num));
    if (isFree) own.freeDt = player.now + FREE_GRAB_INTERVAL;
    const prizes = Array.from({ length: num }, () => {
      // The player's first grab always gives a toy, to show what the machine is for.
      const isFirst = own.grabs[Common] + own.grabs[Senior] === 0;
      own.grabs[code]++;
      if (code === Senior && own.grabs[code] % GUARANTEED_GRAB_INTERVAL === 0) return draw(code, isOrangeOrBetterToy);
      return draw(code, isFirst ? isToy : undefined);
    });
    for (const toy of prizes.flat().filter(isLegendToy)) broadcast(player, BROADCAST.FinestToy, toy);
    own.point += machine.point * num;
    countProgress(player, code === Common ? TaskSubType.ToyMakerEntryTimes : TaskSubType.ToyMakerEntryTimes2, num);
    return { clientCost, clientReward: grant(player, prizes.flat()), infos: infos(player) };
  },

  GetToyMakerGradeReward({ player }, { grade = 0 }) {
    const own = state(player);
    const row = ToyMakerGradeLO.get(own.grade);
    if (grade !== own.grade) return { infos: infos(player) };
    if (!row || own.point < row.point) throw new RequestError(ErrorCode.NotEnough);
    own.point -= row.point;
    // The last reward can be earned again and again.
    if (ToyMakerGradeLO.get(own.grade + 1)) own.grade++;
    return { clientReward: grant(player, row.rewards?.triples ?? []), infos: infos(player) };
  },
});
