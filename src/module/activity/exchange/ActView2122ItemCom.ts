/*
 * Renders an exchange row: the cost with the amounts owned and needed, the reward, the exchanges
 * left and a button. Methods named after nodes of the row return the properties to show there, so
 * renaming a node means renaming its method too.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { toRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import { GameButton } from '#extension/component/GameButton';
import { ownedAmount } from '../../entity/ownedAmount';
import { buySwap, type Swap } from './swaps';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView2122ItemCom: ActView2122ItemCom;
  }
}

const ENOUGH_COLOR = 0x3d5f5d;
const MISSING_COLOR = 0xc9383f;

/** List row with an item on one side and its cost on the other. */
@RefClass
export class ActView2122ItemCom extends ListItemRenderComponent<Swap> {
  base_item_reward() {
    const [data] = this.data.rewards.map(toRecord);
    return { data };
  }

  base_item_cost() {
    const [data] = this.data.ext.map(toRecord);
    return { data };
  }

  lb_cur() {
    return {
      string: NumberFormatUtils.formatNumStyle1(this.owned),
      color: this.owned < this.needed ? MISSING_COLOR : ENOUGH_COLOR,
    };
  }

  lb_cost() {
    return { string: `/${this.needed}` };
  }

  /**
   * With a limit of 10 and 3 exchanges made, this shows 7 left.
   */
  lb_left() {
    return { string: `可兑换${this.data.max - this.data.key}次` };
  }

  btn_ope() {
    const canBuy = this.data.status === REWARD_STATUS.CANBUY;
    return { string: canBuy ? '兑换' : '已兑换', color: canBuy ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY };
  }

  /**
   * The row's layout names this method as the handler of `btn_ope`.
   */
  exchange(): void {
    buySwap(this.data, this.node.find('btn_ope')!.getComponent(GameButton)!);
  }

  /**
   * The third element of a cost is its amount. An offer without a cost needs 0 and also counts as
   * 0 owned, so `lb_cur` uses the color for enough.
   */
  private get needed(): number {
    return this.data.ext[0]?.[2] ?? 0;
  }

  private get owned(): number {
    const [cost] = this.data.ext;
    return cost ? ownedAmount(cost) : 0;
  }
}
