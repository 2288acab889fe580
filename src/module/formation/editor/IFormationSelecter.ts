import type { RaisedHero } from '#config/growth/HeroUtils';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { Places } from '../board/places';

/** One team of the editor: all that the player does to it goes through here. */
export interface IFormationSelecter {
  readonly teamId: number;
  /** The module whose help tells of the team. */
  readonly helpId?: MODULE_Common_Enum;
  /** Views that a finger opens which rests on one of the team's heroes: on the board, and in the list. */
  readonly boardView: string;
  readonly listView: string;
  getPlaces(): Places;
  /** A hero as it fights in this team. */
  getHeroInfoFunc(uuid: string): RaisedHero | undefined;
  /** What all in the team come to. */
  getFightCap(): number;
  tryPutOnHero(uuid: string): void;
  tryPutDownHero(uuid: string): void;
  /** A hero that was dragged came down on a place. */
  onHeroPutDown(uuid: string, pos: number): void;
  /** The team is now the one that is edited. */
  onTeamItemClick?(): void;
}
