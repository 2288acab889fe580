import { AgentConfig } from '#core/agent/AgentConfig';
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp, GameHttpMethodType } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { parseJsonAnswer } from '#core/agent/parseJsonAnswer';
import { UIMgr } from '#core/manager/UIMgr';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { MsgUtils } from '#core/tip/MsgUtils';
import { PopMgr } from '#core/tip/PopMgr';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { HttpMgr, toParams } from '#extension/http/HttpMgr';
import { ignoreOutdatedAnswers } from '#extension/http/ignoreOutdatedAnswers';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { UILayerType } from '#extension/view/layers';
import type { RechargeInfo } from '../common/offer/PriceList';
import { PlayerInfoProxy } from '../player/PlayerInfoProxy';
import { PlayerModule } from '../player/PlayerModule';
import { PurchaseVO } from './PurchaseVO';
import { RechargeModule } from './RechargeModule';

/** Answer of the payment service to an order. */
interface OrderAnswer {
  status: string;
  data: { order_id?: string; order_time?: number; ext?: unknown; prepare_id?: unknown; url?: string };
}

/** Orders goods at the payment service and starts the host's payment. The game server then delivers the goods. */
@RefClass
export class RechargeMgr {
  static get Ins(): RechargeMgr {
    return singleton(RechargeMgr);
  }

  private readonly ignoreOutdatedLists = ignoreOutdatedAnswers();

  getGoodList(): void {
    const area = AgentMgr.Ins.selectServer?.s_id ?? '';
    const params = toParams({
      action: 'pay_goods_list',
      os_code: DeviceUtils.Ins.getOsCode(),
      platform: AgentMgr.Ins.platform,
      area,
      server_id: area,
      playerId: playerId(),
    });
    const onResponse = this.ignoreOutdatedLists((error: Error | null, text?: string) => {
      const goods = error ? undefined : parseJsonAnswer(text);
      // Keep the known prices if the service fails.
      if (Array.isArray(goods)) RechargeModule.Ins.goodList = goods;
    });
    GameHttp.get(HostType.Recharge, params, onResponse);
  }

  openRechargeView(): void {
    UIMgr.Ins.openByName('RechargeView', UILayerType.View);
  }

  openVipView(): void {
    UIMgr.Ins.openByName('ActView94', UILayerType.View);
  }

  /**
   * Orders goods. `key` identifies the offer, and `extension` the activity that sells it. `onEnd` is called when the
   * payment page opens or the order has failed. It doesn't wait for the payment, because few hosts report how that
   * ends.
   */
  purchase(
    goods: RechargeInfo | undefined,
    sellerType: number,
    key: string,
    _text: string,
    extension: object,
    onEnd: () => void = () => {},
  ): void {
    if (!goods) {
      // The list may have failed to load when the game started.
      this.getGoodList();
      PopMgr.Ins.showReason('找不到商品信息');
      onEnd();
      return;
    }
    const { account, tokenFromPhp, selectServer } = AgentMgr.Ins;
    const order = new PurchaseVO(goods, selectServer?.s_id ?? 0, key);
    RechargeModule.Ins.purchaseInfo = order;
    const params = toParams({
      action: 'pay_order',
      username: account,
      token: tokenFromPhp,
      os_code: DeviceUtils.Ins.getOsCode(),
      area: selectServer?.area ?? 0,
      goods_id: goods.id,
      kind: sellerType,
      code: key,
      ext: JSON.stringify({ ...SDKMgr.Ins.getOrderExt, ...extension }),
    });
    GameHttp.get(HostType.Recharge, params, (error, text) =>
      this._getOrderCallback(order, error ? undefined : parseJsonAnswer<OrderAnswer>(text), onEnd),
    );
  }

  /** Claims the gift of a VIP level. The server sends the new VIP data before the answer, which contains the gift. */
  getVipLevelGift(level: number, onEnd?: OnEnd): void {
    PlayerInfoProxy.Ins.GetVipLevelGiftRequest({ level }, [], onEnd);
  }

  /** Completes the pending order without a payment. Only test services support this. */
  testBuy(): void {
    const order = RechargeModule.Ins.purchaseInfo;
    if (!order) return;
    const params = toParams({
      action: 'test_pay',
      order_id: order.orderID,
      product_id: order.itemId,
      playerID: playerId(),
      server_id: order.serverId,
      money: order.itemPrice,
      os_code: DeviceUtils.Ins.getOsCode(),
      platform: AgentMgr.Ins.platform,
      code: order.code,
      pt_id: AgentConfig.Ins.PtId,
    });
    params.add('sign', GameHttp.calSign(params, GameHttpMethodType.Get));
    HttpMgr.Ins.get(AgentConfig.Ins.getHost(HostType.Recharge), this._testBuyCallBack, params);
  }

  private readonly _testBuyCallBack = (error: Error | null, text?: string): void => {
    const isPaid = !error && parseJsonAnswer<OrderAnswer>(text)?.status === 'ok';
    PopMgr.Ins.show(isPaid ? '测试支付成功' : '测试支付失败');
  };

  private _getOrderCallback(order: PurchaseVO, answer: Partial<OrderAnswer> | undefined, onEnd: () => void): void {
    const module = RechargeModule.Ins;
    // Ignores the answer if the player has left the game or placed another order meanwhile.
    if (module.purchaseInfo !== order) {
      onEnd();
      return;
    }
    const { status, data } = answer ?? {};
    if (status !== 'ok' || !data) {
      MsgUtils.Ins.addMidMsg('获取订单失败');
      module.purchaseInfo = undefined;
      onEnd();
      return;
    }
    order.orderID = data.order_id ?? '';
    order.orderDt = data.order_time ?? 0;
    order.sdkExt = data.ext;
    order.prepare_id = data.prepare_id;
    if (SDKMgr.Ins.isSwitchOn(PerformType.IosUrlRecharge)) {
      const paymentLink = { url: HttpMgr.resolveAddress(data.url ?? ''), name: order.itemName, price: order.itemPrice };
      UIMgr.Ins.openByName('QQIOSRechargePanel', UILayerType.View, paymentLink);
      module.purchaseInfo = undefined;
    } else SDKMgr.Ins.sdk.purchase(JSON.stringify(order));
    onEnd();
  }
}

const playerId = (): number | string => PlayerModule.Ins.playerInfo?.playerId ?? '';
