import { RefClass } from '#engine/base/ClassUtils';
import { AttributePanel } from '../../growth/AttributePanel';
import type { AttributeSum } from '../../growth/HeroRuneAttrDetailView';

/** What all stars that the leader has lit give together. */
@RefClass
export class SummonerDestinyAttrPanel extends AttributePanel<AttributeSum> {
  override skinName = 'summoner/prefabs/summonerDestinyAttrPanel';

  override updateView({ attrs }: AttributeSum): void {
    this.showAttributes('attrs', attrs);
  }
}
