/*
 * Fills the shared price list and then starts the group-buying activity with 92 purchases and the
 * portraits of three buyers.
 */
import { PriceList } from '#module/common/offer/PriceList';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GOODS } from '#rules/payment/goods';
import { runActivity } from '../activities';
import type { Samples } from '../views';

export default {
  ActView342: () => {
    // Done before the activity starts, so the prices are already there.
    PriceList.Ins.replace(GOODS);
    const baseInfos = ['retriever_guard', 'husky_page', 'husky_wrecker'].map((dog) => ({ avatar: `avatar/${dog}` }));
    return runActivity(Code.GroupBuying, { data: { buyCount: 92, baseInfos, targeted: {} } });
  },
} satisfies Samples;
