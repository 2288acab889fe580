import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { GiftListCode } from '#rules/activities/giftLists';
import { leftOf, type Offer } from '../../common/offer/Offer';
import { ActCommonListView } from '../common/list/ActCommonListView';
import { type ActivityRow, sortRows } from '../common/list/ActivityRow';
import { giftsOf } from './gifts';

function statusOf(offer: Offer): REWARD_STATUS {
  if (leftOf(offer) === 0) return REWARD_STATUS.HASBUY;
  return offer.goods === undefined ? REWARD_STATUS.AVAILABLE : REWARD_STATUS.CANBUY;
}

/** The gifts of a day, a week or a month. */
@RefClass
export class ActView6 extends ActCommonListView {
  override getDataList(): ActivityRow[] {
    const rows = giftsOf(this.code as GiftListCode).map(({ code, title, offer }) => ({
      ...{ activityCode: this.code, id: code, title, offer, status: statusOf(offer) },
      ...{ rewards: offer.rewards, key: offer.limit!.done, max: offer.limit!.most },
    }));
    return sortRows(rows);
  }
}
