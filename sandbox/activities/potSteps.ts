import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PushHangUpInfoP_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import { activity, contentOf } from '../features/activity/activity';
import { timesOf } from '../features/activity/offers';
import { earn, hangUpInfo } from '../features/campaign/pot';
import { progress } from '../features/campaign/progress';
import type { Player } from '../Player';

/** What the old limit has cut off stays lost. */
function enlargePot(player: Player, seconds: number): void {
  earn(player);
  progress(player).limit += seconds;
  player.tell(PushHangUpInfoP_HangUpSystem_S2C, { hangUpInfo: hangUpInfo(player) });
}

activity({
  code: Code.HangUpGain,
  dataOf: (player) => ({ targeted: timesOf(player, Code.HangUpGain).map(({ code }) => code) }),
  offers: () =>
    contentOf(Code.HangUpGain).map(([key, goods, , seconds]) => ({
      ...{ key, goods, rewards: [], most: 1, period: Period.Career },
      sold: (player) => enlargePot(player, seconds),
    })),
});
