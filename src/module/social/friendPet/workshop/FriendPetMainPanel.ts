/*
 * Runs the main page of the pet game, on its own or inside another window. `FriendPetModule` holds
 * the pets, the slots and the finished work, while this class keeps just the chosen index and the
 * page parameters. Events from the modules redraw the parts that depend on them, and choosing a
 * slot redraws the slots and the desk. Requests go out through the proxy, and the revenge list
 * comes back as an event. Finished work opens a reward panel for one entry at a time.
 */
import { ListView } from '#component/list/ListView';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GetRevengeListR_FriendPet_S2C as RevengeList } from '#proxy/FriendPetProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BattleModule, BattleModuleEventType } from '../../../battle/BattleModule';
import { CommonModule } from '../../../common/CommonModule';
import { helpHandler } from '../../../common/help/helpHandler';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { FriendEventType } from '../../friend/FriendEventType';
import { FriendModule } from '../../friend/FriendModule';
import { buyPower } from '../../friend/power/buyPower';
import { FriendPetArrestPanel } from '../capture/FriendPetArrestPanel';
import { FriendPetRebalPanel } from '../capture/FriendPetRebalPanel';
import { FriendPetRevengePanel } from '../capture/FriendPetRevengePanel';
import { showCaptureObstacle } from '../capture/showCaptureObstacle';
import { showPowerCost } from '../capture/showPowerCost';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { idOf, type Pet } from '../PetState';
import { FriendPetGetWorkRewardPanel } from '../play/FriendPetGetWorkRewardPanel';
import { FriendPetRecordPanel } from '../play/FriendPetRecordPanel';
import { FriendPetListPanel } from './FriendPetListPanel';
import { type PetSlot, RED_DOT_INTERVAL } from './FriendPetMainViewPetItem';
import { WorkingPetInfo } from './WorkingPetInfo';

/**
 * Tag that travels with the request for the revenge list and is compared when the answer arrives.
 */
const REVENGE_SOURCE = 'revengeBtnClick';

/** Data for showing this panel as a page of another window. `leave` returns to the previous page of that window. */
export interface PetPageParams {
  readonly leave?: () => void;
}

/** Main panel of the pet game: the pet slots, and the chosen pet at work. */
@RefClass
export class FriendPetMainPanel extends BaseView<PetPageParams | undefined> {
  override readonly skinName = 'friendPet/prefabs/friendPetMainPanel';
  /**
   * Index into both the slots and `petInfos`. It may point to a free slot, and `pet` is undefined
   * then.
   */
  private selectedIndex = 0;
  private params: PetPageParams | undefined;

  override initRunData(params?: PetPageParams): void {
    this.params = params;
    const { workReward, powerItem } = FriendPetModule.Ins;
    // The reward may be missing, and both sprites then get the fallback source. Its first two
    // elements are the type and the code of the item.
    const rewardIcon = workReward && EntityDataLoader.Ins.getDataLoaderByTypeCode(workReward[0], workReward[1])?.icon;
    for (const name of ['rewardIcon', 'upRewardImg']) this.sprite(name).source = rewardIcon ?? '';
    const powerLoader = EntityDataLoader.Ins.getDataLoaderByTypeCode(powerItem.type, powerItem.code);
    this.sprite('powerIcon').source = powerLoader?.icon ?? '';
  }

  override addEvents(): void {
    // The parameters are read at the time of the tap, so the latest `initRunData` decides. Without
    // a `leave` callback the panel closes itself.
    this.onTap('closeBtn', () => (this.params?.leave ?? (() => this.close()))());
    this.onTap('helpBtn', helpHandler({ moduleId: Module.FriendPet }));
    this.onTap('petsBtn', () => UIMgr.Ins.open(FriendPetListPanel, UILayerType.View));
    this.onTap('recordBtn', () => UIMgr.Ins.open(FriendPetRecordPanel, UILayerType.View));
    this.onTap('revengeBtn', () =>
      FriendPetProxy.Ins.GetRevengeListRequest([{ source: REVENGE_SOURCE }], this.lockButton('revengeBtn')),
    );
    this.onTap('oneKeyRewardBtn', this.collectAllPay);
    this.onTap('rebelBtn', () => UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View));
    this.onTap('arrestBtn', this.openCapturePanel);
    this.onTap('btn_add', buyPower);
    this.showNotice(NoticeType.FriendPetGrab, 'revengeBtn', { x: 30, y: 34 });
    this.showNotice(NoticeType.FriendPetBroadcastReward, 'recordBtn', { x: 30, y: 34 });
    const module = FriendPetModule.Ins;
    this.listen(module, Event.PetListUpdate, this.updatePanel);
    // A change of master redraws the slots alone, because each slot compares its player with the
    // master to choose its identity picture.
    this.listen(module, Event.MasterUpdate, this.showSlots);
    this.listen(module, Event.EndWorkListUpdate, this.showEndWork);
    this.listen(module, Event.GetRevengeListRResponse, this.onRevengeList);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.onFightClose);
    this.listen(FriendModule.Ins, FriendEventType.POWER_INFO_UPDATE, this.showPrice);
    // A pet reaches its maximum work time merely because time passes, so the red dot is checked on
    // a timer as well as on updates.
    this.runEvery(RED_DOT_INTERVAL, this.updateRedDots);
  }

  override updateView(): void {
    this.showPrice();
    this.updatePanel();
    this.showEndWork();
  }

  /**
   * Also runs when the power info changes, so the capture button does not keep an outdated cost.
   */
  private showPrice(): void {
    showPowerCost(this.component('arrestBtn', ColorCostBtnComponent));
  }

  /**
   * Looked up on each access, so it follows changes of the pet list as well as of the selection.
   */
  private get pet(): Pet | undefined {
    return FriendPetModule.Ins.petInfos.get(this.selectedIndex);
  }

  /**
   * Redraws what depends on the chosen slot. The two sets of nodes are opposites: the work groups
   * show with a pet, the vacancy nodes without one.
   */
  private updatePanel(): void {
    this.showSlots();
    const { pet } = this;
    for (const name of ['workshop', 'topWorkInfoGroup', 'bottomWorkInfoGroup'])
      this.node(name).active = pet !== undefined;
    for (const name of ['workImgFrame', 'gp_vacancy']) this.node(name).active = !pet;
    // Also called without a pet, so the desk is told when the chosen slot is free.
    this.component('desk', WorkingPetInfo).show(pet);
    this.updateRedDots();
  }

  private updateRedDots(): void {
    this.node('oneKeyRewardRed').active = FriendPetModule.Ins.checkPetWorkTimeMaxRed();
  }

  /**
   * Builds new data for each slot, because `PetSlot` is read-only and the selection is part of it.
   * Slots unlock in order: with `unlockPetSlotNum` at 2, indexes 0 and 1 are open and index 2 is
   * locked.
   */
  private showSlots(): void {
    const { petUnlockList, petInfos, unlockPetSlotNum } = FriendPetModule.Ins;
    this.component('petList', ListView).dataProvider = petUnlockList.map(
      (unlockId, index): PetSlot => ({
        index,
        unlockId,
        selected: index === this.selectedIndex,
        unlock: index < unlockPetSlotNum,
        playerInfo: petInfos.get(index)?.baseInfo,
        onClick: (slot) => this.selectSlot(slot),
      }),
    );
  }

  /**
   * A locked slot cannot be chosen, and a tap on it names the stage that unlocks it. A free slot
   * can be chosen and shows the vacancy. A tap on the chosen slot changes nothing.
   */
  private selectSlot({ index, unlock, unlockId }: PetSlot): void {
    if (!unlock) PopMgr.Ins.showReason(`通关${unlockId}关解锁`);
    else if (index !== this.selectedIndex) {
      this.selectedIndex = index;
      this.updatePanel();
    }
  }

  /**
   * Opens the reward panel for the first finished work. The entry is not removed here. Updates of
   * the view, changes of the list and the end of a friend fight all lead here, so the method has
   * to cope with repeated calls: the check for an open panel prevents a second one.
   */
  private showEndWork(): void {
    const { blockRewardShow, endWorkList } = FriendPetModule.Ins;
    const workInfo = endWorkList.get(0);
    if (!workInfo || blockRewardShow || UIMgr.Ins.isOpen(FriendPetGetWorkRewardPanel)) return;
    UIMgr.Ins.open(FriendPetGetWorkRewardPanel, UILayerType.View, { workInfo });
  }

  /**
   * The end of a friend fight is another chance to show finished work that was held back before.
   * Other kinds of fight are ignored.
   */
  private onFightClose(_event: BattleModuleEventType, [{ battleType }]: [record: BattleVo]): void {
    if (battleType === Fight.EBattleTypeFriend) this.showEndWork();
  }

  private onRevengeList(_event: Event, [{ revengeInfos }, option]: [RevengeList, unknown]): void {
    // The event also reports answers to requests from elsewhere. Those may carry another option or
    // none at all, and must not open a panel here.
    if ((option as { source?: string } | undefined)?.source !== REVENGE_SOURCE) return;
    // A missing list is treated like an empty one.
    if (revengeInfos?.length) UIMgr.Ins.open(FriendPetRevengePanel, UILayerType.View, { infos: revengeInfos });
    else PopMgr.Ins.show('暂无可复仇的对象');
  }

  private collectAllPay(): void {
    // Checked before the dialog, so the player is not asked to confirm a request without pets.
    if (FriendPetModule.Ins.petInfos.length === 0) {
      PopMgr.Ins.showReason('还没有萌宠在打工');
      return;
    }
    CommonModule.Ins.showCommonTip({
      commonTips: '是否进行一键领取所有萌宠的打工产出收益？',
      cb: true,
      source: 'FriendPetOneKeyReward',
      clickCB: ({ type }) => {
        // The ids are gathered when the player answers, not when the dialog opens, so the request
        // covers the pets held at that moment.
        const petIds = FriendPetModule.Ins.petInfos.map(idOf);
        // `lockButton` is called only if the player agrees. A refusal sends nothing and leaves the
        // button unlocked.
        if (type) FriendPetProxy.Ins.GetCurWorkRewardsRequest({ petIds }, [], this.lockButton('oneKeyRewardBtn'));
      },
    });
  }

  /**
   * An obstacle is shown in place of the panel, so the player learns the reason before choosing
   * anyone.
   */
  private openCapturePanel(): void {
    const { arrestObstacle } = FriendPetModule.Ins;
    if (arrestObstacle) showCaptureObstacle(arrestObstacle);
    else UIMgr.Ins.open(FriendPetArrestPanel, UILayerType.View);
  }
}
