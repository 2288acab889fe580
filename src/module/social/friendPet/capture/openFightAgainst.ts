import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { PlayerHooks } from '../../../player/PlayerHooks';
import { FriendPetChallengePanel } from './FriendPetChallengePanel';
import { FriendPetRebalPanel } from './FriendPetRebalPanel';

/** Opens the panel for a fight against a player. The player's own master has a special panel. */
export function openFightAgainst(playerId = 0): void {
  if (!playerId) return;
  if (playerId === PlayerHooks.Ins.masterId()) UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View);
  else UIMgr.Ins.open(FriendPetChallengePanel, UILayerType.View, { playerId });
}
