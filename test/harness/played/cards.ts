import { EActivityType_Activity_Enum as Code, GetCommonReward_Activity_C2S } from '#proxy/ActivityProto';
import type { DataOf } from '#rules/activities/types';
import { findActivity } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import type { SimulatedPlayer } from '../SimulatedPlayer';

const FREE_CARD = Code.WholeLifeCard1092;

/** Claims the reward of the free card. */
export default ({ player, ask }: SimulatedPlayer): void => {
  const run = runOf(player, FREE_CARD);
  const data = run && (findActivity(FREE_CARD)!.dataOf(player, run) as DataOf<typeof FREE_CARD>);
  if (data && !data.isGift) ask(GetCommonReward_Activity_C2S, { code: FREE_CARD });
};
