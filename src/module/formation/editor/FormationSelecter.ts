import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { moveTo, type Places, putDown, putOn } from '../board/places';
import type { IFormationSelecter } from './IFormationSelecter';

/** What every team has in common: changes are requests, and the team shows them when the server has agreed. */
export abstract class FormationSelecter implements IFormationSelecter {
  onEnd = () => {};
  /** What the team will be once all requests are answered: quick taps build on one another. */
  private wanted: Places | undefined;
  private running = 0;

  /** As they fight in the team. */
  protected abstract get heroes(): readonly Hero[];
  /** Asks for a team in which this one hero stands elsewhere. */
  protected abstract send(places: Places, uuid: string, onEnd: OnEnd): void;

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
    const places = this.wanted ?? this.getPlaces();
    if (!places.has(uuid)) this.ask(putOn(places, uuid), uuid);
  }

  tryPutDownHero(uuid: string): void {
    const places = this.wanted ?? this.getPlaces();
    if (places.has(uuid)) this.ask(putDown(places, uuid), uuid);
  }

  onHeroPutDown(uuid: string, pos: number): void {
    this.ask(moveTo(this.wanted ?? this.getPlaces(), uuid, pos), uuid);
  }

  private ask(places: Places | undefined, uuid: string): void {
    if (!places) return;
    this.wanted = places;
    this.running++;
    this.send(places, uuid, () => {
      if (--this.running === 0) this.wanted = undefined;
      this.onEnd();
    });
  }
}

export const slotsOf = (places: Places) => Array.from(places, ([uuid, pos]) => ({ uuid, pos }));
