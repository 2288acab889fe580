import { SDKMgr } from '#core/sdk/SDKMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';

interface PaymentLink {
  readonly url: string;
  readonly name: string;
  readonly price: number;
}

const PAYMENT_STEPS = [
  '1、点击“<color=#d44c31>复制链接</color>”按钮，获得订单链接',
  '2、跳转浏览器，<color=#d44c31>粘贴链接</color>，打开网页进行支付',
  '3、支付成功后，即购买成功（首充礼包、月卡特权等）',
].join('\n');

/**
 * Shows the address of an order, which the player opens in a browser. Used on host platforms that allow no payment
 * within the game.
 */
@RefClass
export class QQIOSRechargePanel extends BasePanel<PaymentLink> {
  override readonly skinName = 'recharge/prefabs/QQIOSRechargePanel';
  private url = '';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_copy', this.copyUrl);
  }

  override updateView({ url, name, price }: PaymentLink): void {
    this.url = url;
    this.label('lb_name').string = name;
    this.label('lb_price').string = `${price}元`;
    this.component('rt_guide', RichText).string = PAYMENT_STEPS;
  }

  private copyUrl(): void {
    SDKMgr.Ins.sdk.copyToClipBoard(this.url, (isCopied) => PopMgr.Ins.show(isCopied ? '复制成功' : '复制失败'));
  }
}
