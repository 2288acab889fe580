import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf } from '#rules/activities/types';

interface ExtraColumns<C extends Code> {
  readonly content?: ContentOf<C>;
  /**
   * Items that the activity is played with. The amount is what the pot yields per hour, or 0 for items from elsewhere.
   */
  readonly tokens?: readonly EntityTriple[];
}

/** Creates the row of an activity in `ActivityRowsLO`. The types follow from what the activity's client reads. */
export const activityRows = <C extends Code>(
  code: C,
  config: ConfigOf<C> | undefined,
  { content, tokens = [] }: ExtraColumns<C> = {},
) => ({ code, config, content, tokens });
