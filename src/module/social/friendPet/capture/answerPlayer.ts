import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { PlayerLinks } from '../../../player/PlayerLinks';
import { FriendPetChallengePanel } from './FriendPetChallengePanel';
import { FriendPetRebalPanel } from './FriendPetRebalPanel';

/** Leads to whoever has taken something from the player: his own master has a place of his own. */
export function answerPlayer(playerId = 0): void {
  if (!playerId) return;
  if (playerId === PlayerLinks.Ins.masterId()) UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View);
  else UIMgr.Ins.open(FriendPetChallengePanel, UILayerType.View, { playerId });
}
