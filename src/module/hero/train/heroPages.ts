import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { gearOf, type HeroGear } from '../../gear/gearOf';
import { HeroEquipModule } from '../../gear/HeroEquipModule';
import { RuneModule } from '../../gear/RuneModule';
import { HeroDermaModule } from '../derma/HeroDermaModule';
import { HeroModule } from '../HeroModule';

export enum HeroQuickTrainSubViewType {
  UpLevel,
  Equip,
  UpStar,
  Rune,
}

/** Data with which each page about a hero is opened. */
export interface HeroPageData {
  readonly myHeroUuid: string;
  /** Battle team in which the hero is shown. */
  readonly teamId?: number;
  /**
   * Used instead of the player's record of the hero. Without a `teamId`, the hero belongs to another player, and
   * nothing can be changed.
   */
  readonly hero?: Hero;
  /** Used instead of the gear that the player's hero wears. */
  readonly gear?: HeroGear;
}

/** Returns the gear to show on a hero's page. */
export const shownGear = ({ gear, myHeroUuid }: HeroPageData): HeroGear => gear ?? gearOf(myHeroUuid);

/** Scale of the hero above a page, and the y positions of its feet, stars and strength. */
export interface HeroPlacement {
  readonly feet: number;
  readonly scale: number;
  readonly stars: number;
  readonly fight: number;
  /** Whether the page draws the background behind the hero. */
  readonly hasGround?: boolean;
  /** y position of the name above the hero's head, for pages with buttons all around the hero. */
  readonly name?: number;
}

const PODIUM_PLACEMENT: HeroPlacement = { feet: 74, scale: 0.82, stars: 34, fight: -14 };
/** For a page that draws its own background and needs more space below it. */
const HIGH_PLACEMENT: HeroPlacement = { feet: 155, scale: 0.62, stars: 106, fight: 36, hasGround: true };

/** For a page that places things around the hero. */
const SURROUNDED_PLACEMENT: HeroPlacement = {
  feet: -2,
  scale: 0.58,
  stars: -38,
  fight: -79,
  hasGround: true,
  name: 358,
};

export interface HeroPage {
  readonly text: string;
  readonly icon: string;
  /** View of the page. The tab is left out if this view doesn't exist. */
  readonly viewName: string;
  /** Module that must be unlocked before the player's heroes have this page. */
  readonly moduleId?: Module;
  readonly stand: HeroPlacement;
  /** Whether the tab shows a red dot for one of the player's heroes. */
  readonly isLit?: (hero: Hero) => boolean;
}

export const canUpgradeHero = (hero: Hero): boolean =>
  Boolean(hero.pos) && HeroModule.Ins.isHeroCanUpLevelOrUpSection(hero);

export const HERO_PAGES: Readonly<Record<HeroQuickTrainSubViewType, HeroPage>> = {
  [HeroQuickTrainSubViewType.UpLevel]: {
    text: '培 养',
    icon: 'hero/ui/tab_level',
    viewName: 'HeroUpLevelSubView',
    stand: PODIUM_PLACEMENT,
    isLit: (hero) => canUpgradeHero(hero) || HeroDermaModule.Ins.isHeroCanActiveSkin(hero.code),
  },
  [HeroQuickTrainSubViewType.Equip]: {
    text: '装 备',
    icon: 'hero/ui/tab_equip',
    viewName: 'HeroEquipSubView',
    stand: PODIUM_PLACEMENT,
    isLit: ({ uuid, pos }) => Boolean(pos) && HeroEquipModule.Ins.isHeroHaveEquipRed(uuid),
  },
  [HeroQuickTrainSubViewType.UpStar]: {
    text: '升 星',
    icon: 'hero/ui/tab_star',
    viewName: 'HeroUpStarSubView',
    stand: HIGH_PLACEMENT,
    isLit: (hero) => HeroModule.Ins.isHeroCanUpStar(hero) || HeroModule.Ins.isHeroCanAwake(hero),
  },
  [HeroQuickTrainSubViewType.Rune]: {
    text: '符 文',
    icon: 'hero/ui/tab_rune',
    viewName: 'HeroRuneSubView',
    moduleId: Module.Rune,
    stand: SURROUNDED_PLACEMENT,
    isLit: ({ uuid, pos }) => Boolean(pos) && RuneModule.Ins.checkOneHeroHaveRuneCanUp(uuid),
  },
};

/** Returns the pages that are unlocked for the player's heroes. */
export const unlockedPages = (types: readonly HeroQuickTrainSubViewType[]): readonly HeroQuickTrainSubViewType[] =>
  types.filter((type) => {
    const { moduleId } = HERO_PAGES[type];
    return !moduleId || UnlockMgr.Ins.checkPass(moduleId).allow;
  });
