import { HeroLO } from '#config/tables/hero';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { assignRuneSlots } from '../../gear/assignRuneSlots';
import { HeroWindow } from '../../hero/train/HeroWindow';
import { type HeroPageData, HeroQuickTrainSubViewType } from '../../hero/train/heroPages';
import { READ_ONLY_PAGE_SHIFT } from '../../hero/train/heroWindowElements';
import { PlayerModule } from '../PlayerModule';
import { PlayerModuleEventType } from '../PlayerModuleEventType';

/** The hero to show: either `hero`, or the one at position `pos` in the team of `playerId`. */
interface ShownHero {
  playerId?: number;
  moduleId?: number;
  pos?: number;
  hero?: Hero;
}

const { UpLevel, Equip, Rune } = HeroQuickTrainSubViewType;
/** Maximum age of the shown data, in seconds. */
const MAX_DATA_AGE = 60;

/** Details of another player's hero. */
@RefClass
export class CommonHeroInfoDetailView extends HeroWindow<ShownHero> {
  override readonly skinName = 'resources/prefabs/view/common/commonHeroInfoDetailView';
  protected override readonly pageShift = READ_ONLY_PAGE_SHIFT;
  private data: ShownHero = {};
  private ownerDetails: PublicPlayerDetailInfo_PlayerInfo_S2C | undefined;

  override initRunData(data: ShownHero): void {
    this.data = data;
  }

  override addEvents(): void {
    super.addEvents();
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onDetails);
  }

  override updateView({ playerId, moduleId = 0, hero }: ShownHero): void {
    this.showTabs([UpLevel, Equip, Rune], UpLevel);
    // Hides the previous hero while the new one is loading.
    this.hideHero();
    this.ownerDetails = undefined;
    if (hero) this.showIfKnown(hero);
    if (playerId) PlayerModule.Ins.getPublicPlayerDetailData(playerId, moduleId, MAX_DATA_AGE, playerId, moduleId);
  }

  protected override pageDataOf(hero: Hero): HeroPageData {
    const isWornByHero = ({ heroUuid }: { heroUuid?: string }) => heroUuid === hero.uuid;
    const { equipList, heroArtifactList, magicalList, runeList } = this.ownerDetails ?? {};
    const gear = {
      equips: equipList?.filter(isWornByHero) ?? [],
      toy: heroArtifactList?.find(isWornByHero),
      magical: magicalList?.find(isWornByHero),
      runes: assignRuneSlots(runeList?.filter(isWornByHero) ?? []),
    };
    return { myHeroUuid: hero.uuid ?? '', hero, gear };
  }

  private onDetails(_event: PlayerModuleEventType, args: [PublicPlayerDetailInfo_PlayerInfo_S2C, ...unknown[]]): void {
    const [details, playerId, moduleId] = args;
    if (playerId !== this.data.playerId || moduleId !== (this.data.moduleId ?? 0)) return;
    this.ownerDetails = details;
    const { heroList } = details;
    const hero = heroList?.find(({ pos }) => pos === this.data.pos);
    if (hero) this.showIfKnown(hero);
    else if (!this.data.hero) this.closeMissingHero();
  }

  private closeMissingHero(): void {
    PopMgr.Ins.show('这名狗将已经离队');
    this.close();
  }

  /**
   * Shows the hero. Does nothing if this client doesn't know the hero, because the other player may have a newer
   * version.
   */
  private showIfKnown(hero: Hero): void {
    if (!HeroLO.get(hero.code ?? 0)) return;
    this.showHero(hero);
    this.showPage();
  }
}
