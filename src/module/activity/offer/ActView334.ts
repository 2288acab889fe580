import type { TabEntry } from '#component/tab/TabEntry';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { PackRow } from '#rules/activities/packs';
import { GiftPanel } from './GiftPanel';
import { GIFT_NODE_NAMES } from './giftNodeNames';

enum GiftType {
  TimeGift = 1,
  PassGift = 2,
}

const giftTypeOf = ([, , stage]: PackRow): GiftType => (stage > 0 ? GiftType.PassGift : GiftType.TimeGift);

/** Gifts for stages of the campaign, and a gift each week. */
@RefClass
export class ActView334 extends GiftPanel {
  override readonly skinName = 'activity/prefabs/views/ActView334';
  override code = Code.PassGift;
  protected override readonly nodeNames = GIFT_NODE_NAMES.ActView334;

  private _curGiftType = GiftType.PassGift;

  protected override tabOf(row: PackRow): Pick<TabEntry, 'text' | 'icon'> {
    return giftTypeOf(row) === GiftType.PassGift
      ? { text: `${row[2]}关礼包`, icon: 'activity/ui/gift/tab_stage' }
      : { text: '限时礼包', icon: 'activity/ui/gift/tab_time' };
  }

  override _updateCurGift(): void {
    super._updateCurGift();
    if (!this._curConfig) return;
    this._curGiftType = giftTypeOf(this._curConfig);
    this._updateTopTips(this._curConfig);
  }

  _updateTopTips([, , stage]: PackRow): void {
    const isForStage = this._curGiftType === GiftType.PassGift;
    this.node('topTipsTxt').active = isForStage;
    this.component('topTipsTxt', RichText).string =
      `恭喜冒险通过<color=#fff2a6>${stage}</color>关，获得超值礼包，祝您一臂之力`;
    this.node('topTips').y = isForStage ? -16 : 0;
  }
}
