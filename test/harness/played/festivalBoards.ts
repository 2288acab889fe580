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
import { currentLapPrize } from '#rules/activities/dice';
import { cakesToEat, isReached, MoonCakeOperation, nextPresent } from '#rules/activities/moonCakes';
import { MoonTreeOperation } from '#rules/activities/moonTree';
import { RINGS } from '#rules/activities/rings';
import { amountOf, canPay, type Triple } from '#sandbox/common/trade';
import { contentOf, rowsOf } from '#sandbox/features/activity/activity';
import { runOf } from '#sandbox/features/activity/runs';
import { readMails } from '../readMails';
import type { SimulatedPlayer } from '../SimulatedPlayer';

const operate = ({ ask }: SimulatedPlayer, code: Code, args: object = {}): void =>
  ask(Operate, { code, jsonArgs: JSON.stringify(args) });

const ownedOf = ({ player }: SimulatedPlayer, code: number): number => amountOf(player, Entity.EEntityTypeItem, code);

function driveRings(newcomer: SimulatedPlayer): void {
  const { player, ask } = newcomer;
  for (const code of RINGS) {
    const run = runOf(player, code);
    if (!run) continue;
    const [cost, , star] = contentOf(code);
    while (canPay(player, cost)) operate(newcomer, code, { times: 1 });
    const { luck } = run.state as { luck: number };
    if (star && luck >= star[0]) ask(Claim, { code, jsonArgs: '{}' });
  }
}

function throwDice(newcomer: SimulatedPlayer): void {
  const run = runOf(newcomer.player, Code.DiceBoard);
  if (!run) return;
  const [, cost, , presents] = rowsOf(Code.DiceBoard);
  while (canPay(newcomer.player, cost)) operate(newcomer, Code.DiceBoard, { times: 1 });
  const state = run.state as Parameters<typeof currentLapPrize>[1];
  for (
    let lap = currentLapPrize(presents, state);
    lap.status === REWARD_STATUS.AVAILABLE;
    lap = currentLapPrize(presents, state)
  ) {
    newcomer.ask(Claim, { code: Code.DiceBoard, jsonArgs: JSON.stringify({ round: lap.needed }) });
  }
}

/** Opens one jar after another, and goes down a floor as soon as the treasure is found. */
function smashJars(newcomer: SimulatedPlayer): void {
  const code = Code.NanGuaDeng;
  const cellar = runOf(newcomer.player, code)?.state as
    | { layerNum: number; zMap: number[]; isFound: boolean }
    | undefined;
  if (!cellar) return;
  const cost = contentOf(code)[6];
  while (canPay(newcomer.player, cost)) {
    if (cellar.isFound) operate(newcomer, code, { next: cellar.layerNum + 1 });
    operate(newcomer, code, { index: cellar.zMap.indexOf(0) });
  }
}

interface Tree {
  since: number;
  bought: number[];
  costs: Record<number, Triple>;
}

/**
 * Harvests three times a day. The longest interval is 8 hours although the night is longer, because the tree stops
 * producing after that time.
 */
function fellTree(newcomer: SimulatedPlayer): void {
  const state = runOf(newcomer.player, Code.CutDownTrees)?.state as Tree | undefined;
  if (!state) return;
  if (!state.bought.length && canPay(newcomer.player, [state.costs[2]]))
    operate(newcomer, Code.CutDownTrees, { operType: MoonTreeOperation.BuyTool, id: 2 });
  for (const hours of [8, 6, 5]) {
    state.since = newcomer.player.now - hours * HOUR;
    operate(newcomer, Code.CutDownTrees, { operType: MoonTreeOperation.Harvest });
  }
}

function eatCakes(newcomer: SimulatedPlayer): void {
  const run = runOf(newcomer.player, Code.MoonCakeEating);
  if (!run) return;
  const content = contentOf(Code.MoonCakeEating);
  for (const [code] of content[0]) {
    for (let owned = ownedOf(newcomer, code); owned > 0; owned = ownedOf(newcomer, code)) {
      operate(newcomer, Code.MoonCakeEating, { operType: MoonCakeOperation.Eat, code, num: cakesToEat(owned) });
    }
  }
  const data = run.state as Parameters<typeof isReached>[1];
  for (let next = nextPresent(content, data); next && isReached(next, data); next = nextPresent(content, data)) {
    operate(newcomer, Code.MoonCakeEating, { operType: MoonCakeOperation.TakePresent, id: next[0] });
  }
}

/** Fights one ghost after another, until one of them is too strong. */
function huntGhosts(newcomer: SimulatedPlayer): void {
  const code = Code.HalloweenBattle;
  const ladder = runOf(newcomer.player, code)?.state as { currentId: number; stages: number[] } | undefined;
  if (!ladder) return;
  newcomer.ask(Look, { code });
  for (let last = 0; last < ladder.currentId && ladder.currentId <= ladder.stages.length; ) {
    last = ladder.currentId;
    operate(newcomer, code);
  }
}

function race(newcomer: SimulatedPlayer): void {
  const { player } = newcomer;
  if (!runOf(player, Code.ResourceRanking)) return;
  const num = ownedOf(newcomer, rowsOf(Code.NationalExchange)[0]);
  if (num) operate(newcomer, Code.NationalExchange, { num });
  player.world.jobs.runDue(nextDay(player.now));
  readMails(newcomer, Mail.EMailTypeRankingTypeActivity23Player, Mail.EMailTypeRankingTypeActivity23Guild);
}

/** Plays all festival activities of the week. */
export default (newcomer: SimulatedPlayer): void => {
  for (const play of [driveRings, throwDice, smashJars, fellTree, eatCakes, huntGhosts, race]) play(newcomer);
};
