import { afterEach, beforeEach, expect, test } from 'vitest';
import { DailyTaskBoxRewardLO, TaskLO } from '#config/tables/task';
import { thing } from '#content/tables/things';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import * as Proto from '#proxy/TaskProto';
import { happened } from '#sandbox/deeds';
import { TaskError } from '#sandbox/refusals/task';
import { lendRows } from '#test/harness/lendRows';
import type { Neighbour } from '#test/harness/Neighbour';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';
import { come } from '../../visits';

const { TaskType_Task_Enum: Type, TaskSubType_Task_Enum: Deed } = Proto;

const HOURS = 3_600_000;
const points = { type: Entity.EEntityTypeExp, code: Exp.EExpTypeDailyTask };
const row = (code: number, type: number, subType: number, goal: number) => {
  const rewards = { triples: [[points.type, points.code, 20], thing('bone', 2)] };
  return [code, Object.assign(new TaskLO(), { code, type, subType, target: [goal], rewards })] as const;
};

let play: FeaturePlay;
let bob: Neighbour;
let endLoans: (() => void)[];

beforeEach(() => {
  play = playFeature();
  endLoans = [
    lendRows(TaskLO.store, [
      row(91, Type.Daily, Deed.ToyMakerEntryTimes, 3),
      row(92, Type.Week, Deed.ToyMakerEntryTimes, 3),
    ]),
    lendRows(DailyTaskBoxRewardLO.store, [
      [91, Object.assign(new DailyTaskBoxRewardLO(), { id: 91, exp: 20, rewards: { triples: [thing('coin')] } })],
    ]),
  ];
  bob = play.neighbour;
  signIn();
});
afterEach(() => {
  for (const end of endLoans) end();
  play.end();
});

function signIn(): void {
  const { player } = bob;
  player.world.transact(() => come(player));
  bob.ask(Proto.GetTaskModuleInfo_Task_C2S, {});
}

const grab = (times: number) => bob.player.world.transact(() => happened(bob.player, Deed.ToyMakerEntryTimes, times));
const keysOf = (type: number) =>
  (bob.ask(Proto.GetTaskInfo_Task_C2S, { type }) as Proto.GetTaskInfoR_Task_S2C).tasks
    ?.filter(({ code = 0 }) => code > 90)
    .map(({ key, isTarget }) => [key, isTarget]);
const claim = () => bob.ask(Proto.GetTaskReward_Task_C2S, { type: Type.Daily, code: 91 });

test('a deed moves every list that counts it, and each task pays once', () => {
  grab(2);
  expect(bob.heard(Proto.TaskP_Task_S2C).map(({ type, tasks }) => [type, tasks?.get(0)?.key])).toEqual([
    [Type.Daily, 2],
    [Type.Week, 2],
  ]);
  expect(claim()).toMatchObject({ err: TaskError.NotDone });
  expect(bob.ask(Proto.ReceieveDailyTaskBoxReward_Task_C2S, { id: 91 })).toMatchObject({ err: TaskError.NotDone });
  grab(1);
  expect(claim()).toMatchObject({ clientReward: { exp: [{ ...points, num: 20 }] } });
  expect(claim()).toMatchObject({ err: TaskError.Claimed });
  expect(bob.heard(Proto.DailyTaskP_Task_S2C).map(({ dailyTask }) => dailyTask?.exp)).toEqual([20]);
  expect(bob.ask(Proto.ReceieveDailyTaskBoxReward_Task_C2S, { id: 91 })).toMatchObject({
    dailyTask: { exp: 20, targeted: [91] },
  });
});

test('lists begin anew at midnight, and those of the week on Monday', () => {
  grab(3);
  const days: unknown[] = [];
  // The game begins on a Friday.
  for (let day = 0; day < 4; day++) {
    days.push([keysOf(Type.Daily), keysOf(Type.Week)]);
    play.clock.step(24 * HOURS);
    play.network.server.tick();
    grab(1);
  }
  expect(days).toEqual([]);
});
