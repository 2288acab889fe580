import { FREE_EXCHANGES, getBaseYield, getExchangePrice, getMaxBoughtExchanges } from '#config/growth/foodExchange';
import { TouchGoldHandRewardsLO } from '#config/tables/activity';
import { dayOf } from '#define/days';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import * as TouchGoldHandProto from '#proxy/TouchGoldHandProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';
import { campaignState } from './campaign/campaignState';
import { vipOf } from './player/vip';

const state = playerState('touchGold', () => ({ day: 0, freeTimes: 0, buyTimes: 0 }));

function todayInfo(player: Player) {
  const info = state(player);
  const day = dayOf(player.now);
  if (info.day !== day) Object.assign(info, { day, freeTimes: 0, buyTimes: 0 });
  return info;
}

handleRequests(TouchGoldHandProto, {
  GetTouchGoldInfo: ({ player }) => ({ info: todayInfo(player) }),

  TouchGold({ player }, { goal }) {
    const info = todayInfo(player);
    const { day, freeTimes = 0, buyTimes = 0 } = goal ?? {};
    if (day !== info.day) return { info };
    const { vipLevel } = vipOf(player);
    if (freeTimes > FREE_EXCHANGES || buyTimes > getMaxBoughtExchanges(vipLevel))
      throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, getExchangePrice(info.buyTimes, buyTimes));
    const free = Math.max(0, freeTimes - info.freeTimes);
    const bought = Math.max(0, buyTimes - info.buyTimes);
    countProgress(player, TaskSubType.TouchGoldHand, free + bought);
    info.freeTimes = Math.max(info.freeTimes, freeTimes);
    info.buyTimes = Math.max(info.buyTimes, buyTimes);
    const { sectionId } = campaignState(player);
    const yields = Array.from({ length: free + bought }, (_, i) => drawYield(getBaseYield(sectionId, i < free)));
    const clientReward = grant(
      player,
      yields.map(({ num }) => [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, num]),
    );
    return { info, yields, clientReward, clientCost };
  },
});

function drawYield(baseYield: number) {
  let randomPercent = Math.random() * 100;
  const row = TouchGoldHandRewardsLO.store.find(({ chance }) => {
    randomPercent -= chance;
    return randomPercent < 0;
  });
  const rate = row?.rate ?? 100;
  return { rate, num: Math.floor((baseYield * rate) / 100) };
}
