import { ListEvent } from '#component/list/ListEvent';
import type { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { UIUtils } from '#extension/effect/UIUtils';
import { purchase } from '../../common/offer/purchase';
import { watchAmount } from '../../entity/entityStores';
import { ownedAmount } from '../../entity/ownedAmount';
import './ActViewLiveStreamBagItem';
import { getCookedDishes } from './liveGoods';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LiveStreamBag: LiveStreamBag;
  }
}

/** The dishes that came with the player's purchases. Using one sends its gift to the host. */
@RefClass
export class LiveStreamBag extends BaseComponent {
  list_bag: ListView | null = null;
  lb_dish: Label | null = null;
  btnUse: GameButton | null = null;
  private selectedIndex = 0;

  override onEnable(): void {
    const dishes = getCookedDishes();
    for (const { dish } of dishes) this.addCleanup(watchAmount(dish[0], dish[1], () => this.updateList()));
    this.listen(this.list_bag!.node, ListEvent.ListItemTouched, this.touchItemCallBack);
    this.listen(this.btnUse!, BtnEventType.OnTouchTap, this._onClickUseBtn);
    this.touchItemCallBack(
      Math.max(
        0,
        dishes.findIndex(({ dish }) => ownedAmount(dish) > 0),
      ),
    );
  }

  updateList(): void {
    const dishes = getCookedDishes();
    this.list_bag!.dataProvider = dishes.map(({ dish }, i) => ({
      ...toRecord(dish),
      num: ownedAmount(dish),
      isSelect: i === this.selectedIndex,
    }));
    const { dish, offer } = dishes[this.selectedIndex];
    UIUtils.setGrey(this.btnUse!.node, offer.lock !== undefined);
    this.lb_dish!.string = ItemLO.get(dish[1])?.desc ?? '';
  }

  touchItemCallBack(index: number): void {
    this.selectedIndex = index;
    this.updateList();
  }

  _onClickUseBtn(): void {
    const dish = getCookedDishes()[this.selectedIndex];
    if (dish) purchase(dish.offer, this.btnUse!);
  }
}
