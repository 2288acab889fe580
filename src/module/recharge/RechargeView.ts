/*
 * Shows a shop with two tabs, one for diamonds and one for vouchers, whose differences are
 * described in `rechConfig`. Opening the view requests a new price list and chooses a tab. The
 * answer arrives later as GoodListUpdated, so the prices already known are shown until then.
 * `_curIndex` ties the parts together: `upadteViewByIndex` sets it, and `updateRecharge` reads it
 * even when an event and not a tap causes the refresh. A purchase goes from the `buy` of an offer
 * to `RechargeMgr.purchase`.
 */
import { addSpaceToCaption } from '#component/kit';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { NoticeType } from '#core/notice/NoticeType';
import { BasePanel } from '#core/view/BasePanel';
import { dateAt } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EActivityType_Activity_Enum as Activity } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Offer } from '../common/offer/Offer';
import type { RechargeInfo } from '../common/offer/PriceList';
import { type ResourceEntry, ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { getVipProgress } from './getVipProgress';
import { DIAMOND_GOODS } from './PurchaseVO';
import type { RechargeEntry } from './RechargeItem';
import { RechargeMgr } from './RechargeMgr';
import { RechargeModule, RechargeModuleEventType, type VouchersInfo } from './RechargeModule';

interface RechargeTab {
  readonly name: string;
  readonly icon: string;
  readonly resource: ResourceEntry;
  isListed(goods: RechargeInfo): boolean;
  /** Kind of seller that the order names: 1 for diamonds, 2 for activities. */
  readonly sellerType: number;
  /**
   * Sent with the order as part of `ext`. `RechargeMgr` spreads it after the data of the SDK, so
   * its keys win if both contain the same one.
   */
  readonly extension: object;
}

const picturePath = (name: string): string => `recharge/ui/${name}`;

/**
 * The position of an entry is its tab index, and `upadteViewByIndex` relies on this order: index 0
 * goes with `gp_1` and the VIP progress, index 1 with `gp_2` and the sale period.
 */
const rechConfig: readonly RechargeTab[] = [
  {
    name: '充值',
    icon: picturePath('tab_diamonds'),
    resource: [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond],
    isListed: ({ module_id }) => module_id === DIAMOND_GOODS,
    sellerType: 1,
    extension: {},
  },
  {
    name: '超值特惠',
    icon: picturePath('tab_vouchers'),
    resource: [Entity.EEntityTypeItem, RechargeModule.Ins.vouchersCode],
    // Lists vouchers but no gifts. Gifts have `diamond` 0, because their content is defined elsewhere.
    isListed: ({ module_id, diamond = 0 }) => module_id !== DIAMOND_GOODS && diamond > 0,
    sellerType: 2,
    extension: { activityType: Activity.Vouchers },
  },
];

/** Formats a date, such as 11月01号. */
function formatDay(seconds: number): string {
  const date = dateAt(seconds);
  // `getUTCMonth` counts from 0, so November is 10 and needs the + 1. Padding turns 1 into 01.
  const [month, day] = [date.getUTCMonth() + 1, date.getUTCDate()].map((num) => String(num).padStart(2, '0'));
  return `${month}月${day}号`;
}

function formatSalePeriod([start, end]: VouchersInfo): string {
  // Also says 暂停购买 during a sale that is meant for another type of client.
  const state = RechargeModule.Ins.isRechargeVouchersOpen(true) ? '可购买' : '暂停购买';
  // The end is moved back by a second, so that a sale ending at 00:00 on 8 November shows 11月07号
  // as its last day.
  return `开始时间：${formatDay(start)}-${formatDay(end - 1)}（${state}）`;
}

/** Sells diamonds and vouchers. More expensive offers have larger pictures. */
@RefClass
export class RechargeView extends BasePanel<{ index?: number } | undefined> {
  override readonly skinName = 'recharge/prefabs/RechargeView';
  override isOpaque = true;
  private _curIndex = 0;

  private get _tabbar(): TabBarComponent {
    return this.component('_tabbar', TabBarComponent);
  }

  /** The wall is visible at once, without an opening animation. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => !name.startsWith('wall'));
  }

  override initRunData(data?: { index?: number }): void {
    RechargeMgr.Ins.getGoodList();
    this._curIndex = data?.index ?? 0;
  }

  override addEvents(): void {
    const { RechargeActivityChanged, GoodListUpdated } = RechargeModuleEventType;
    this.onTap('btn_close', this.close);
    this.onTap('btn_oppr', () => RechargeMgr.Ins.openVipView());
    this.listen(RechargeModule.Ins, GoodListUpdated, this.updateRecharge);
    this.listen(RechargeModule.Ins, RechargeActivityChanged, this.updateBaseInfo2);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.VipExpUpdate, this.updateBaseInfo);
    this._tabbar.onItemSelectCallback = (index) => this._updateTab(index);
    this.showNotice(NoticeType.makeActivityType(Activity.VipPrivilege), 'btn_oppr', { x: 76, y: 28 });
  }

  override removeEvents(): void {
    super.removeEvents();
    // The callback is a property of the tab bar and not a listener, so it is reset separately.
    this._tabbar.onItemSelectCallback = null;
  }

  override updateView(): void {
    this.initTabbar();
    this.upadteViewByIndex(this._curIndex);
  }

  override onClose(): void {
    super.onClose();
    RechargeModule.Ins.dispatchEvent(RechargeModuleEventType.RechargeMainViewClose);
  }

  private initTabbar(): void {
    this._tabbar.setData(
      rechConfig.map(({ name, icon }, index) => ({
        index,
        text: name,
        icon,
        backgroundSelected: picturePath('cz_img_yeqian1'),
        background: picturePath('cz_img_yeqian2'),
      })),
    );
  }

  /**
   * Switches everything that depends on the tab. `index` must be 0 or 1, because another value
   * finds no entry in `rechConfig` and throws.
   */
  upadteViewByIndex(index: number): void {
    this._curIndex = index;
    this._tabbar.setIndex(index, false);
    this.label('lb_title').string = addSpaceToCaption(rechConfig[index].name);
    this.node('gp_1').active = index === 0;
    this.node('gp_2').active = index === 1;
    this.component('resourceBar', ResourseBarComponent).setData({ data: [rechConfig[index].resource] });
    if (index === 0) this.updateBaseInfo();
    else this.updateBaseInfo2();
    this.updateRecharge();
  }

  /**
   * Unlike a refresh by `updateView`, a change of tab also returns the list to its top.
   */
  private _updateTab(index: number): void {
    this.upadteViewByIndex(index);
    this.component('scl_recharge', ScrollerListComponent).scrollToIndex(0);
  }

  private updateBaseInfo(): void {
    const { level, exp, requiredExp, missingExp } = getVipProgress();
    this.label('lb_vipitem_current').string = `VIP${level}`;
    this.component('pb_vipExp', commonProgressBar).init(exp, requiredExp);
    // For example, level 3 with 250 experience, where level 4 requires 400, gives 升级到VIP4还需150经验.
    // At the last level `missingExp` is undefined.
    this.label('lb_tip').string = missingExp ? `升级到VIP${level + 1}还需${missingExp}经验` : '已达到最高等级';
  }

  private updateBaseInfo2(): void {
    const { vouchersInfo } = RechargeModule.Ins;
    this.label('lb_time').string = vouchersInfo ? formatSalePeriod(vouchersInfo) : '';
  }

  private updateRecharge(): void {
    const { sellerType, extension, isListed } = rechConfig[this._curIndex];
    const offerOf = (info: RechargeInfo): Offer => ({
      rewards: [],
      costs: [],
      goodsId: info.id,
      // Ignores the number, so each call orders the goods once. The id of the goods serves as the
      // key of the offer.
      buy: (_num, onEnd) =>
        RechargeMgr.Ins.purchase(info, sellerType, String(info.id), JSON.stringify(extension), extension, onEnd),
    });
    // Filters before numbering, so `index` counts within the tab: the first voucher gets 0 even if
    // diamonds precede it in the price list.
    this.component('scl_recharge', ScrollerListComponent).dataProvider = RechargeModule.Ins.goodList
      .filter(isListed)
      .map((info, index): RechargeEntry => ({ info, index, offer: offerOf(info) }));
  }
}
