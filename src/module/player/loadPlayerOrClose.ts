import { type OnEnd, RequestFailure } from '#extension/socket/ProtoInfo';
import type { View } from '#extension/view/View';
import { PlayerModule } from './PlayerModule';

/**
 * Requests the profile of the player that a view is about, and then calls `next`, which can send further requests about
 * the player. Closes the view if the server refuses, because the player no longer exists.
 */
export function loadPlayerOrClose(
  view: View,
  playerId: number,
  moduleId: number,
  maxAge: number,
  onLoaded: () => void,
): void {
  const onEnd: OnEnd = (failure) => {
    if (failure === RequestFailure.Refused) view.close();
    else onLoaded();
  };
  PlayerModule.Ins.getPublicPlayerData(playerId, moduleId, maxAge, undefined, view.whileShown(onEnd));
}
