/** Groups of activities on the home screen. */
export const ACTIVITY_ENTRANCE = { FIX: 1, CYCLE: 2, HEFU: 3, NATIONALDAY: 4, COUNTDOWNACT: 5 } as const;

export enum ENTRANCE_TYPE {
  DESTINY = 0,
  DUNGEON = 1,
  PVP = 2,
}

export const FiveMainModuleToViewName = {
  CITY: 'CityView',
  HERO: 'HeroMainView',
  GUAJI: 'AdventureMainView',
  BAG: 'BagView',
  GUILD: 'GuildMainView',
} as const;
