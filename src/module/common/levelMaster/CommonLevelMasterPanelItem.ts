import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { AttrList } from '#config/tables/attribute';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonLevelMasterPanelItem: CommonLevelMasterPanelItem;
  }
}

export interface LevelBonus {
  readonly level: number;
  readonly attrs: AttrList;
  /** Condition for this level; undefined once the player has met it. */
  readonly lockTip?: string;
  /** Whether this is the next level to reach. If all levels are reached, it's the last one. */
  readonly isCurrent?: boolean;
}

/** Row with a level, and the bonus that applies once all pieces of a set have reached it. */
@RefClass
export class CommonLevelMasterPanelItem extends ListItemRenderComponent<LevelBonus> {
  img_card(): BoundValues {
    return { source: ResPathUtils.getCommonTexturePath(`panel/card_${this.data.isCurrent ? 'chosen' : 'read'}`) };
  }

  recruit(): BoundValues {
    return { active: this.data.isCurrent === true };
  }

  lb_level(): BoundValues {
    return { string: `${this.data.level}级` };
  }

  lb_attr(): BoundValues {
    const texts = this.data.attrs.map(([type, value]) => GeneralConfig.getAttrBonusStr(type, value));
    return { string: texts.join('  '), y: this.data.lockTip === undefined ? -7 : 10 };
  }

  img_lock(): BoundValues {
    return { active: this.data.lockTip !== undefined };
  }

  lb_lock(): BoundValues {
    return { string: this.data.lockTip ?? '' };
  }
}
