import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { EHeroEventType } from '../../hero/EHeroEventType';
import { HeroModule } from '../../hero/HeroModule';
import { HeroWindow } from '../../hero/train/HeroWindow';
import { type HeroPageData, HeroQuickTrainSubViewType, listUnlockedPages } from '../../hero/train/heroPages';
import { READ_ONLY_PAGE_SHIFT } from '../../hero/train/heroWindowElements';
import { BattleFormationModule, BattleFormationModuleEventType } from './BattleFormationModule';

interface TeamHero {
  readonly teamId: number;
  readonly heroUuid: string;
}

const { UpLevel, Equip, Rune } = HeroQuickTrainSubViewType;

/**
 * Shows a hero as it fights in a battle team. The gear shown is only for that team. The level is that of the hero's
 * partner, or the hero's level in the main team.
 */
@RefClass
export class BattleFormationTeamHeroTrainView extends HeroWindow<TeamHero> {
  override readonly skinName = 'hero/prefabs/teamHeroTrainPanel';
  protected override readonly pageShift = READ_ONLY_PAGE_SHIFT;
  private data: TeamHero = { teamId: 0, heroUuid: '' };

  override initRunData(data: TeamHero): void {
    this.data = data;
  }

  override addEvents(): void {
    super.addEvents();
    const update = () => this.runOnNextFrame(this.showTeamHero);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, update);
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, update);
  }

  override updateView(): void {
    this.showTabs(listUnlockedPages([UpLevel, Equip, Rune]), UpLevel);
    this.showTeamHero();
  }

  protected override pageDataOf(hero: Hero): HeroPageData {
    const { teamId, heroUuid } = this.data;
    return { myHeroUuid: heroUuid, teamId, hero, gear: BattleFormationModule.Ins.getTeamGear(teamId, heroUuid) };
  }

  private showTeamHero(): void {
    const { teamId, heroUuid } = this.data;
    const hero = BattleFormationModule.Ins.getTrueTeamHeroInfo(teamId, heroUuid);
    if (!hero) {
      this.close();
      return;
    }
    this.showHero(hero);
    this.showPage();
  }
}
