import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { LongClickTipsComponent } from '#component/widget/LongClickTipsComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { heroLoaderOf } from '../../common/hero/heroDisplay';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroFormationViewHeroItemComponent: HeroFormationViewHeroItemComponent;
  }
}

/** A hero that the player can choose for a team. */
export interface HeroCandidate {
  readonly hero: Hero;
  readonly isOnTeam: boolean;
  /** Called when the player has held a finger on the hero. Without this function, there is no progress ring. */
  readonly onLongPress?: (uuid: string) => void;
}

@RefClass
export class HeroFormationViewHeroItemComponent extends BaseItemRenderComponent<HeroCandidate> {
  baseItemNode!: BaseItem;
  heroName!: Label;
  onPos!: Node;
  longClickTips!: LongClickTipsComponent;
  private shownUuid: string | undefined;

  override dataChanged(): void {
    const { hero, isOnTeam, onLongPress } = this.data;
    if (hero.uuid !== this.shownUuid) this._stopLongClickTips();
    this.shownUuid = hero.uuid;
    const loader = heroLoaderOf(hero);
    this.baseItemNode.loader = loader;
    this.heroName.string = loader.name;
    this.onPos.active = isOnTeam;
    this.longClickTips.enabled = onLongPress !== undefined;
    this.longClickTips.onFull = () => this.data.onLongPress?.(this.data.hero.uuid ?? '');
  }

  /** Stops a running long press, because the cell shows another hero now. */
  _stopLongClickTips(): void {
    this.longClickTips.touchStop();
  }
}
