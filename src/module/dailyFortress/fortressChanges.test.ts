/*
 * Runs a purchase and a sweep through testChanges, with fortressState as the client's data. Stage
 * 101 is marked as beaten beforehand, because the sandbox refuses to sweep a stage that isn't.
 */
import { fortressOf } from '#sandbox/features/fortress/fortressOf';
import { testChanges } from '#test/harness/testChanges';
import { DailyFortressModule } from './DailyFortressModule';
import { DailyFortressProxy } from './DailyFortressProxy';

testChanges('the daily fortress', {
  prepare: (player) => void fortressOf(player).passed.push(101),
  readClientData: () => DailyFortressModule.Ins.fortressState,
  requests: {
    'a try is bought': () => DailyFortressProxy.Ins.BuyTimesRequest({ num: 1, done: 0 }),
    'a stage is swept': () => DailyFortressProxy.Ins.SweepRequest({ chapterCode: 1, stageCode: 101, times: 1 }),
  },
});
