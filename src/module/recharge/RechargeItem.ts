import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityTriple } from '#config/schema/entities';
import { LanguageUtils } from '#core/language/LanguageUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { Json } from '#extension/collection/Json';
import { GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Offer } from '../common/offer/Offer';
import type { RechargeInfo } from '../common/offer/PriceList';
import { purchase } from '../common/offer/purchase';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { DIAMOND_GOODS } from './PurchaseVO';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RechargeItem: RechargeItem;
  }
}

const picturePath = (name: string): string => `recharge/ui/cz_img_${name}`;

interface TierPictures {
  readonly bg_path: string;
  /** Picture for diamonds. */
  readonly icon: string;
  /** Picture for all other goods. */
  readonly icon2: string;
}

const tierPictures = (frame: number, diamonds = frame, others = frame): TierPictures => ({
  bg_path: picturePath(`pzk0${frame}`),
  icon: picturePath(`dq${diamonds}`),
  icon2: picturePath(`jq${others}`),
});

/** Pictures by price, the cheapest first. The first two look the same. */
const TIERS: readonly TierPictures[] = [
  tierPictures(1),
  tierPictures(1),
  tierPictures(2),
  tierPictures(3),
  tierPictures(4),
  tierPictures(5),
  tierPictures(6, 7, 5),
];

const ONE_DIAMOND: EntityTriple = [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, 1];

export interface RechargeEntry {
  readonly info: RechargeInfo;
  /** Index in the list, which starts with the most expensive goods. */
  readonly index: number;
  /** Icon and rewards that are shown instead of those of the goods. */
  readonly fixedConfig?: { readonly icon: string; readonly rewards: readonly EntityTriple[] };
  readonly offer: Offer;
}

/** Card with diamonds or vouchers for sale. A tap buys them. */
@RefClass
export class RechargeItem extends BaseItemRenderComponent<RechargeEntry> {
  img_bg: GameSprite | null = null;
  img_icon: GameSprite | null = null;
  /** Badge with the number of diamonds or vouchers that the player gets as a bonus. */
  gp_double: Node | null = null;
  blb_extnum: Label | null = null;
  img_canGet: GameSprite | null = null;
  blb_obtain: Label | null = null;
  blb_price: Label | null = null;

  private _isStart = false;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override start(): void {
    this._isStart = true;
    this.dataChanged();
  }

  override dataChanged(): void {
    if (!this.data || !this._isStart) return;
    const { info, index, fixedConfig } = this.data;
    const { buy_num, diamond = 0, give = 0 } = info;
    const isDiamonds = info.module_id === DIAMOND_GOODS;
    const pictures = TIERS[Math.min(6, Math.max(0, 6 - index))];
    const [reward = ONE_DIAMOND] = fixedConfig?.rewards ?? Json.parse<EntityTriple[]>(info.rewards) ?? [];
    const isFirstPurchase = buy_num !== undefined && buy_num <= 0;
    this.img_bg?.replace(pictures.bg_path);
    this.img_icon?.replace(fixedConfig?.icon ?? (isDiamonds ? pictures.icon : pictures.icon2));
    this.img_canGet?.replace(EntityDataLoader.Ins.getDataLoaderByTypeCode(reward[0], reward[1])?.icon ?? '');
    if (this.gp_double) this.gp_double.active = !fixedConfig && (isFirstPurchase || !isDiamonds);
    this.blb_extnum!.string = String(isDiamonds ? diamond : give);
    this.blb_obtain!.string = String(fixedConfig ? reward[2] : diamond);
    this.blb_price!.string = getPriceText(info);
  }

  override onTouch(): void {
    purchase(this.data.offer, this.getComponent(GameButton)!);
  }
}

/** Returns the price as text. Uses the text of the payment service if there is one, except for the language TW. */
export function getPriceText({ price, price_sdk, price_name }: RechargeInfo): string {
  const { globalIAPRate, globalIAPSuffix } = SDKMgr.Ins;
  const language = LanguageUtils.getInstance();
  const hasPriceText = price_name !== undefined && price_name !== '';
  if (hasPriceText && language.getLanguage() !== 'TW') return price_name;
  return language.getPriceTextByLan((hasPriceText ? price : price_sdk || price) * globalIAPRate, globalIAPSuffix);
}
