import { RefClass } from '#engine/base/ClassUtils';
import type { GiftListCode } from '#rules/activities/giftLists';
import { ActCommonListView } from '../common/list/ActCommonListView';
import type { ActivityRow } from '../common/list/ActivityRow';
import { giftRows } from './gifts';

/** Daily, weekly or monthly gifts. */
@RefClass
export class ActView6 extends ActCommonListView {
  override getDataList(): ActivityRow[] {
    return giftRows(this.code as GiftListCode);
  }
}
