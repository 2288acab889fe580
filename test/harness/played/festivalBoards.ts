import { nextDay } from '#define/days';
import { REWARD_STATUS } from '#define/Reward';
import { HOUR } from '#define/Time';
import {
  GetCommonReward_Activity_C2S as Claim,
  EActivityType_Activity_Enum as Code,
  GetCommonActivityInfo_Activity_C2S as Look,
  DoCommonOperation_Activity_C2S as Operate,
} from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { getCurrentLapPrize } from '#rules/activities/dice';
import { countCakesToEat, getNextPresent, isPresentReached, MoonCakeOperation } from '#rules/activities/moonCakes';
import { MoonTreeOperation } from '#rules/activities/moonTree';
import { PRIZE_RING_CODES } from '#rules/activities/rings';
import { amountOf, canPay, type EntityTriple } from '#sandbox/common/trade';
import { contentOf, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { readMails } from '../readMails';
import type { SimulatedPlayer } from '../SimulatedPlayer';

const sendOperation = ({ ask }: SimulatedPlayer, code: Code, args: object = {}): void =>
  ask(Operate, { code, jsonArgs: JSON.stringify(args) });

const itemCountOf = ({ player }: SimulatedPlayer, code: number): number =>
  amountOf(player, Entity.EEntityTypeItem, code);

function spinPrizeRings(newcomer: SimulatedPlayer): void {
  const { player, ask } = newcomer;
  for (const code of PRIZE_RING_CODES) {
    const run = runOf(player, code);
    if (!run) continue;
    const [cost, , star] = contentOf(code);
    while (canPay(player, cost)) sendOperation(newcomer, code, { times: 1 });
    const { luck } = run.state as { luck: number };
    if (star && luck >= star[0]) ask(Claim, { code, jsonArgs: '{}' });
  }
}

function rollDice(newcomer: SimulatedPlayer): void {
  const run = runOf(newcomer.player, Code.DiceBoard);
  if (!run) return;
  const [, cost, , lapPrizes] = rowsOf(Code.DiceBoard);
  while (canPay(newcomer.player, cost)) sendOperation(newcomer, Code.DiceBoard, { times: 1 });
  const state = run.state as Parameters<typeof getCurrentLapPrize>[1];
  for (
    let lap = getCurrentLapPrize(lapPrizes, state);
    lap.status === REWARD_STATUS.AVAILABLE;
    lap = getCurrentLapPrize(lapPrizes, state)
  ) {
    newcomer.ask(Claim, { code: Code.DiceBoard, jsonArgs: JSON.stringify({ round: lap.needed }) });
  }
}

/** Opens one jar after another, and goes down a floor as soon as the treasure is found. */
function openJars(newcomer: SimulatedPlayer): void {
  const code = Code.NanGuaDeng;
  const jarState = runOf(newcomer.player, code)?.state as
    | { layerNum: number; zMap: number[]; isFound: boolean }
    | undefined;
  if (!jarState) return;
  const cost = contentOf(code)[6];
  while (canPay(newcomer.player, cost)) {
    if (jarState.isFound) sendOperation(newcomer, code, { next: jarState.layerNum + 1 });
    sendOperation(newcomer, code, { index: jarState.zMap.indexOf(0) });
  }
}

interface MoonTreeState {
  since: number;
  bought: number[];
  costs: Record<number, EntityTriple>;
}

/**
 * Harvests three times a day, after 8, 6 and 5 hours. The night is longer than 8 hours, but the tree stops producing
 * after that time.
 */
function harvestMoonTree(newcomer: SimulatedPlayer): void {
  const state = runOf(newcomer.player, Code.CutDownTrees)?.state as MoonTreeState | undefined;
  if (!state) return;
  if (!state.bought.length && canPay(newcomer.player, [state.costs[2]]))
    sendOperation(newcomer, Code.CutDownTrees, { operType: MoonTreeOperation.BuyTool, id: 2 });
  for (const hours of [8, 6, 5]) {
    state.since = newcomer.player.now - hours * HOUR;
    sendOperation(newcomer, Code.CutDownTrees, { operType: MoonTreeOperation.Harvest });
  }
}

function eatCakes(newcomer: SimulatedPlayer): void {
  const run = runOf(newcomer.player, Code.MoonCakeEating);
  if (!run) return;
  const content = contentOf(Code.MoonCakeEating);
  for (const [code] of content[0]) {
    for (let owned = itemCountOf(newcomer, code); owned > 0; owned = itemCountOf(newcomer, code)) {
      sendOperation(newcomer, Code.MoonCakeEating, {
        operType: MoonCakeOperation.Eat,
        code,
        num: countCakesToEat(owned),
      });
    }
  }
  const data = run.state as Parameters<typeof isPresentReached>[1];
  for (
    let next = getNextPresent(content, data);
    next && isPresentReached(next, data);
    next = getNextPresent(content, data)
  ) {
    sendOperation(newcomer, Code.MoonCakeEating, { operType: MoonCakeOperation.TakePresent, id: next[0] });
  }
}

/** Fights one ghost after another, until one of them is too strong. */
function fightGhosts(newcomer: SimulatedPlayer): void {
  const code = Code.HalloweenBattle;
  const battleState = runOf(newcomer.player, code)?.state as { currentId: number; stages: number[] } | undefined;
  if (!battleState) return;
  newcomer.ask(Look, { code });
  for (let previousId = 0; previousId < battleState.currentId && battleState.currentId <= battleState.stages.length; ) {
    previousId = battleState.currentId;
    sendOperation(newcomer, code);
  }
}

function playResourceRanking(newcomer: SimulatedPlayer): void {
  const { player } = newcomer;
  if (!runOf(player, Code.ResourceRanking)) return;
  const num = itemCountOf(newcomer, rowsOf(Code.NationalExchange)[0]);
  if (num) sendOperation(newcomer, Code.NationalExchange, { num });
  player.world.jobs.runDueJobs(nextDay(player.now));
  readMails(newcomer, Mail.EMailTypeRankingTypeActivity23Player, Mail.EMailTypeRankingTypeActivity23Guild);
}

/** Plays all festival activities of the week. */
export default (newcomer: SimulatedPlayer): void => {
  for (const playActivity of [
    spinPrizeRings,
    rollDice,
    openJars,
    harvestMoonTree,
    eatCakes,
    fightGhosts,
    playResourceRanking,
  ])
    playActivity(newcomer);
};
