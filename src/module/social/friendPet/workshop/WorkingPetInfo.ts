/*
 * Fills the detail area for one chosen pet and handles its three buttons. `show` stores just the
 * pet's id and draws everything once; later refreshes look the pet up again in `FriendPetModule`,
 * so they use its current data. Module events and two timers trigger these refreshes. Figures and
 * times go on to `Workshop`, which turns them into positions, pictures and animations. The buttons
 * send a request, open a panel or hand over to `releasePet`.
 */
import type { MixedListComponent } from '#component/list/MixedListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { formatClock } from '#core/time/timeTexts';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { DOUBLE_TAP_TIME } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { toList } from '#extension/collection/List';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import { getSecondsWorked } from '#rules/friend/petCount';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { idOf, now, type Pet } from '../PetState';
import { FriendPetInteractPanel } from '../play/FriendPetInteractPanel';
import { releasePet } from '../releasePet';
import { RED_DOT_INTERVAL } from './FriendPetMainViewPetItem';
import type { Workshop } from './Workshop';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WorkingPetInfo: WorkingPetInfo;
  }
}

/** Seconds of work after which the basket looks full. */
const FULL_BASKET_TIME = 600;

/**
 * Area of the chosen pet: workplace, earnings, history, and the buttons for the pet's master. A pet is another player.
 */
@RefClass
export class WorkingPetInfo extends BaseComponent {
  /**
   * The layout binds this field and those below under their own names, hence the `!`. A renamed
   * field also needs a new key in the map of `petDesk`.
   */
  workshop!: Workshop;
  curPetName!: Label;
  curPetFight!: Label;
  workTimeTxt!: Label;
  rewardNum!: Label;
  workRecordList!: MixedListComponent;
  interactCountDownTxt!: Label;
  getRewardBtn!: GameButton;
  interactBtn!: GameButton;
  releaseBtn!: GameButton;
  rewardRed!: Node;
  interactRed!: Node;
  /**
   * 0 while no pet is chosen.
   */
  private petId = 0;

  override onEnable(): void {
    this.listen(this.getRewardBtn, BtnEventType.OnTouchTap, this.collectPay);
    this.listen(this.interactBtn, BtnEventType.OnTouchTap, this.openInteractionPanel);
    this.listen(this.releaseBtn, BtnEventType.OnTouchTap, this.releaseShownPet);
    const module = FriendPetModule.Ins;
    this.listen(module, Event.TimesInfoUpdate, this.updateTimes);
    this.listen(module, Event.PetEffectUpdate, this.showWorker);
    this.listen(module, Event.PetRecordListUpdate, this.showRecords);
    // Work time, earnings and cooldown change with the clock even when no message arrives.
    this.runEvery(1, this.updateTimes);
    this.runEvery(RED_DOT_INTERVAL, this.updateRedDots);
  }

  /**
   * Shows a pet. When it replaces another pet, touches are ignored briefly, so that a double tap on the old pet's
   * buttons doesn't affect the new pet.
   */
  show(pet: Pet | undefined): void {
    const { petId } = this;
    this.petId = pet ? idOf(pet) : 0;
    // Going from pet 7 to pet 9 or to no pet blocks touches; the first pet after 0, or pet 7
    // again, doesn't.
    if (petId && petId !== this.petId) pointer.ignoreTouches(this.node, DOUBLE_TAP_TIME);
    // Without a pet, the texts and the scene keep their last content.
    if (!pet) return;
    this.curPetName.string = pet.baseInfo?.name ?? '';
    this.curPetFight.string = `关卡:${pet.baseInfo?.riskLayer ?? 0}`;
    this.showWorker();
    this.showRecords();
    this.updateRedDots();
  }

  /** The current data of the displayed pet. */
  private get pet(): Pet | undefined {
    return FriendPetModule.Ins.getPet(this.petId);
  }

  /**
   * `setWorker` must run before `updateTimes`: it sets the folder from which `progress` takes the
   * pictures of the pieces, and resets the state that makes `progress` restart the animations.
   */
  private showWorker(): void {
    const { pet } = this;
    if (!pet) return;
    this.workshop.setWorker(getPlayerFigure(pet.baseInfo), FriendPetModule.Ins.getPetEffect(pet));
    this.updateTimes();
  }

  /** Shows the records, newest first. */
  private showRecords(): void {
    // Sorts a copy, because `sort` would reorder the module's own array. Records without a time
    // count as 0 and come last.
    const records = [...(this.pet?.petRecords ?? [])].sort((a, b) => (b.dt ?? 0) - (a.dt ?? 0));
    this.workRecordList.dataProvider = records.map((record) => ({ record }));
  }

  /** Updates everything that depends on the server time. */
  private updateTimes(): void {
    const { pet, workshop } = this;
    if (!pet) return;
    const { workTime, interaceCd } = FriendPetModule.Ins;
    const workSeconds = getSecondsWorked(pet, now());
    const earnings = FriendPetModule.Ins.getEarningsOf(pet);
    // With 1800 of 7200 seconds worked, the ratio is 0.25, and the worker stands at -150 + 280 *
    // 0.25 = -80.
    workshop.progress = workSeconds / workTime;
    // Without earnings the basket is empty, however long the pet has worked. Otherwise 600 seconds
    // still give level 1, and 601 give level 2.
    workshop.basketLevel = earnings <= 0 ? 0 : workSeconds > FULL_BASKET_TIME ? 2 : 1;
    this.workTimeTxt.string = formatClock(workSeconds);
    this.rewardNum.string = NumberFormatUtils.formatNumStyle1(earnings);
    // Seconds left: an interaction at 1000 with a cooldown of 300 leaves 200 at 1100.
    const cooldown = (pet.lInteractDt ?? 0) + interaceCd - now();
    this.interactCountDownTxt.string = cooldown > 0 ? formatClock(cooldown) : '';
    // The grey effect also serves as state: `openInteractionPanel` reads it to refuse taps during
    // the cooldown.
    this.interactBtn.getComponent(GrayEffect)!.enabled = cooldown > 0;
  }

  private updateRedDots(): void {
    const { pet } = this;
    this.interactRed.active = FriendPetModule.Ins.isPetCanInteract(pet);
    this.rewardRed.active = pet !== undefined && FriendPetModule.Ins.isPetWorkTimeMax(pet);
  }

  private collectPay(): void {
    const { pet } = this;
    if (!pet) return;
    // Locked before the request, so that a second tap can't send it again. The answer unlocks the
    // button even after a failure, but the basket tips over only on success.
    const unlockButton = this.getRewardBtn.lock();
    FriendPetProxy.Ins.GetCurWorkRewardsRequest({ petIds: toList([idOf(pet)]) }, [], (failure) => {
      unlockButton();
      if (!failure) this.workshop.tipBasket();
    });
  }

  private openInteractionPanel(): void {
    const { pet } = this;
    if (!pet || this.interactBtn.getComponent(GrayEffect)!.enabled) return;
    UIMgr.Ins.open(FriendPetInteractPanel, UILayerType.View, { playerInfo: pet, identity: Identity.Master });
  }

  private releaseShownPet(): void {
    const { pet } = this;
    if (pet) releasePet(pet, () => this.releaseBtn.lock());
  }
}
