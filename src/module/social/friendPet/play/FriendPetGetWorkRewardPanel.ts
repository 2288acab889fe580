/*
 * Shows finished work one item at a time until none is left. Collecting the pay clears the current
 * work and asks the module to collect it; the resulting list update then shows the next item or
 * closes the panel. An undefined work therefore means that the panel is waiting for an answer, and
 * a timer closes it if none comes.
 */
import { ListView } from '#component/list/ListView';
import { FriendPetWorkEndLO } from '#config/tables/friend';
import { formatClock } from '#core/time/timeTexts';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { GameSpine } from '#extension/component/GameSpine';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import {
  FriendPetIdentity_Friend_Enum as Identity,
  FriendPetWorkEndReason_Friend_Enum as Reason,
} from '#proxy/FriendProto';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { PlayerModule } from '../../../player/PlayerModule';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetUtil, SENTENCE_STYLES } from '../FriendPetUtil';
import type { Work } from '../PetState';

/** Seconds until the panel closes if the server doesn't answer. The pay can be collected later. */
const RESPONSE_TIMEOUT = 3;

/** Shows finished work and its pay. The worker was either one of the player's pets or the player. */
@RefClass
export class FriendPetGetWorkRewardPanel extends BasePanel<{ workInfo?: Work }> {
  override readonly skinName = 'friendPet/prefabs/friendPetGetWorkRewardPanel';
  override readonly isCelebration = true;
  override isClickMaskerToClose = false;
  /** The work whose pay is shown; undefined after the player has collected the pay. */
  private work: Work | undefined;
  private closeTimer = 0;

  override addEvents(): void {
    this.onTap('getRewardBtn', this.collectPay);
    this.listen(FriendPetModule.Ins, Event.EndWorkListUpdate, this.showNext);
  }

  /**
   * Opened without work, the panel draws nothing here and depends on a later list update.
   */
  override updateView({ workInfo }: { workInfo?: Work }): void {
    if (workInfo) this.showWork(workInfo);
  }

  override onClose(): void {
    this.work = undefined;
  }

  private showWork(work: Work): void {
    this.work = work;
    const { identity, baseInfo, reason, startDt = 0, endDt = 0, rewards } = work;
    // The identity is the player's own role. As master, the player sees the pet from baseInfo as
    // the worker; as pet, the player is the worker and baseInfo is the master.
    const isMaster = identity === Identity.Master;
    this.node('petGroup').active = isMaster;
    this.label('petName').string = isMaster ? (baseInfo?.name ?? '') : '';
    const worker = isMaster ? baseInfo : PlayerModule.Ins.playerInfo;
    this.component('petHead', RoleSpine).replace(ResPathUtils.getCharacterPath(getPlayerFigure(worker)));
    // Work is never shown as longer than the allowed work time. From 0 to 60 the result is 60,
    // unless workTime is smaller.
    const time = Math.min(endDt - startDt, FriendPetModule.Ins.workTime);
    this.label('workTime').string = formatClock(time);
    // The operator || also replaces a reason of 0, which ?? would let through, so unset reasons
    // get the text for normally ended work.
    const { desc1 = '', desc2 = '' } = FriendPetWorkEndLO.get(reason || Reason.WorkEnd) ?? {};
    const { name } = baseInfo ?? {};
    // The first description is written for the master and names the pet, the second is for the pet
    // and names the master.
    this.component('workTips', RichText).string = isMaster
      ? FriendPetUtil.decorateTips(desc1, { pet: name }, SENTENCE_STYLES.workEnd)
      : FriendPetUtil.decorateTips(desc2, { master: name }, SENTENCE_STYLES.workEnd);
    this.component('rewardList', ListView).dataProvider = [...(rewards ?? [])];
    this.component('topEffect', GameSpine).play('ui_dagongwancheng_01', false, true);
    this.component('topEffect2', GameSpine).play('ui_dagongwancheng_02', true, true);
  }

  private collectPay(): void {
    const { uuid } = this.work ?? {};
    // A second tap while the answer is pending finds no work and stops here, so the same pay isn't
    // requested twice.
    if (!uuid) return;
    // Must be cleared before the answer arrives, since showNext leaves the panel alone while a
    // work is set.
    this.work = undefined;
    this.stopTimer(this.closeTimer);
    // The timer starts before the request, so that a list update caused by collecting can stop it.
    this.closeTimer = this.runLater(RESPONSE_TIMEOUT, () => this.close());
    FriendPetModule.Ins.collectWork(uuid);
  }

  private showNext(): void {
    this.stopTimer(this.closeTimer);
    // The list also changes when other work ends. Work that is still uncollected stays on screen
    // in that case.
    if (this.work) return;
    const next = FriendPetModule.Ins.endWorkList.get(0);
    if (next) this.showWork(next);
    else this.close();
  }
}
