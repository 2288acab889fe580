import { RefClass } from '#engine/base/ClassUtils';
import { type GiftListCode, UNLIMITED_PURCHASES } from '#rules/activities/giftLists';
import { ActCommonListPanel } from '../common/list/ActCommonListPanel';
import type { ActivityRow } from '../common/list/ActivityRow';
import { giftRows } from './gifts';

/** Festival gifts in a separate panel. The number of purchases is only shown for gifts with a limit. */
@RefClass
export class ActView7006 extends ActCommonListPanel {
  override getDataList(): ActivityRow[] {
    return giftRows(this.code as GiftListCode).map((row) =>
      row.max < UNLIMITED_PURCHASES ? row : { ...row, max: 0, count: '' },
    );
  }
}
