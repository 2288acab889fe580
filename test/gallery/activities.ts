import { ActivityRowsLO } from '#config/tables/server';
import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { ActivityModuleEventType } from '#module/activity/common/ActivityModuleEventType';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseInfo_Activity_S2C } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf, DataOf } from '#rules/activities/types';

interface Told<C> {
  readonly data: DataOf<C>;
  readonly config?: ConfigOf<C>;
  readonly content?: ContentOf<C>;
}

/** Each operation of the activities is answered with that, as if the server had done it. */
export function answerWith(info: (args: Record<string, unknown>) => object): void {
  const module = ActivityModule.Ins;
  module.doCommonOperation = (request, onEnd) => {
    const answer = { info: JSON.stringify(info(JSON.parse(request.jsonArgs ?? '{}'))) };
    module.onAnswer(ActivityModuleEventType.ON_OPE_CB, request, answer);
    onEnd?.();
  };
}

/** Tells of an activity again, as another server would: without numbers that are 0, empty lists, and what only ours adds. */
export function tellLess(code: Code): void {
  const { Ins } = ActivityModule;
  const told = Object.entries(Ins.getData(code) ?? {}).filter(
    ([name, value]) => name !== 'extra' && typeof value === 'object' && !Array.isArray(value),
  );
  Ins.readData(code, JSON.stringify(Object.fromEntries(told)));
}

/**
 * Lets an activity run for a week, as the server would tell of it: with its own rows, unless the sample has others. Gives what
 * its view is opened with.
 */
export function runActivity<C extends Code>(
  code: C,
  {
    data,
    config = ActivityRowsLO.get(code)?.config as ConfigOf<C>,
    content = ActivityRowsLO.get(code)?.content as ContentOf<C>,
  }: Told<C>,
): { activityCode: C } {
  const module = ActivityModule.Ins;
  const startDt = TimerManager.Ins.getServerTime() - DAY;
  const info = Object.assign(new ActivityBaseInfo_Activity_S2C(), {
    ...{ code, startDt, endDt: startDt + 7 * DAY },
    ...{ config: JSON.stringify(config), content: JSON.stringify(content) },
  });
  module.isOpen = (wanted) => module.getInfo(wanted) !== undefined;
  module.setInfos([info]);
  module.setData(code, data);
  return { activityCode: code };
}
