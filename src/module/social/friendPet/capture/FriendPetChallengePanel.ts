import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { FriendPetModule } from '../FriendPetModule';
import { PetDuelPanel } from './PetDuelPanel';
import { showCaptureObstacle } from './showCaptureObstacle';
import { showPowerCost } from './showPowerCost';

const HINTS = {
  [Identity.Pet]: 'Ps:TA是萌宠，\n你将与TA的主人进行争夺战斗！',
  [Identity.Master]: 'Ps:你将与TA进行战斗，\n战斗胜利TA将成为你的萌宠',
  [Identity.Tourist]: 'Ps:你将与TA进行战斗，\n战斗胜利TA将成为你的萌宠',
} as const;

/**
 * Shows a player who can be captured, and the team that has to be beaten. This is the team of the player's master, or
 * the player's own team if there is no master.
 */
@RefClass
export class FriendPetChallengePanel extends PetDuelPanel<{ playerId: number }> {
  override readonly skinName = 'friendPet/prefabs/friendPetChallengePanel';

  override addEvents(): void {
    super.addEvents();
    this.onTap('challengeBtn', this.challenge);
  }

  override updateView({ playerId }: { playerId: number }): void {
    showPowerCost(this.component('challengeBtn', ColorCostBtnComponent));
    this.showPlayer(playerId);
  }

  protected override showHint(role: Identity | undefined): void {
    this.label('challengeTips').string = role ? HINTS[role] : '';
    this.component('challengeBtn', ColorCostBtnComponent).color = role ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
    const { playerId = 0 } = this.shownPlayer;
    if (role) this.showTeamOf(this.masterId || playerId);
  }

  private get masterId(): number {
    return this.masterInfo?.publicPlayer?.baseInfo?.playerId ?? 0;
  }

  /** Requests the fight. If the server refuses, the panel stays open and reloads the player's role and master. */
  private challenge(): void {
    const { shownPlayer, masterInfo, masterId } = this;
    if (!masterInfo || !shownPlayer.name) return;
    const obstacle = FriendPetModule.Ins.getCaptureObstacle(shownPlayer, masterInfo);
    if (obstacle) {
      showCaptureObstacle(obstacle);
      return;
    }
    const onAnswer = (failure?: RequestFailure) => {
      if (failure) this.requestMaster();
      else {
        this.close();
        UIMgr.Ins.close('FriendPetArrestPanel');
      }
    };
    FriendPetModule.Ins.catchPet(shownPlayer.playerId ?? 0, masterId, this.lockButton('challengeBtn', onAnswer));
  }
}
