import { RefClass } from '#engine/base/ClassUtils';
import { GrowthSuccessPanel } from '../growth/GrowthSuccessPanel';
import { getSectionChanges } from './getSectionChanges';
import { getSummonerSkinPath } from './getSummonerSkinPath';
import { SummonerModule } from './SummonerModule';

/** Shown after the leader has reached a new rank. */
@RefClass
export class SummonerUpSectionSuccessView extends GrowthSuccessPanel<undefined> {
  override readonly skinName = 'summoner/prefabs/summonerUpSectionSuccessView';

  override updateView(): void {
    const section = SummonerModule.Ins.info?.sectionLevel ?? 0;
    // Makes the leader smaller, because the leader's feathers would cover the title at full size.
    this.node('heroDynamicModel').scale = 0.64;
    this.showUpgrade(getSummonerSkinPath(), getSectionChanges(section - 1, section));
  }
}
