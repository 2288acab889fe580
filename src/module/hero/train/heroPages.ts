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
   * Data to show instead of the player's own record of the hero. Without a `teamId`, the hero belongs to another player
   * and can't be changed.
   */
  readonly hero?: Hero;
  /** Gear to show instead of the gear that the player's hero wears. */
  readonly gear?: HeroGear;
}

/** Returns the gear to show on a hero's page. */
export const getShownGear = ({ gear, myHeroUuid }: HeroPageData): HeroGear => gear ?? gearOf(myHeroUuid);

/** Scale of the hero above a page, and the y positions of the hero's feet, stars and strength. */
export interface HeroPlacement {
  readonly feetY: number;
  readonly scale: number;
  readonly starsY: number;
  readonly strengthY: number;
  /** Whether the page draws the background behind the hero. */
  readonly hasOwnBackground?: boolean;
  /** y position of the name above the hero's head, for pages with buttons all around the hero. */
  readonly nameY?: number;
}

const PODIUM_PLACEMENT: HeroPlacement = { feetY: 74, scale: 0.82, starsY: 34, strengthY: -14 };
/** Placement of the hero for a page that draws its own background and needs more space below the hero. */
const HIGH_PLACEMENT: HeroPlacement = { feetY: 155, scale: 0.62, starsY: 106, strengthY: 36, hasOwnBackground: true };

/** Placement of the hero for a page that shows things around the hero. */
const SURROUNDED_PLACEMENT: HeroPlacement = {
  feetY: -2,
  scale: 0.58,
  starsY: -38,
  strengthY: -79,
  hasOwnBackground: true,
  nameY: 358,
};

export interface HeroPage {
  readonly text: string;
  readonly icon: string;
  /** View of the page. The tab is left out if this view doesn't exist. */
  readonly viewName: string;
  /** Module that must be unlocked before this page is shown for the player's heroes. */
  readonly moduleId?: Module;
  readonly placement: HeroPlacement;
  /** Whether the tab shows a red dot for one of the player's heroes. */
  readonly hasRedDot?: (hero: Hero) => boolean;
}

export const canUpgradeHero = (hero: Hero): boolean =>
  Boolean(hero.pos) && HeroModule.Ins.isHeroCanUpLevelOrUpSection(hero);

export const HERO_PAGES: Readonly<Record<HeroQuickTrainSubViewType, HeroPage>> = {
  [HeroQuickTrainSubViewType.UpLevel]: {
    text: '培 养',
    icon: 'hero/ui/tab_level',
    viewName: 'HeroUpLevelSubView',
    placement: PODIUM_PLACEMENT,
    hasRedDot: (hero) => canUpgradeHero(hero) || HeroDermaModule.Ins.isHeroCanActiveSkin(hero.code),
  },
  [HeroQuickTrainSubViewType.Equip]: {
    text: '装 备',
    icon: 'hero/ui/tab_equip',
    viewName: 'HeroEquipSubView',
    placement: PODIUM_PLACEMENT,
    hasRedDot: ({ uuid, pos }) => Boolean(pos) && HeroEquipModule.Ins.isHeroHaveEquipRed(uuid),
  },
  [HeroQuickTrainSubViewType.UpStar]: {
    text: '升 星',
    icon: 'hero/ui/tab_star',
    viewName: 'HeroUpStarSubView',
    placement: HIGH_PLACEMENT,
    hasRedDot: (hero) => HeroModule.Ins.isHeroCanUpStar(hero) || HeroModule.Ins.isHeroCanAwake(hero),
  },
  [HeroQuickTrainSubViewType.Rune]: {
    text: '符 文',
    icon: 'hero/ui/tab_rune',
    viewName: 'HeroRuneSubView',
    moduleId: Module.Rune,
    placement: SURROUNDED_PLACEMENT,
    hasRedDot: ({ uuid, pos }) => Boolean(pos) && RuneModule.Ins.checkOneHeroHaveRuneCanUp(uuid),
  },
};

/** Returns the pages that are unlocked for the player's heroes. */
export const listUnlockedPages = (types: readonly HeroQuickTrainSubViewType[]): readonly HeroQuickTrainSubViewType[] =>
  types.filter((type) => {
    const { moduleId } = HERO_PAGES[type];
    return !moduleId || UnlockMgr.Ins.checkPass(moduleId).allow;
  });
