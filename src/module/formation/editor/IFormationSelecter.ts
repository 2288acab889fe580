import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import type { Places } from '../board/places';

/** One team of an editor: all that the player does to it goes through here. */
export interface IFormationSelecter {
  /** The module whose help tells of the team. */
  readonly helpId?: MODULE_Common_Enum;
  /** What a finger opens that rests on one of the team's heroes: on the board, and in the list. */
  readonly openFromBoard?: (heroUuid: string) => void;
  readonly openFromList?: (heroUuid: string) => void;
  /** Whoever edits the team hears here that a request is over, however it ended. */
  onEnd: () => void;
  getPlaces(): Places;
  /** A hero as it fights in this team. */
  getHeroInfoFunc(uuid: string): Hero | undefined;
  /** What all in the team come to. */
  getFightCap(): number;
  tryPutOnHero(uuid: string): void;
  tryPutDownHero(uuid: string): void;
  /** A hero that was dragged came down on a place. */
  onHeroPutDown(uuid: string, pos: number): void;
  /** The team is now the one that is edited. */
  onTeamItemClick?(): void;
}
