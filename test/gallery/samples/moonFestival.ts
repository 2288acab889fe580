/*
 * Runs the two moon festival activities, each with its own progress data. The cake activity also
 * needs items in the bag and a mocked answer, which are set before it runs. The entrance view
 * needs both activities.
 */
import { TimerManager } from '#core/time/TimerManager';
import { HOUR } from '#define/Time';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { mockOperations, runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * Starts three hours before the current server time, which is read on each call so that the
 * elapsed time stays the same.
 */
const runMoonTree = () =>
  runActivity(Code.CutDownTrees, {
    data: {
      since: TimerManager.Ins.getServerTime() - 3 * HOUR,
      tools: [1, 2],
      paid: 30,
      costs: {
        2: [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 240_000],
        3: [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, 300],
      },
    },
  });

const runMoonCakes = () => {
  BagModule.Ins.updateItemInfo([
    { code: 30000171, num: 12 },
    { code: 30000231, num: 6 },
  ]);
  mockOperations(() => ({ bingo: [] }));
  return runActivity(Code.MoonCakeEating, { data: { grade: 36, targeted: [1] } });
};

export default {
  ActView18: runMoonCakes,
  ActView19: runMoonTree,
  // Only the result of the tree activity is returned. The cakes run for their effect on the
  // client's state.
  ActMidAutumnEntrance: () => {
    runMoonCakes();
    return runMoonTree();
  },
} satisfies Samples;
