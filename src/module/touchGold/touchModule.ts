import { FREE_EXCHANGES, getBaseYield, getExchangePrice, getMaxBoughtExchanges } from '#config/growth/foodExchange';
import type { EntityTriple } from '#config/schema/entities';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { TouchGoldInfo_TouchGoldHand_S2C, TouchGoldYield_TouchGoldHand_S2C } from '#proxy/TouchGoldHandProto';
import { HangUpModule } from '../hangUp/HangUpModule';
import { PlayerModule } from '../player/PlayerModule';
import { TouchGoldHandProxy } from './TouchGoldHandProxy';

export enum touchGoldEventType {
  /** Today's number of exchanges has changed. */
  updateInfo = 0,
  /** An exchange was made. */
  touchGold = 1,
}

export type ExchangeYields = readonly TouchGoldYield_TouchGoldHand_S2C[];

/** Exchange of diamonds for food, with the number of exchanges made today. */
@MVCRegister
@RefClass
export class touchGoldModule extends BaseModule<
  Events<touchGoldEventType, { [touchGoldEventType.touchGold]: [yields: ExchangeYields] }>
> {
  static get Ins(): touchGoldModule {
    return singleton(touchGoldModule);
  }

  private info: TouchGoldInfo_TouchGoldHand_S2C | undefined;

  /** Maximum number of paid exchanges a day. */
  get maxExchanges(): number {
    return getMaxBoughtExchanges(PlayerModule.Ins.playerVip.vipLevel);
  }

  get remainingExchanges(): number {
    return Math.max(0, this.maxExchanges - this.exchangesBoughtToday);
  }

  /** Whether the server has sent today's number of exchanges. */
  get hasInfo(): boolean {
    return this.info !== undefined;
  }

  private get exchangesBoughtToday(): number {
    return this.info?.buyTimes ?? 0;
  }

  /** Minimum amount of food that the next exchange gives. */
  get baseYield(): number {
    return getBaseYield(HangUpModule.Ins.challengeInfo?.sectionId ?? 0, this.hasFreeExchange());
  }

  /** Total price of the next `times` exchanges. */
  priceOf(times: number): readonly EntityTriple[] {
    return getExchangePrice(this.exchangesBoughtToday, this.exchangesBoughtToday + times);
  }

  hasFreeExchange(): boolean {
    return this.info !== undefined && (this.info.freeTimes ?? 0) < FREE_EXCHANGES;
  }

  override onEnterGame(): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.TouchGoldHand, 'TouchGoldView'));
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.TouchGoldFree, this.hasFreeExchange, this, Module.TouchGoldHand),
    );
    // Requests the number of exchanges after a reconnect, because the server may have counted an exchange whose answer
    // was lost.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.fetch);
    this.fetch();
  }

  override onUpdateData(): void {
    this.fetch();
  }

  override onExitGame(): void {
    this.info = undefined;
  }

  updateInfo(info: TouchGoldInfo_TouchGoldHand_S2C): void {
    this.info = info;
    NoticeMgr.Ins.updateNotice(NoticeType.TouchGoldFree);
    this.dispatchEvent(touchGoldEventType.updateInfo);
  }

  onExchange(yields: ExchangeYields): void {
    if (yields.length) this.dispatchEvent(touchGoldEventType.touchGold, yields);
    else PopMgr.Ins.show('兑换次数已更新，请再试一次');
  }

  exchangeFree(onEnd: OnEnd): void {
    this.requestExchange(1, 0, onEnd);
  }

  exchangePaid(times: number, onEnd: OnEnd): void {
    this.requestExchange(0, times, onEnd);
  }

  private requestExchange(free: number, bought: number, onEnd: OnEnd): void {
    const { day, freeTimes = 0, buyTimes = 0 } = this.info ?? {};
    const goal = { day, freeTimes: freeTimes + free, buyTimes: buyTimes + bought };
    TouchGoldHandProxy.Ins.TouchGoldRequest({ goal }, [], onEnd);
  }

  fetch(): void {
    TouchGoldHandProxy.Ins.GetTouchGoldInfoRequest();
  }
}
