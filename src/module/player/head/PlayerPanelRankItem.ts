import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PlayerPanelRankItem: PlayerPanelRankItem;
  }
}

const medals = ['diyiming', 'dierming', 'disanming'];

/** The medals that a player holds in the rankings, side by side. */
@RefClass
export class PlayerPanelRankItem extends BaseComponent {
  images: GameSprite[] = [];

  /** The player's rank in each ranking. Only ranks 1 to 3 have a medal. */
  set data(places: readonly number[]) {
    const won = places.filter((place) => medals[place - 1]);
    for (const [i, { node }] of this.images.entries()) node.active = i < won.length;
    for (const [i, place] of won.slice(0, this.images.length).entries())
      this.images[i].source = `rank/ui/rank/phb_img_${medals[place - 1]}`;
  }
}
