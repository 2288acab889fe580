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

/** What each page about a hero is opened with. */
export interface HeroPageData {
  readonly myHeroUuid: string;
  /** The battle team that the hero is looked at in. */
  readonly teamId?: number;
  /** Stands for the record that the player has. Without a team it is somebody else's hero: nothing there can be changed. */
  readonly hero?: Hero;
  /** Stands for what the hero wears as the player has dressed it. */
  readonly gear?: HeroGear;
}

/** What the hero of a page wears there. */
export const gearOnPage = ({ gear, myHeroUuid }: HeroPageData): HeroGear => gear ?? gearOf(myHeroUuid);

/** Where the hero and what hangs on it stand above a page. */
export interface HeroStand {
  readonly feet: number;
  readonly scale: number;
  readonly stars: number;
  readonly fight: number;
  /** The page draws what is behind the hero. */
  readonly hasGround?: boolean;
  /** Where the name stands above the hero's head, when the page has things to tap all around them. */
  readonly name?: number;
}

const PODIUM: HeroStand = { feet: 74, scale: 0.82, stars: 34, fight: -14 };
/** For a page that brings a stage of its own, and takes more room below it. */
const HIGH: HeroStand = { feet: 155, scale: 0.62, stars: 106, fight: 36, hasGround: true };

/** For a page that puts something around the hero. */
const RINGED: HeroStand = { feet: -2, scale: 0.58, stars: -38, fight: -79, hasGround: true, name: 358 };

export interface HeroPage {
  readonly text: string;
  readonly icon: string;
  /** The page is a tab as soon as somebody has built it. */
  readonly viewName: string;
  /** The player's own heroes have the page once that is open. */
  readonly moduleId?: Module;
  readonly stand: HeroStand;
  /** Whether something waits there for one of the player's heroes. */
  readonly isLit?: (hero: Hero) => boolean;
}

export const canRaise = (hero: Hero): boolean => Boolean(hero.pos) && HeroModule.Ins.isHeroCanUpLevelOrUpSection(hero);

export const HERO_PAGES: Readonly<Record<HeroQuickTrainSubViewType, HeroPage>> = {
  [HeroQuickTrainSubViewType.UpLevel]: {
    text: '培 养',
    icon: 'hero/ui/tab_level',
    viewName: 'HeroUpLevelSubView',
    stand: PODIUM,
    isLit: (hero) => canRaise(hero) || HeroDermaModule.Ins.isHeroCanActiveSkin(hero.code),
  },
  [HeroQuickTrainSubViewType.Equip]: {
    text: '装 备',
    icon: 'hero/ui/tab_equip',
    viewName: 'HeroEquipSubView',
    stand: PODIUM,
    isLit: ({ uuid, pos }) => Boolean(pos) && HeroEquipModule.Ins.isHeroHaveEquipRed(uuid),
  },
  [HeroQuickTrainSubViewType.UpStar]: {
    text: '升 星',
    icon: 'hero/ui/tab_star',
    viewName: 'HeroUpStarSubView',
    stand: HIGH,
    isLit: (hero) => HeroModule.Ins.isHeroCanUpStar(hero) || HeroModule.Ins.isHeroCanAwake(hero),
  },
  [HeroQuickTrainSubViewType.Rune]: {
    text: '符 文',
    icon: 'hero/ui/tab_rune',
    viewName: 'HeroRuneSubView',
    moduleId: Module.Rune,
    stand: RINGED,
    isLit: ({ uuid, pos }) => Boolean(pos) && RuneModule.Ins.checkOneHeroHaveRuneCanUp(uuid),
  },
};

/** Those pages that the player has opened for his heroes. */
export const openPages = (types: readonly HeroQuickTrainSubViewType[]): readonly HeroQuickTrainSubViewType[] =>
  types.filter((type) => {
    const { moduleId } = HERO_PAGES[type];
    return !moduleId || UnlockMgr.Ins.checkPass(moduleId).allow;
  });
