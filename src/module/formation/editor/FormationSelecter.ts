import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { moveTo, type Places, putDown, putOn } from '../board/places';
import type { IFormationSelecter } from './IFormationSelecter';

/**
 * Base class of teams that the player can edit. Each change is a request; the team shows it when the server has
 * accepted it.
 */
export abstract class FormationSelecter implements IFormationSelecter {
  onEnd = () => {};
  /** Positions after all running requests. Each quick tap builds on the one before. */
  private wanted: Places | undefined;
  private running = 0;

  /** The team's heroes, with the values they fight with. */
  protected abstract get heroes(): readonly Hero[];
  /**
   * Requests a change of the team. `positions` contains all new positions, `uuid` is the hero that the player has
   * added, moved or removed.
   */
  protected abstract send(positions: Places, uuid: string, onEnd: OnEnd): void;

  getPlaces(): Places {
    return new Map(this.heroes.map(({ uuid = '', pos = 0 }) => [uuid, pos]));
  }

  getHeroInfoFunc(uuid: string): Hero | undefined {
    return this.heroes.find((hero) => hero.uuid === uuid);
  }

  getFightCap(): number {
    return this.heroes.reduce((sum, { fightCap = 0 }) => sum + fightCap, 0);
  }

  tryPutOnHero(uuid: string): void {
    const positions = this.wanted ?? this.getPlaces();
    if (!positions.has(uuid)) this.ask(putOn(positions, uuid), uuid);
  }

  tryPutDownHero(uuid: string): void {
    const positions = this.wanted ?? this.getPlaces();
    if (positions.has(uuid)) this.ask(putDown(positions, uuid), uuid);
  }

  onHeroPutDown(uuid: string, pos: number): void {
    this.ask(moveTo(this.wanted ?? this.getPlaces(), uuid, pos), uuid);
  }

  private ask(positions: Places | undefined, uuid: string): void {
    if (!positions) return;
    this.wanted = positions;
    this.running++;
    this.send(positions, uuid, () => {
      if (--this.running === 0) this.wanted = undefined;
      this.onEnd();
    });
  }
}

export const slotsOf = (positions: Places) => Array.from(positions, ([uuid, pos]) => ({ uuid, pos }));
