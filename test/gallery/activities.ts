import { ActivityRowsLO } from '#config/tables/server';
import { TimerManager } from '#core/time/TimerManager';
import { DAY } from '#define/Time';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import { ActivityModuleEventType } from '#module/activity/common/ActivityModuleEventType';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseInfo_Activity_S2C } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf, DataOf } from '#rules/activities/types';

interface ActivitySample<C> {
  readonly data: DataOf<C>;
  readonly config?: ConfigOf<C>;
  readonly content?: ContentOf<C>;
}

/** Replaces the server for operations of activities. `info` creates the answer from the arguments of the operation. */
export function mockOperations(info: (args: Record<string, unknown>) => object): void {
  const module = ActivityModule.Ins;
  module.doCommonOperation = (request, onEnd) => {
    const answer = { info: JSON.stringify(info(JSON.parse(request.jsonArgs ?? '{}'))) };
    module.onAnswer(ActivityModuleEventType.ON_OPE_CB, request, answer);
    onEnd?.();
  };
}

/**
 * Reloads the data of an activity without numbers, lists and `extra`, to test the client with other servers. They leave
 * out numbers that are 0 and empty lists, and never send `extra`.
 */
export function omitOptionalData(code: Code): void {
  const { Ins } = ActivityModule;
  const requiredData = Object.entries(Ins.getData(code) ?? {}).filter(
    ([name, value]) => name !== 'extra' && typeof value === 'object' && !Array.isArray(value),
  );
  Ins.storeJsonData(code, JSON.stringify(Object.fromEntries(requiredData)));
}

/**
 * Starts a run of an activity for a week, as if the server had sent it. The sample can replace the activity's
 * configuration. Returns the data with which the activity's view opens.
 */
export function runActivity<C extends Code>(
  code: C,
  {
    data,
    config = ActivityRowsLO.get(code)?.config as ConfigOf<C>,
    content = ActivityRowsLO.get(code)?.content as ContentOf<C>,
  }: ActivitySample<C>,
): { activityCode: C } {
  const module = ActivityModule.Ins;
  const startDt = TimerManager.Ins.getServerTime() - DAY;
  const info = Object.assign(new ActivityBaseInfo_Activity_S2C(), {
    code,
    startDt,
    endDt: startDt + 7 * DAY,
    config: JSON.stringify(config),
    content: JSON.stringify(content),
  });
  module.isOpen = (wanted) => module.getInfo(wanted) !== undefined;
  module.setInfos([info]);
  module.setData(code, data);
  return { activityCode: code };
}
