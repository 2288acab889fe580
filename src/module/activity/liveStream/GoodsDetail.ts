/*
 * Writes the selected goods into the labels, price icon and buy button of the stall.
 * `ActViewLiveStream` calls `show` after each selection and each update of the goods; nothing is
 * kept between calls, so every call sets all fields.
 */
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { toRecord } from '#config/schema/entities';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { priceOf } from '../../common/offer/Offer';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { StreamGoods } from './liveGoods';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GoodsDetail: GoodsDetail;
  }
}

/** Name, limit and price of the selected goods. */
@RefClass
export class GoodsDetail extends BaseComponent {
  lb_item_name: Label | null = null;
  lb_item_limit: Label | null = null;
  icon_price: GameSprite | null = null;
  lb_price: Label | null = null;
  /** The original price, struck through. */
  usual: Node | null = null;
  lb_usual: Label | null = null;
  btn_ope: CommonButtonComponent | null = null;

  show({ reward, discount, originalPrice, remaining, offer }: StreamGoods): void {
    // An offer without a price yields zeros, and a price of 0 is shown as free below.
    const [[type, code, price] = [0, 0, 0]] = priceOf(offer);
    const { Ins } = EntityDataLoader;
    this.lb_item_name!.string = Ins.getDataLoader(toRecord(reward[0]))?.name ?? '';
    this.lb_item_limit!.string = remaining > 0 ? `限购${remaining}次` : '已抢光';
    this.icon_price!.replace(Ins.getDataLoaderByTypeCode(type, code)?.icon ?? '');
    this.lb_price!.string = price ? `${price}` : '免费';
    // The discount is in tenths: 8 shows the original price beside the reduced one, 10 hides it.
    this.usual!.active = discount < 10;
    this.lb_usual!.string = `${originalPrice}`;
    this.btn_ope!.string = remaining > 0 ? '购买' : '已售罄';
    // Sold-out goods only change the text and color here. The tap is handled by the view.
    this.btn_ope!.color = remaining > 0 ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }
}
