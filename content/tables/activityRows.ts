import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf } from '#rules/activities/types';

interface ExtraColumns<C extends Code> {
  readonly content?: ContentOf<C>;
  /**
   * Items that are needed to play the activity. The amount is the number that idle rewards contain per hour, or 0 if
   * the item comes from elsewhere.
   */
  readonly tokens?: readonly EntityTriple[];
}

/**
 * Creates the row of an activity in `ActivityRowsLO`. TypeScript checks that the activity's client can read `config`
 * and `content`.
 */
export const activityRows = <C extends Code>(
  code: C,
  config: ConfigOf<C> | undefined,
  { content, tokens = [] }: ExtraColumns<C> = {},
) => ({ code, config, content, tokens });
