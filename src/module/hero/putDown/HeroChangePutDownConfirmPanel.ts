import { HeroUtils } from '#config/growth/HeroUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroPutDownType_Hero_Enum as PutDown } from '#proxy/HeroProto';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { byRarity } from '../roster/heroSorting';
import { HeroPairPanel } from './HeroPairPanel';
import type { LeavingHero } from './HeroRebornPutDownPanel';

/**
 * Lets the player replace a hero of the formation. The new hero takes over the level, rank and position of the old one.
 */
@RefClass
export class HeroChangePutDownConfirmPanel extends HeroPairPanel<LeavingHero> {
  override readonly skinName = 'hero/prefabs/heroChangePutDownConfirmPanel';

  /**
   * Returns the heroes outside the formation, sorted by rarity. Their strength doesn't matter, because the chosen hero
   * takes over the level of the old one.
   */
  protected override findCandidates(): readonly Hero[] {
    return HeroModule.Ins.heroList.filter(({ pos }) => !pos).sort(byRarity);
  }

  protected override getUnavailableReason(heir: Hero): string | undefined {
    return HeroUtils.canSwapLevels(this.hero ?? {}, heir) ? undefined : '双方等级上限不同，无法继承';
  }

  protected override getHeroesAfterChoice(hero: Hero, heir: Hero): readonly [Hero, Hero] {
    return [heir, hero];
  }

  protected override putDown(): void {
    HeroModule.Ins.dispatchEvent(EHeroEventType.NormalPutDown, this.panelData.heroUuid);
    this.close();
  }

  protected override applyChoice({ uuid }: Hero, heir: Hero): void {
    const request = { uuid, type: PutDown.Inherit, heirUuid: heir.uuid };
    HeroProxy.Ins.HeroPutDownRequest(request, [], this.closeOnSuccess('okBtn'));
  }
}
