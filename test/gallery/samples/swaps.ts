/*
 * Starts the exchange activities with a few festival items in the bag. Most samples use the offers
 * from the activity table through `runExchange`, while one brings its own offers and another only
 * describes a purchase.
 */
import { ActivityRowsLO } from '#config/tables/server';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { SwapCode, SwapRow } from '#rules/activities/swaps';
import { runActivity } from '../activities';
import type { Samples } from '../views';

const CANDY = 30000173;
const LANTERN = 30000172;
const STEAK = 30000103;

/** Starts an exchange activity. The second offer is used up, and the player can pay for some of the others. */
const runExchange = (code: SwapCode) => () => {
  BagModule.Ins.updateItemInfo([CANDY, LANTERN].map((item) => ({ code: item, num: 3 })));
  const rows = (ActivityRowsLO.get(code)?.config ?? []) as readonly SwapRow[];
  // The fourth field of an offer is its limit. Setting `times` to that limit uses the offer up: a
  // limit of 5 gives 5. Without a second offer the result is 0.
  const times = rows.find(([id]) => id === 2)?.[3] ?? 0;
  return runActivity(code, { data: { targeted: [{ code: 2, times }] } });
};

export default {
  ActView28: runExchange(Code.FestivalExchangeShop),
  ActView29: runExchange(Code.FestivalEnvoy),
  ActView88: runExchange(Code.DiamondGifts),
  // The offers are written out here, and the empty `targeted` means that none has been used.
  ActView89: () =>
    runActivity(Code.ItemExchange, {
      data: { targeted: [] },
      config: [
        [1, [[3, STEAK, 1]], [[3, 30000101, 100]], 5, '将军牛排'],
        [2, [[3, STEAK, 1]], [[3, 30000102, 50]], 5, '将军牛排'],
      ],
    }),
  ActView122: runExchange(Code.ExchangeShop),
  ActView2122: runExchange(Code.HalloweenExchangeShop),
  ActView122_item_BuyVIew: () => ({
    data: { type: 3, code: STEAK, num: 5 },
    id: 1,
    cost: { type: 3, code: CANDY, num: 1 },
  }),
} satisfies Samples;
