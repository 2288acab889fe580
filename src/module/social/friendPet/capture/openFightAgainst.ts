import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { PlayerHooks } from '../../../player/PlayerHooks';
import { FriendPetChallengePanel } from './FriendPetChallengePanel';
import { FriendPetRebalPanel } from './FriendPetRebalPanel';

/** Opens the panel to fight back against a player. The player's master has a panel of their own. */
export function openFightAgainst(playerId = 0): void {
  if (!playerId) return;
  if (playerId === PlayerHooks.Ins.masterId()) UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View);
  else UIMgr.Ins.open(FriendPetChallengePanel, UILayerType.View, { playerId });
}
