import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { recipeOf } from '#config/itemRules';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { ItemVo } from '../../bag/ItemVo';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroBagViewItem: HeroBagViewItem;
  }
}

/** A hero that the player owns, or shards that are enough for one. */
export interface HeroBagEntry {
  readonly hero?: Hero;
  readonly shards?: ItemVo;
  /** Whether to show a red dot. Only called when the entry becomes visible. */
  readonly hasRedDot?: () => boolean;
  readonly onClick: (entry: HeroBagEntry) => void;
}

/**
 * Returns the code of the hero in a list entry. If the entry contains shards, returns the code of the hero that they
 * can be combined into.
 */
export const heroCodeOf = ({ hero, shards }: HeroBagEntry): number =>
  hero?.code ?? (shards?.config && recipeOf(shards.config)?.result[1]) ?? 0;

/** A hero in a list of heroes. */
@RefClass
export class HeroBagViewItem<E extends HeroBagEntry = HeroBagEntry> extends BaseItemRenderComponent<E> {
  baseItemNode: BaseItem | null = null;
  heroName: Label | null = null;
  /** Shown on heroes of the formation. */
  onPosImg: Node | null = null;
  compoundImg: Node | null = null;
  redNode: Node | null = null;

  override dataChanged(): void {
    const { hero, shards, hasRedDot } = this.data;
    const code = heroCodeOf(this.data);
    const loader = hero
      ? heroLoaderOf(hero)
      : EntityDataLoader.Ins.getDataLoaderByTypeCode(Entity.EEntityTypeHero, code);
    this.baseItemNode!.loader = loader ?? null;
    this.heroName!.string = loader?.isKnown ? loader.name : '';
    this.onPosImg!.active = Boolean(hero?.pos);
    this.compoundImg!.active = shards !== undefined;
    this.redNode!.active = hasRedDot?.() ?? false;
  }

  override onTouch(): void {
    this.data.onClick(this.data);
  }
}
