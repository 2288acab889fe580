import moonFestival from '#content/tables/rows/moonFestival';
import { thing } from '#content/tables/things';
import { TimerManager } from '#core/time/TimerManager';
import { HOUR } from '#define/Time';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf } from '#rules/activities/types';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/** The rows that the server would send. */
function rowOf<C extends Code>(code: C) {
  const row = moonFestival[0].rows.find((each) => each.code === code)!;
  return { config: row.config as ConfigOf<C>, content: row.content as ContentOf<C> };
}

const tree = () =>
  runActivity(Code.CutDownTrees, {
    ...rowOf(Code.CutDownTrees),
    data: {
      ...{ since: TimerManager.Ins.getServerTime() - 3 * HOUR, tools: [1, 2], paid: 30 },
      costs: { 2: [1, 1, 240_000], 3: [1, 2, 300] },
    },
  });

const cakes = () => {
  BagModule.Ins.updateItemInfo([thing('moonCake', 12), thing('beanCake', 6)].map(([, code, num]) => ({ code, num })));
  return runActivity(Code.MoonCakeEating, { ...rowOf(Code.MoonCakeEating), data: { grade: 36, targeted: [1] } });
};

export default {
  ActView18: cakes,
  ActView19: tree,
  ActMidAutumnEntrance: () => {
    cakes();
    return tree();
  },
} satisfies Samples;
