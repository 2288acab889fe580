import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ConfigOf, ContentOf } from '#rules/activities/types';

interface More<C extends Code> {
  readonly content?: ContentOf<C>;
  /** What it is played with, and how many of it the pot brings in an hour: 0 for what comes from elsewhere. */
  readonly tokens?: readonly EntityTriple[];
}

/** The row of an activity in `ActivityRowsLO`; the compiler knows what its client reads. */
export const activityRows = <C extends Code>(
  code: C,
  config: ConfigOf<C> | undefined,
  { content, tokens = [] }: More<C> = {},
) => ({ code, config, content, tokens });
