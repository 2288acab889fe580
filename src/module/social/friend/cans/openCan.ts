import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import type { PetCanInfo_Friend_S2C as OwnedCan } from '#proxy/FriendProto';
import { isCanReady } from '#rules/friend/cans';
import { PlayerModule } from '../../../player/PlayerModule';
import { FriendProxy } from '../FriendProxy';

/** Handles a tap on a can: collects a ripe can of the player, and opens the info panel for any other. */
export function openCan({ playerId: ownerId, canInfo }: OwnedCan, lockButton: () => OnEnd): void {
  if (!canInfo) return;
  const isOccupiedByPlayer = canInfo.playerId === PlayerModule.Ins.playerInfo?.playerId;
  if (isOccupiedByPlayer && isCanReady(canInfo, TimerManager.Ins.getServerTime())) {
    FriendProxy.Ins.OpenCanRequest({ playerId: ownerId, isQuick: false }, [], lockButton());
  } else UIMgr.Ins.openByName('FriendCanInfoPanel', UILayerType.View, { canInfo, ownerId });
}
