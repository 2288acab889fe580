/*
 * Decides what happens when the player taps the main button, with one function for each deed in
 * `DEEDS`. Sweeping and buying open a dialog first, and call `hold` only once a request is really
 * about to be sent. A purchase passes its next step along in the request's cache: the formation
 * screen after an earlier sweep, otherwise a sweep.
 */
import { type CanyonDeed, sweepTarget } from '#config/challenges/canyon';
import type { EntityTriple } from '#config/schema/entities';
import { PublicBuyCostLO, VipLO } from '#config/tables/vip';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { SUNDAY, weekdayOf } from '#define/days';
import { LogMgr } from '#extension/event/LogMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { CommonModule } from '../../common/CommonModule';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { PlayerModule } from '../../player/PlayerModule';
import { CanyonModule } from '../CanyonModule';
import { type CanyonCache, CanyonProxy } from '../CanyonProxy';

export const restWords = (): string =>
  weekdayOf(TimerManager.Ins.getServerTime()) === SUNDAY ? '周一~周六开启' : '未到开启时间';

/** What one more entry costs. */
export function priceOfEntry(): EntityTriple | undefined {
  // Takes only the first cost of the row. A missing row and an empty cost list both give undefined
  // and log the same warning.
  const price = PublicBuyCostLO.store.find(({ type }) => type === Module.Canyon)?.costs?.triples[0];
  if (!price) LogMgr.logWarning('找不到峡谷购买次数消耗配置');
  return price;
}

export const isSoldOut = (): boolean => {
  // Unknown VIP levels get a limit of 0, which makes the entry sold out from the start. With a
  // limit of 3, the third purchase is still possible and the fourth isn't.
  const limit = VipLO.get(PlayerModule.Ins.playerVip.vipLevel)?.canyonBuyTimes ?? 0;
  return (CanyonModule.Ins.stageInfo?.purchaseNum ?? 0) >= limit;
};

const lineUp = (): void => void UIMgr.Ins.openByName('CanyonConfirmFormationView', UILayerType.View);

function sweep(onEnd?: OnEnd): void {
  const sweepStageNum = sweepTarget(CanyonModule.Ins.stageInfo?.hStageId ?? 0);
  const cache: CanyonCache = { sweepStageNum };
  CanyonProxy.Ins.SweepRequest([cache], onEnd);
}

function sweepWords(): string {
  const { hStageId = 0, isNewRound } = CanyonModule.Ins.stageInfo ?? {};
  // The best wave belongs to the previous round if `isNewRound` is set, and to the current one
  // otherwise. Only in the latter case can rewards have been claimed already, hence the added
  // note.
  const words = `${isNewRound ? '上次' : '本期'}最高闯关${hStageId}波，本次可扫荡到第${sweepTarget(hStageId)}波`;
  return isNewRound ? words : `${words}(已获的奖励的关卡无法重复获得)`;
}

function askToSweep(hold: () => OnEnd): void {
  CommonModule.Ins.showCommonTip({
    commonTips: sweepWords(),
    clickBtnClose: true,
    clickCB: ({ type }) => type === 1 && sweep(hold()),
  });
}

function askToBuy(hold: () => OnEnd): void {
  const price = priceOfEntry();
  if (!price) return;
  // Read once when the dialog opens, so the question shown and the step after the purchase agree
  // even if `stageInfo` changes in between.
  const hasMoppedUp = CanyonModule.Ins.stageInfo?.hasMoppedUp === true;
  const buy = () => {
    // Both checks run before `hold()`, so a purchase that is turned down here never holds the
    // button.
    if (!EntityDataLoader.Ins.checkEnough([price], true)) return;
    if (isSoldOut()) PopMgr.Ins.refuse('购买次数不足');
    else {
      const cache: CanyonCache = { buyCountCb: hasMoppedUp ? lineUp : () => sweep() };
      // `hold()` covers the purchase request only; the sweep that may follow is started without an
      // `onEnd`.
      CanyonProxy.Ins.BuyCountRequest({ num: 1 }, [cache], GameMgr.Ins.untilKnown(hold()));
    }
  };
  CommonModule.Ins.showCommonTip({
    cost: [price],
    costTips: hasMoppedUp ? '，再次进行闯关？' : `，再次进行扫荡？${sweepWords()}`,
    clickBtnClose: true,
    clickCB: ({ type }) => type === 1 && buy(),
  });
}

/** What a tap on the main button does. `hold` keeps further taps from it until a request is over. */
export const DEEDS: Readonly<Record<CanyonDeed, (hold: () => OnEnd) => void>> = {
  rest: () => PopMgr.Ins.refuse(restWords()),
  done: () => PopMgr.Ins.refuse('您本轮峡谷守卫战已全部通关'),
  talents: () => CanyonModule.Ins.run.goOn(),
  lineUp,
  fight: () => CanyonModule.Ins.openBattleView(),
  sweep: askToSweep,
  buy: askToBuy,
};
