/*
 * Shows the attributes handed over by the opener in the list `attrs`; `SummonerDestinySubView` has
 * already summed them up.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { AttributePanel } from '../../growth/AttributePanel';
import type { AttributeSum } from '../../growth/HeroRuneAttrDetailView';

/** Sum of the attributes of all lit destiny points. */
@RefClass
export class SummonerDestinyAttrPanel extends AttributePanel<AttributeSum> {
  override readonly skinName = 'summoner/prefabs/summonerDestinyAttrPanel';

  override updateView({ attrs }: AttributeSum): void {
    this.showAttributes('attrs', attrs);
  }
}
