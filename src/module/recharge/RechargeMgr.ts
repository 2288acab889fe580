import { AgentMgr } from '#core/agent/AgentMgr';
import { GameHttp } from '#core/agent/GameHttp';
import { HostType } from '#core/agent/HostType';
import { readAnswer } from '#core/agent/readAnswer';
import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { SDKMgrEvents } from '#core/sdk/SDKMgrEvents';
import { MsgUtils } from '#core/tip/MsgUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { toParams } from '#extension/http/HttpMgr';
import { newestOnly } from '#extension/http/newestOnly';
import type { RechargeInfo } from '../common/offer/PriceList';
import { PlayerModule } from '../player/PlayerModule';
import { PurchaseVO } from './PurchaseVO';
import { RechargeModule } from './RechargeModule';

/** How the service answers an order. */
interface OrderAnswer {
  status: string;
  data: { order_id?: string; order_time?: number; ext?: unknown; prepare_id?: unknown; url?: string };
}

/** The way from a price to the host's payment. What was bought comes from the game server. */
@RefClass
export class RechargeMgr {
  static get Ins(): RechargeMgr {
    return singleton(RechargeMgr);
  }

  private readonly newestList = newestOnly();

  getGoodList(): void {
    const area = AgentMgr.Ins.selectServer?.s_id ?? '';
    const params = toParams({
      action: 'pay_goods_list',
      os_code: DeviceUtils.Ins.getOsCode(),
      platform: AgentMgr.Ins.platform,
      area,
      server_id: area,
      playerId: PlayerModule.Ins.playerInfo?.playerId ?? '',
    });
    const done = this.newestList((error: Error | null, text?: string) => {
      const goods = error ? undefined : readAnswer(text);
      // Prices that are known stay when the service fails.
      if (Array.isArray(goods)) RechargeModule.Ins.goodList = goods;
    });
    GameHttp.get(HostType.Recharge, params, done);
  }

  /**
   * Orders goods for whoever sells them: `key` says what of his, `extension` what he is. `onEnd` hears when the payment is over,
   * however it went.
   */
  purchase(
    goods: RechargeInfo | undefined,
    kind: number,
    key: string,
    _text: string,
    extension: object,
    onEnd: () => void = () => {},
  ): void {
    if (!goods) {
      onEnd();
      return;
    }
    const { account, tokenFromPhp, selectServer } = AgentMgr.Ins;
    const order = new PurchaseVO(goods, `${goods.price}元礼包`, selectServer?.s_id ?? 0, key);
    RechargeModule.Ins.purchaseInfo = order;
    const params = toParams({
      action: 'pay_order',
      username: account,
      token: tokenFromPhp,
      area: selectServer?.area ?? 0,
      goods_id: goods.id,
      kind,
      code: key,
      ext: JSON.stringify({ ...SDKMgr.Ins.getOrderExt, ...extension }),
    });
    GameHttp.get(HostType.Recharge, params, (error, text) =>
      this._getOrderCallback(order, error ? undefined : readAnswer<OrderAnswer>(text), onEnd),
    );
  }

  private _getOrderCallback(order: PurchaseVO, answer: Partial<OrderAnswer> | undefined, onEnd: () => void): void {
    const module = RechargeModule.Ins;
    // The player has left the game, or wants something else by now.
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
    this.buy(order, onEnd);
  }

  private buy(order: PurchaseVO, onEnd: () => void): void {
    const heard = () => {
      SDKMgr.Ins.removeListener(SDKMgrEvents.PayCB, heard);
      onEnd();
    };
    SDKMgr.Ins.addListener(SDKMgrEvents.PayCB, heard);
    SDKMgr.Ins.sdk.purchase(JSON.stringify(order));
  }
}
