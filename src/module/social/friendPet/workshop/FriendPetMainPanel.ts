import { ListView } from '#component/list/ListView';
import { MixedListComponent } from '#component/list/MixedListComponent';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';
import { toList } from '#extension/collection/List';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Fight } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { GetRevengeListR_FriendPet_S2C as RevengeList } from '#proxy/FriendPetProto';
import { FriendPetIdentity_Friend_Enum as Identity } from '#proxy/FriendProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { workedFor } from '#rules/friend/pets';
import { BattleModule, BattleModuleEventType } from '../../../battle/BattleModule';
import { CommonModule } from '../../../common/CommonModule';
import { showRulesAt } from '../../../common/help/showRulesAt';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { playerFigure } from '../../../player/head/playerFigure';
import { FriendEventType } from '../../friend/FriendEventType';
import { FriendModule } from '../../friend/FriendModule';
import { buyPower } from '../../friend/power/buyPower';
import { FriendPetArrestPanel } from '../capture/FriendPetArrestPanel';
import { FriendPetRebalPanel } from '../capture/FriendPetRebalPanel';
import { FriendPetRevengePanel } from '../capture/FriendPetRevengePanel';
import { showPowerCost } from '../capture/showPowerCost';
import { tellTrouble } from '../capture/tellTrouble';
import { FriendPetModuleEventType as Event } from '../FriendPetEnum';
import { FriendPetModule } from '../FriendPetModule';
import { FriendPetProxy } from '../FriendPetProxy';
import { idOf, now, type Pet } from '../PetState';
import { FriendPetGetWorkRewardPanel } from '../play/FriendPetGetWorkRewardPanel';
import { FriendPetInteractPanel } from '../play/FriendPetInteractPanel';
import { FriendPetRecordPanel } from '../play/FriendPetRecordPanel';
import { DOTS_EVERY, type PetSlot } from './FriendPetMainViewPetItem';
import { Workshop } from './Workshop';

const REVENGE = 'revengeBtnClick';

/** As a page of another window it gives way to what that showed before. */
export interface PetPage {
  readonly leave?: () => void;
}

/** Guests who work for the player: each has a kennel, and the chosen one is seen at work. */
@RefClass
export class FriendPetMainPanel extends BaseView<PetPage | undefined> {
  override skinName = 'friendPet/prefabs/friendPetMainPanel';
  private current = 0;
  private page: PetPage | undefined;

  override initRunData(page?: PetPage): void {
    this.page = page;
    const { workReward, powerItem } = FriendPetModule.Ins;
    const food = workReward && EntityDataLoader.Ins.getDataLoaderByTypeCode(workReward[0], workReward[1])?.icon;
    for (const name of ['rewardIcon', 'upRewardImg']) this.sprite(name).source = food ?? '';
    const power = EntityDataLoader.Ins.getDataLoaderByTypeCode(powerItem.type, powerItem.code);
    this.sprite('powerIcon').source = power?.icon ?? '';
  }

  override addEvents(): void {
    this.onTap('closeBtn', () => (this.page?.leave ?? (() => this.close()))());
    this.onTap('helpBtn', () => showRulesAt(this.getElm('helpBtn')!, { moduleId: Module.FriendPet }));
    this.onTap('recordBtn', () => UIMgr.Ins.open(FriendPetRecordPanel, UILayerType.View));
    this.onTap('revengeBtn', () =>
      FriendPetProxy.Ins.GetRevengeListRequest([{ source: REVENGE }], this.hold('revengeBtn')),
    );
    this.onTap('oneKeyRewardBtn', this.harvestAll);
    this.onTap('rebelBtn', () => UIMgr.Ins.open(FriendPetRebalPanel, UILayerType.View));
    this.onTap('getRewardBtn', this.harvest);
    this.onTap('interactBtn', this.interact);
    this.onTap('releaseBtn', this.release);
    this.onTap('arrestBtn', this.arrest);
    this.onTap('btn_add', buyPower);
    this.showNotice(NoticeType.FriendPetGrab, 'revengeBtn', { x: 30, y: 34 });
    this.showNotice(NoticeType.FriendPetBroadcastReward, 'recordBtn', { x: 30, y: 34 });
    const module = FriendPetModule.Ins;
    this.listen(module, Event.PetListUpdate, this.showAll);
    this.listen(module, Event.MasterUpdate, this.showSlots);
    this.listen(module, Event.TimesInfoUpdate, this.tick);
    this.listen(module, Event.PetEffectUpdate, this.showWorker);
    this.listen(module, Event.PetRecordListUpdate, this.showRecords);
    this.listen(module, Event.EndWorkListUpdate, this.showEndWork);
    this.listen(module, Event.GetRevengeListRResponse, this.onRevengeList);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.onFightSeen);
    this.listen(FriendModule.Ins, FriendEventType.POWER_INFO_UPDATE, this.showPrice);
    this.every(1, this.tick);
    this.every(DOTS_EVERY, this.showDots);
  }

  override updateView(): void {
    this.showPrice();
    this.showAll();
    this.showEndWork();
  }

  private showPrice(): void {
    showPowerCost(this.part('arrestBtn', ColorCostBtnComponent));
  }

  private get pet(): Pet | undefined {
    return FriendPetModule.Ins.petInfos.get(this.current);
  }

  private showAll(): void {
    this.showSlots();
    const { pet } = this;
    for (const name of ['workshop', 'topWorkInfoGroup', 'bottomWorkInfoGroup'])
      this.getElm(name)!.active = pet !== undefined;
    for (const name of ['workImgFrame', 'gp_vacancy']) this.getElm(name)!.active = !pet;
    if (!pet) return;
    this.label('curPetName').string = pet.baseInfo?.name ?? '';
    this.label('curPetFight').string = `关卡:${pet.baseInfo?.riskLayer ?? 0}`;
    this.showWorker();
    this.showRecords();
    this.tick();
    this.showDots();
  }

  private showSlots(): void {
    const { petUnlockList, petInfos, unlockPetSlotNum } = FriendPetModule.Ins;
    this.part('petList', ListView).dataProvider = petUnlockList.map(
      (unlockId, index): PetSlot => ({
        ...{ index, unlockId, selected: index === this.current, unlock: index < unlockPetSlotNum },
        ...{ playerInfo: petInfos.get(index)?.baseInfo, onClick: (slot) => this.choose(slot) },
      }),
    );
  }

  private choose({ index, unlock, unlockId }: PetSlot): void {
    if (!unlock) PopMgr.Ins.refuse(`通关${unlockId}关解锁`);
    else if (index !== this.current) {
      this.current = index;
      this.showAll();
    }
  }

  private showWorker(): void {
    const { pet } = this;
    if (pet) this.part('workshop', Workshop).employ(playerFigure(pet.baseInfo), FriendPetModule.Ins.getPetEffect(pet));
  }

  /** The newest first. */
  private showRecords(): void {
    const records = [...(this.pet?.petRecords ?? [])].sort((a, b) => (b.dt ?? 0) - (a.dt ?? 0));
    this.part('workRecordList', MixedListComponent).dataProvider = records.map((record) => ({ record }));
  }

  /** All that the server's clock changes. */
  private tick(): void {
    const { pet } = this;
    if (!pet) return;
    const module = FriendPetModule.Ins;
    const worked = workedFor(pet, now());
    const gain = module.earnedBy(pet);
    const workshop = this.part('workshop', Workshop);
    workshop.share = worked / module.workTime;
    workshop.gain = gain <= 0 ? 0 : worked > 600 ? 2 : 1;
    this.label('workTimeTxt').string = TimerManager.Ins.getFormatBySecond1(worked);
    this.label('rewardNum').string = NumberFormatUtils.formatNumStyle1(gain);
    const wait = Math.max(0, (pet.lInteractDt ?? 0) + module.interaceCd - now());
    this.label('interactCountDownTxt').string = wait > 0 ? TimerManager.Ins.getFormatBySecond1(wait) : '';
    this.part('interactBtn', GrayEffect).enabled = wait > 0;
  }

  private showDots(): void {
    const { pet } = this;
    const module = FriendPetModule.Ins;
    this.getElm('interactRed')!.active = module.isPetCanInteract(pet);
    this.getElm('rewardRed')!.active = pet !== undefined && module.isPetWorkTimeMax(pet);
    this.getElm('oneKeyRewardRed')!.active = module.checkPetWorkTimeMaxRed();
  }

  private showEndWork(): void {
    const { blockRewardShow, endWorkList } = FriendPetModule.Ins;
    const workInfo = endWorkList.get(0);
    if (!workInfo || blockRewardShow || UIMgr.Ins.isOpen(FriendPetGetWorkRewardPanel)) return;
    UIMgr.Ins.open(FriendPetGetWorkRewardPanel, UILayerType.View, { workInfo });
  }

  private onFightSeen(_event: BattleModuleEventType, [{ battleType }]: [record: BattleVo]): void {
    if (battleType === Fight.EBattleTypeFriend) this.showEndWork();
  }

  private onRevengeList(_event: Event, [{ revengeInfos }, option]: [RevengeList, unknown]): void {
    if ((option as { source?: string } | undefined)?.source !== REVENGE) return;
    if (revengeInfos?.length) UIMgr.Ins.open(FriendPetRevengePanel, UILayerType.View, { infos: revengeInfos });
    else PopMgr.Ins.show('暂无可复仇的对象');
  }

  private harvest(): void {
    const { pet } = this;
    if (pet)
      FriendPetProxy.Ins.GetCurWorkRewardsRequest({ petIds: toList([idOf(pet)]) }, [], this.hold('getRewardBtn'));
  }

  private harvestAll(): void {
    CommonModule.Ins.showCommonTip({
      commonTips: '是否进行一键领取所有萌宠的打工产出收益？',
      cb: true,
      source: 'FriendPetOneKeyReward',
      clickCB: ({ type }) => {
        const petIds = FriendPetModule.Ins.petInfos.map(idOf);
        if (type) FriendPetProxy.Ins.GetCurWorkRewardsRequest({ petIds }, [], this.hold('oneKeyRewardBtn'));
      },
    });
  }

  private interact(): void {
    const { pet } = this;
    if (!pet || this.part('interactBtn', GrayEffect).enabled) return;
    UIMgr.Ins.open(FriendPetInteractPanel, UILayerType.View, { playerInfo: pet, identity: Identity.Master });
  }

  /** Who goes is settled when the question is asked, whoever stands there at the answer. */
  private release(): void {
    const { pet } = this;
    if (!pet) return;
    const playerId = idOf(pet);
    CommonModule.Ins.showCommonTip({
      commonTips: fillMarkup('确定释放{0}，释放后立即进行结算打工奖励！', [pet.baseInfo?.name ?? '']),
      clickCB: ({ type }) => type && FriendPetProxy.Ins.ReleasePetRequest({ playerId }, [], this.hold('releaseBtn')),
    });
  }

  private arrest(): void {
    const { arrestTrouble } = FriendPetModule.Ins;
    if (arrestTrouble) tellTrouble(arrestTrouble);
    else UIMgr.Ins.open(FriendPetArrestPanel, UILayerType.View);
  }
}
