import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { ProgressBar } from '#engine/form/ProgressBar';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { UIUtils } from '#extension/effect/UIUtils';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import type { HeroCandidate } from '../../formation/editor/HeroFormationViewHeroItemComponent';
import { CanyonEventType, CanyonModule } from '../CanyonModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonFormationHeroItemItem: CanyonFormationHeroItemItem;
  }
}

export type CanyonFormationHeroItemItemVo = HeroCandidate;

/** Hero cell that shows how much life the hero has left in this run. */
@RefClass
export class CanyonFormationHeroItemItem extends BaseItemRenderComponent<CanyonFormationHeroItemItemVo> {
  baseItemNode!: BaseItem;
  onPos!: Node;
  life!: ProgressBar;
  fallen!: Node;

  override onEnable(): void {
    this.listen(CanyonModule.Ins, CanyonEventType.HeroUpdate, this.showLife);
    this.showLife();
  }

  override dataChanged(): void {
    const { hero, isOnTeam, onLongPress } = this.data;
    const life = CanyonModule.Ins.getLifeRatio(hero.uuid ?? '');
    this.baseItemNode.loader = heroLoaderOf(hero);
    this.onPos.active = isOnTeam;
    this.life.progress = life;
    this.life.node.active = life > 0;
    this.fallen.active = life === 0;
    UIUtils.setGrey(this.baseItemNode.node, life === 0);
    // Listens for long touches only if they have an effect. Without this listener, a long touch counts as a tap.
    if (onLongPress) this.listen(this.node, TouchEvent.Hold, this.onHold);
    else this.unlisten(this.node, TouchEvent.Hold, this.onHold);
  }

  private onHold(): void {
    this.data.onLongPress?.(this.data.hero.uuid ?? '');
  }

  private showLife(): void {
    if (this.data) this.dataChanged();
  }
}
