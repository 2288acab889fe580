import { GetCommonReward_Activity_C2S } from '#proxy/ActivityProto';
import { findClaimableDay, SIGN_INS } from '#rules/activities/signIns';
import { signInOf } from '#sandbox/activities/signIns';
import { runOf } from '#sandbox/features/activity/runs';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Claims every day of the sign-in activities that can be claimed. */
export default ({ player, ask }: SimulatedPlayer): void => {
  for (const code of SIGN_INS) {
    const findNextDay = () => {
      const run = runOf(player, code);
      return run && findClaimableDay(signInOf(player, code, run));
    };
    for (let day = findNextDay(); day; day = findNextDay()) {
      ask(GetCommonReward_Activity_C2S, { code, jsonArgs: JSON.stringify({ day }) });
    }
  }
};
