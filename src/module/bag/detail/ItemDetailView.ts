import type { EntityActionType } from '#component/item/entities';
import { ListView } from '#component/list/ListView';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { boxContentsOf } from '#config/itemRules';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { watchAmount } from '../../entity/entityStores';
import { BagModule } from '../BagModule';
import { openItemUse } from '../openItemUse';
import { addTestItems, canAddTestItems } from './addTestItems';
import { EntityBrief } from './EntityBrief';
import { ItemSale, salePriceOf } from './ItemSale';
import { Signpost } from './Signpost';

export interface EntityDetails {
  readonly data: EntityRecord;
  readonly action?: EntityActionType;
}

type ButtonAction = (() => void) | undefined;

/** Shows the details of an entity: its use, where to get it, and what the player can do with it. */
@RefClass
export class ItemDetailView extends BasePanel<EntityDetails> {
  override readonly skinName = 'resources/prefabs/view/entites/detai/BaseItemDetailViewSkin';
  private loader: BaseEntityDataLoader | undefined;
  private leftButtonAction: ButtonAction;
  private rightButtonAction: ButtonAction;
  private stopWatching = () => {};

  override initRunData({ data }: EntityDetails): void {
    this.loader = EntityDataLoader.Ins.getDataLoader(data);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.closeView);
    this.onTap('btn_left', this.callBackLeft);
    this.onTap('btn_right', this.callBackRight);
    this.onTap('btn_source', () => this.showWays(true));
    this.onTap('quickAddResBtn', () => this.loader && addTestItems(this.loader));
  }

  override updateView(): void {
    const { loader } = this;
    if (!loader?.isKnown) {
      PopMgr.Ins.show('物品不存在');
      this.close();
      return;
    }
    this.stopWatching();
    this.stopWatching = watchAmount(loader.type, loader.code, () => this.onAmountChange(loader));
    this.label('lb_desc').string = loader.desc;
    const row = this.item;
    this.node('gp_limit').active = Boolean(row?.activityCode);
    const contents = row?.useType === Use.Direct ? boxContentsOf(row) : [];
    this.node('gp_reward').active = contents.length > 0;
    this.component('gp_reward', ListView).dataProvider = contents.map(toRecord);
    this.node('quickAddResBtn').active = canAddTestItems();
    // Shows the sources at once if the player doesn't have enough of the item.
    this.showWays(isInsufficient(loader));
    this.closeSale(loader);
  }

  override onClose(): void {
    this.stopWatching();
  }

  callBackLeft(): void {
    this.leftButtonAction?.();
  }

  callBackRight(): void {
    this.rightButtonAction?.();
  }

  closeView(): void {
    this.close();
  }

  private get item(): ItemLO | undefined {
    const { type, code } = this.loader!;
    return type === Entity.EEntityTypeItem ? ItemLO.get(code) : undefined;
  }

  private showWays(isShown: boolean): void {
    const ways = [...(this.loader?.sources ?? [])];
    this.node('gp_ways').active = isShown && ways.length > 0;
    this.node('btn_source').active = !isShown && ways.length > 0;
    this.component('gp_ways', Signpost).ways = ways;
    this.updateHeights();
  }

  /** Closes the view when everything has been sold. Otherwise shows the new amount. */
  private onAmountChange(loader: BaseEntityDataLoader): void {
    if (this.leftButtonAction && loader.hasNum === 0) this.close();
    else this.showAmount(loader);
  }

  /** Updates everything that depends on the owned amount. */
  private showAmount(loader: BaseEntityDataLoader): void {
    this.component('brief', EntityBrief).data = loader;
    const canSell =
      this.item !== undefined && loader.hasNum > 0 && !isInsufficient(loader) && salePriceOf(loader.code).length > 0;
    this.leftButtonAction = canSell ? () => this.sell(loader) : undefined;
    this.rightButtonAction = this.useActionOf(loader);
    const isCompound = this.item?.useType === Use.Compound;
    const sale = this.component('gp_sell', ItemSale);
    sale.ownedAmount = loader.hasNum;
    sale.node.active &&= canSell;
    this.showButton('btn_left', sale.node.active ? '确认出售' : '出售', this.leftButtonAction);
    this.showButton('btn_right', isCompound ? '合成' : '使用', this.rightButtonAction);
    this.updateHeights();
  }

  /** Hides the button row if it is empty, and gives the remaining height to the signpost with the item's sources. */
  private updateHeights(): void {
    const row = this.node('buttons');
    row.active = row.children.some(({ active }) => active);
    const visibleGroups = ['gp_limit', 'gp_reward', 'gp_sell', 'buttons'].filter((name) => this.node(name).active);
    this.component('gp_ways', Signpost).updateHeight(visibleGroups.length);
  }

  private showButton(name: string, caption: string, action: ButtonAction): void {
    const button = this.component(name, CommonButtonComponent);
    button.node.active = action !== undefined;
    button.string = caption;
  }

  /** Opens the amount chooser at the first tap, and sells the item at the second tap. */
  private sell(loader: BaseEntityDataLoader): void {
    const sale = this.component('gp_sell', ItemSale);
    if (!sale.node.active) {
      sale.open(loader.code);
      this.showAmount(loader);
      return;
    }
    const closeSale = (failure?: RequestFailure) => {
      if (!failure) this.closeSale(loader);
    };
    sale.sell(GameMgr.Ins.reconnectOnTimeout(this.lockButton('btn_left', closeSale)));
  }

  private closeSale(loader: BaseEntityDataLoader): void {
    this.node('gp_sell').active = false;
    this.showAmount(loader);
  }

  private useActionOf({ code, expiredDt }: BaseEntityDataLoader): ButtonAction {
    const itemInfo = this.item && BagModule.Ins.allItems.find((vo) => vo.code === code && vo.expiredDt === expiredDt);
    if (!itemInfo?.usableTimes) return undefined;
    return () => {
      this.close();
      openItemUse(itemInfo);
    };
  }
}

/** Whether more is needed than the player has. */
const isInsufficient = ({ num, hasNum }: BaseEntityDataLoader): boolean => num > hasNum;
