import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

export interface FighterVo {
  /** Position in the list, from 1. */
  readonly order: number;
  readonly baseInfo?: BaseInfo_GameDef_S2C;
}

/** List row that shows a player, the player's place in the list, and the player's strength. */
@RefClass
export abstract class FighterItem<D extends FighterVo = FighterVo> extends ListItemRenderComponent<D> {
  order_lb() {
    return { string: String(this.data.order) };
  }

  player_head_node() {
    return { data: { baseInfo: this.data.baseInfo } };
  }

  name_lb() {
    return { string: this.data.baseInfo?.name ?? '' };
  }

  fightcap_lb() {
    return { string: `战力：${NumberFormatUtils.formatNumStyle1(this.data.baseInfo?.fightCap ?? 0)}` };
  }
}
