/*
 * Compares counting the same action for two players, of whom just the first has had `taskInfoOf`
 * called. Both runs contain the loop and the transactions, so subtracting the time of the second
 * player leaves what the open tasks add.
 */
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { MemoryStore } from '#sandbox/core/Store';
import { openAccount } from '#sandbox/features/login/login';
import { taskInfoOf } from '#sandbox/features/tasks/task';
import { GameServer } from '#sandbox/GameServer';
import { limitRow, medianTimes } from './measure';

const ACTION_COUNT = 100;

/** Measures what it costs to count a player's action for tasks. */
export default function measureTaskProgress() {
  const server = new GameServer({ store: new MemoryStore(), log: () => {} });
  const { world } = server;
  const [playerWithTasks, playerWithoutTasks] = ['ann', 'bob'].map((name) => openAccount(world, 1, name));
  server.connect({ send() {}, close() {} }).signIn(playerWithTasks);
  world.transact(() => taskInfoOf(playerWithTasks));
  const countActions = (player: typeof playerWithTasks) => () => {
    // Each action gets its own transaction, so one timed run holds 100 of them. That is why the
    // result is divided by `ACTION_COUNT`.
    for (let i = 0; i < ACTION_COUNT; i++) world.transact(() => countProgress(player, TaskSubType.ToyMakerEntryTimes));
  };
  const time = medianTimes({ watched: countActions(playerWithTasks), alone: countActions(playerWithoutTasks) });
  return [
    limitRow(
      'counting an action of the player while all tasks are open',
      (time.watched - time.alone) / ACTION_COUNT,
      0.1,
    ),
  ];
}
