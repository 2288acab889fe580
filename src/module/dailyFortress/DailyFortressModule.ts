import {
  type FortressAction,
  type FortressState,
  getFortressAction,
  getMaxBoughtTries,
  getOpenChapters,
} from '#config/challenges/fortress';
import type { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { AudioConfig } from '#define/AudioConfig';
import { dayOf, weekdayOf } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { DailyFortressInfo_DailyFortress_S2C as Info } from '#proxy/DailyFortressProto';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { PendingFightUpdate } from '../battle/PendingFightUpdate';
import { type DailyPurchaseOptions, openDailyPurchase } from '../common/offer/createDailyOffer';
import { HangUpModule } from '../hangUp/HangUpModule';
import { DailyFortressEventType } from './DailyFortressEventType';
import { DailyFortressProxy } from './DailyFortressProxy';

const BATTLE_TYPE = Battle.EBattleTypeDailyFortress;

/** State of the daily fortress: nightmares that depend on the weekday, and a few tries per day to fight them. */
@MVCRegister
@RefClass
export class DailyFortressModule extends BaseModule<Events<DailyFortressEventType>> {
  static get Ins(): DailyFortressModule {
    return singleton(DailyFortressModule);
  }

  private info: Info | undefined;
  private readonly pendingUpdate = new PendingFightUpdate<Info>(BATTLE_TYPE, (info) => this.setInfo(info));

  /** Number of tries left today. */
  get cTimes(): number {
    return this.info?.cTimes ?? 0;
  }

  /** Number of tries bought today. */
  get hBuyTimes(): number {
    return this.info?.buyTimes ?? 0;
  }

  get fortressState(): FortressState {
    return {
      weekday: weekdayOf(TimerManager.Ins.getServerTime()),
      section: HangUpModule.Ins.challengeInfo?.sectionId ?? 0,
      cTimes: this.cTimes,
      passed: this.info?.passed ?? [],
    };
  }

  /** Returns what the button of a nightmare does now; 'unknown' while the number of tries hasn't been received. */
  getNightmareAction(...nightmare: [DailyFortressChapterLO, DailyFortressStageLO]): FortressAction | 'unknown' {
    const action = getFortressAction(...nightmare, this.fortressState);
    return action === 'buy' && !this.info ? 'unknown' : action;
  }

  override onEnterGame(): void {
    this.addCleanup(BattleModule.Ins.setConfig(BATTLE_TYPE, { name: '梦境挑战', startSound: AudioConfig.Dream }));
    this.listen(BattleMgr.Ins, BATTLE_TYPE, () => BattleMgr.Ins.startBattle(BATTLE_TYPE));
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
    const openMainView = () => UIMgr.Ins.openByName('DailyFortressMainView', UILayerType.FullScreen);
    this.addCleanup(JumpMgr.Ins.addScreenJump(Module.DailyFortress, openMainView));
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.DailyFortress, this.checkDailyFortress, this, Module.DailyFortress),
    );
    fetchWhenUnlocked(this, Module.DailyFortress, () => DailyFortressProxy.Ins.GetDailyFortressInfoRequest());
  }

  override onUpdateData(): void {
    if (this.info) DailyFortressProxy.Ins.GetDailyFortressInfoRequest();
  }

  override onExitGame(): void {
    this.info = undefined;
    this.pendingUpdate.discard();
  }

  /** While a fight is running, the update waits until the player has seen the result. */
  updateInfo(info: Info): void {
    this.pendingUpdate.applyWhenSeen(info);
  }

  /** Whether there are free tries left, and a chapter is open. */
  checkDailyFortress(): boolean {
    return this.cTimes - this.hBuyTimes > 0 && getOpenChapters(this.fortressState.weekday).length > 0;
  }

  /**
   * Whether a card that is valid for `days` days hasn't expired yet. `boughtAt` is the time of its purchase, in epoch
   * seconds.
   */
  checkCardHasPass(days: number, boughtAt: number): boolean {
    return days > dayOf(TimerManager.Ins.getServerTime()) - dayOf(boughtAt);
  }

  ChallengeRequest(...request: Parameters<DailyFortressProxy['ChallengeRequest']>): void {
    if (!BattleModule.Ins.getRuntime(BATTLE_TYPE).isInBattle) DailyFortressProxy.Ins.ChallengeRequest(...request);
  }

  /** Opens the panel for buying tries, unless the daily limit is reached. */
  openBuyTimeView(): void {
    if (this.hBuyTimes >= getMaxBoughtTries()) PopMgr.Ins.showReason('今日购买次数已用完');
    else openDailyPurchase(this.tryPurchaseOptions);
  }

  private get tryPurchaseOptions(): DailyPurchaseOptions {
    const maxBuyNum = getMaxBoughtTries();
    return {
      itemName: '挑战次数',
      moduleId: Module.DailyFortress,
      maxBuyNum,
      hasBuyNum: this.info && this.hBuyTimes,
      bottom_tips: `今日还可兑换<color=#277671>${maxBuyNum - this.hBuyTimes}</color>次`,
      buyFunc: (order, onEnd) => DailyFortressProxy.Ins.BuyTimesRequest(order, [], onEnd),
      fetch: () => DailyFortressProxy.Ins.GetDailyFortressInfoRequest(),
      now: () => this.tryPurchaseOptions,
    };
  }

  private setInfo(info: Info): void {
    this.info = info;
    NoticeMgr.Ins.updateNotice(NoticeType.DailyFortress);
    this.dispatchEvent(DailyFortressEventType.InfoUpdate);
  }
}
