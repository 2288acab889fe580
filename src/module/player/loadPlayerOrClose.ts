import { type OnEnd, RequestFailure } from '#extension/socket/ProtoInfo';
import type { View } from '#extension/view/View';
import { PlayerModule } from './PlayerModule';

/**
 * Requests the profile of the player that a view shows, and then calls `onLoaded`. If the player no longer exists, the
 * server refuses the request and the view closes.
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
