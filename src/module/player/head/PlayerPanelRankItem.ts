import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PlayerPanelRankItem: PlayerPanelRankItem;
  }
}

const MEDAL_PICTURES = ['diyiming', 'dierming', 'disanming'];

/** The medals that a player holds in the rankings, side by side. */
@RefClass
export class PlayerPanelRankItem extends BaseComponent {
  images: GameSprite[] = [];

  /** The player's rank in each ranking. Only ranks 1 to 3 have a medal. */
  set data(ranks: readonly number[]) {
    const medalRanks = ranks.filter((rank) => MEDAL_PICTURES[rank - 1]);
    for (const [i, { node }] of this.images.entries()) node.active = i < medalRanks.length;
    for (const [i, rank] of medalRanks.slice(0, this.images.length).entries())
      this.images[i].source = `rank/ui/rank/phb_img_${MEDAL_PICTURES[rank - 1]}`;
  }
}
