import type { Events } from '#extension/event/withEvents';

export enum EHeroEventType {
  /** Heroes came, changed or went, or stand elsewhere. */
  HeroListUpdate,
  OnFormationHeroInfoUpdate,
  /** The points that the handbook has ready have changed. */
  HeroStarHandBookPoint,
  HeroAwawkSuccess,
  /** The player lets a hero leave a team as it is. */
  NormalPutDown,
  /** The player lets it leave and begin anew. */
  RebornPutDown,
  /** The page of all heroes shows its rows. */
  RosterDrawn,
}

export type HeroEvents = Events<
  EHeroEventType,
  {
    [EHeroEventType.NormalPutDown]: [uuid: string, teamId?: number];
    [EHeroEventType.RebornPutDown]: [uuid: string, teamId?: number];
  }
>;
