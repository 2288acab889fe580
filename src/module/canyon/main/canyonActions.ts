/*
 * Maps the state of the canyon to what a tap on the main button does. The table at the end picks a
 * handler by action; the sweep handler asks first and sends its request only after a confirmation.
 * Buying goes through an `Offer`, whose request carries a cache with the follow-up step: a sweep
 * if the player hasn't swept yet, otherwise the formation screen. State is read from
 * `CanyonModule.Ins.stageInfo` at the time of each call, and missing info counts as zero waves and
 * zero purchases.
 */
import { type CanyonAction, getLastSweptWave } from '#config/challenges/canyon';
import { PublicBuyCostLO, VipLO } from '#config/tables/vip';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { SUNDAY, weekdayOf } from '#define/days';
import type { GameButton } from '#extension/component/GameButton';
import { LogMgr } from '#extension/event/LogMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { CommonModule } from '../../common/CommonModule';
import { confirmPurchase } from '../../common/offer/confirmPurchase';
import type { Offer } from '../../common/offer/Offer';
import { PlayerModule } from '../../player/PlayerModule';
import { CanyonModule } from '../CanyonModule';
import { type CanyonCache, CanyonProxy } from '../CanyonProxy';

export const getClosedMessage = (): string =>
  weekdayOf(TimerManager.Ins.getServerTime()) === SUNDAY ? '周一~周六开启' : '未到开启时间';

/**
 * Returns the offer to buy another entry to the canyon, or undefined while the player needs none. Every entry costs the
 * same.
 */
export function getEntryOffer(): Offer | undefined {
  const row = PublicBuyCostLO.store.find(({ type }) => type === Module.Canyon);
  if (!row) LogMgr.logWarning('找不到峡谷购买次数消耗配置');
  if (!row || CanyonModule.Ins.mainAction !== 'buy') return undefined;
  // `limit` sets no maximum. The cap that depends on the VIP level comes in through `lock`
  // instead, which is computed anew whenever `getCurrent` builds the offer again.
  return {
    rewards: [],
    costs: row.costs?.triples ?? [],
    limit: {
      period: Period.Daily,
      max: Number.POSITIVE_INFINITY,
      bought: CanyonModule.Ins.stageInfo?.purchaseNum ?? 0,
    },
    lock: isSoldOut() ? { reason: '购买次数不足', unlockHint: '' } : undefined,
    getCurrent: getEntryOffer,
    buy: (_num, onEnd) => CanyonProxy.Ins.BuyCountRequest({ num: 1 }, [createPurchaseCache()], onEnd),
  };
}

/**
 * The follow-up is chosen when the request is built, from the state before the purchase, not when
 * the callback runs. The arrow around `sweep` drops whatever arguments the callback gets, so that
 * none of them is taken for `onEnd`.
 */
const createPurchaseCache = (): CanyonCache => ({
  buyCountCb: UIMgr.Ins.ifViewsUnchanged(CanyonModule.Ins.stageInfo?.hasMoppedUp ? openFormation : () => sweep()),
});

export const isSoldOut = (): boolean => {
  // A VIP level without a row allows 0 purchases, so 0 >= 0 already counts as sold out. With a
  // limit of 2, the entry is available at 0 and 1 purchases and sold out at 2.
  const limit = VipLO.get(PlayerModule.Ins.playerVip.vipLevel)?.canyonBuyTimes ?? 0;
  return (CanyonModule.Ins.stageInfo?.purchaseNum ?? 0) >= limit;
};

const openFormation = (): void => void UIMgr.Ins.openByName('CanyonConfirmFormationView', UILayerType.View);

function sweep(onEnd?: OnEnd): void {
  const sweepStageNum = getLastSweptWave(CanyonModule.Ins.stageInfo?.hStageId ?? 0);
  const cache: CanyonCache = { sweepStageNum };
  CanyonProxy.Ins.SweepRequest([cache], onEnd);
}

function getSweepMessage(): string {
  const { hStageId = 0, isNewRound } = CanyonModule.Ins.stageInfo ?? {};
  const message = `${isNewRound ? '上次' : '本期'}最高闯关${hStageId}波，本次可扫荡到第${getLastSweptWave(hStageId)}波`;
  return isNewRound ? message : `${message}(已获的奖励的关卡无法重复获得)`;
}

function askToSweep(button: GameButton): void {
  CommonModule.Ins.showCommonTip({
    commonTips: getSweepMessage(),
    clickBtnClose: true,
    // `button.lock()` is evaluated only for a click of type 1, so any other click leaves the
    // button usable. Its result goes to the request as `onEnd`.
    clickCB: ({ type }) => type === 1 && sweep(button.lock()),
  });
}

function askToBuy(button: GameButton): void {
  const offer = getEntryOffer();
  const costTips = CanyonModule.Ins.stageInfo?.hasMoppedUp
    ? '，再次进行闯关？'
    : `，再次进行扫荡？${getSweepMessage()}`;
  // Without an offer the tap has no effect. That happens if the price isn't configured or the main
  // action is no longer `buy`.
  if (offer) confirmPurchase(offer, button, { costTips, clickBtnClose: true });
}

/** Tap handlers of the main button. */
export const CANYON_ACTIONS: Readonly<Record<CanyonAction | 'unknown', (button: GameButton) => void>> = {
  rest: () => PopMgr.Ins.showReason(getClosedMessage()),
  done: () => PopMgr.Ins.showReason('您本轮峡谷守卫战已全部通关'),
  talents: () => CanyonModule.Ins.run.nextStep(),
  lineUp: openFormation,
  fight: () => CanyonModule.Ins.openBattleView(),
  sweep: askToSweep,
  buy: askToBuy,
  unknown: () => CanyonModule.Ins.fetch(),
};
