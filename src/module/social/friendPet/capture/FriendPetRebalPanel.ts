/*
 * Shows the player's master at the party table and offers the three actions towards them. The
 * master comes from FriendPetModule, and each update of it reloads the display through the
 * inherited showPlayer, or closes the panel if there is none. The inherited loading then leads
 * back to showHint, which asks for the master's team. Attempts and the interaction state are drawn
 * separately, so refreshing them doesn't reload the player.
 */
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { formatClock } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { MAX_DAILY_TIMES } from '#rules/friend/petCount';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { idOf, now } from '../PetState';
import { FriendPetInteractPanel } from '../play/FriendPetInteractPanel';
import { FriendPetAskHelpPanel } from './FriendPetAskHelpPanel';
import { PetDuelPanel } from './PetDuelPanel';

/**
 * Panel of the player's master. The player can interact with the master, fight for freedom, or ask a friend for help.
 */
@RefClass
export class FriendPetRebalPanel extends PetDuelPanel<undefined> {
  override readonly skinName = 'friendPet/prefabs/friendPetRebalPanel';

  override addEvents(): void {
    super.addEvents();
    this.onTap('challengeBtn', this.rebel);
    this.onTap('askHelpBtn', () => UIMgr.Ins.open(FriendPetAskHelpPanel, UILayerType.View));
    this.onTap('interactBtn', this.interact);
    this.listen(FriendPetModule.Ins, Event.MasterUpdate, this.updateMaster);
    this.listen(FriendPetModule.Ins, Event.TimesInfoUpdate, this.showTimes);
    // The interaction cooldown runs out by the passing of time, without an event, so the gray
    // effect has to be re-evaluated regularly.
    this.runEvery(1, this.showTimes);
  }

  override updateView(): void {
    this.updateMaster();
    this.showTimes();
  }

  /**
   * The text is the same for every role. The team is requested only once the role is known, and it
   * belongs to the shown player, since the fight is against the master directly.
   */
  protected override showHint(role: Identity | undefined): void {
    this.label('challengeTips').string = 'Ps:打赢主人就能回家，工钱一分也不少！';
    if (role) this.showTeamOf(this.shownPlayer.playerId ?? 0);
  }

  /** Closes the panel when the player no longer has a master. */
  private updateMaster(): void {
    const { master } = FriendPetModule.Ins;
    // Returning here keeps idOf from being called without a master.
    if (!master) {
      this.close();
      return;
    }
    this.showPlayer(idOf(master));
  }

  /**
   * Shows the rebellions left today and grays the interaction button while the module says that
   * the master can't be interacted with.
   */
  private showTimes(): void {
    const { curRebelTimes, master } = FriendPetModule.Ins;
    this.component('challengeBtn', ColorCostBtnComponent).remark = `剩余${curRebelTimes}/${MAX_DAILY_TIMES.rebelTimes}`;
    this.component('interactBtn', GrayEffect).enabled = !FriendPetModule.Ins.isPetCanInteract(master);
  }

  /**
   * The counter holds the attempts left, so below 1 the request is refused with a message and the
   * panel stays open. After a request the panel closes without waiting for the answer.
   */
  private rebel(): void {
    const { master, curRebelTimes } = FriendPetModule.Ins;
    if (!master) return;
    if (curRebelTimes < 1) PopMgr.Ins.showReason('今日反叛次数已用完');
    else {
      FriendPetProxy.Ins.RebelRequest([]);
      this.close();
    }
  }

  private interact(): void {
    const { master, interaceCd } = FriendPetModule.Ins;
    // Seconds until the next interaction: with the last one at 1000, an interaceCd of 600 and the
    // time at 1450, 150 remain. A missing interaction time counts as 0, which lies far enough in
    // the past to leave no wait.
    const cooldown = (master?.lInteractDt ?? 0) + interaceCd - now();
    // The tap is handled even while the button is gray, so the player learns how long to wait.
    if (cooldown > 0) PopMgr.Ins.showReason(`${formatClock(cooldown)}后可以再次互动`);
    else if (master)
      UIMgr.Ins.open(FriendPetInteractPanel, UILayerType.View, { playerInfo: master, identity: Identity.Pet });
  }
}
