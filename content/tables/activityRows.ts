import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf } from '#rules/activities/types';

/** The row of an activity in `ActivityRowsLO`; the compiler knows what its client reads. */
export const activityRows = <C extends Code>(code: C, config: ConfigOf<C>, content?: ContentOf<C>) => ({
  ...{ code, config, content },
});
