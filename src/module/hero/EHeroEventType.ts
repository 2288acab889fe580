import type { Events } from '#extension/event/withEvents';

export enum EHeroEventType {
  /** Heroes were added, changed or removed, or changed their positions. */
  HeroListUpdate,
  OnFormationHeroInfoUpdate,
  /** The handbook's points or rewards have changed. */
  HeroStarHandBookPoint,
  HeroAwawkSuccess,
  /** The player removes a hero from a team and keeps its level. */
  NormalPutDown,
  /** The player removes a hero from a team and resets it to level 1. */
  RebornPutDown,
  /** The roster page has laid out its rows. */
  RosterLaidOut,
}

export type HeroEvents = Events<
  EHeroEventType,
  {
    [EHeroEventType.NormalPutDown]: [uuid: string, teamId?: number];
    [EHeroEventType.RebornPutDown]: [uuid: string, teamId?: number];
  }
>;
