import type { RaisedHero } from '#config/growth/HeroUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { HeroModule } from '../../hero/HeroModule';
import { moveTo, type Places, putDown, putOn } from '../board/places';
import { BattleFormationModule } from '../teams/BattleFormationModule';
import type { IFormationSelecter } from './IFormationSelecter';

/** What every team has in common: changes are requests, and the team shows them when the server has agreed. */
export abstract class FormationSelecter implements IFormationSelecter {
  abstract readonly boardView: string;
  abstract readonly listView: string;
  /** What the team will be once all requests are answered: quick taps build on one another. */
  private wanted: Places | undefined;
  private running = 0;

  constructor(
    readonly teamId: number,
    /** Told when a request is over, however it ended. */
    private readonly onEnd: () => void,
  ) {}

  /** Asks for a team in which this one hero stands elsewhere. */
  protected abstract send(places: Places, uuid: string, onEnd: OnEnd): void;

  getPlaces(): Places {
    const places = new Map<string, number>();
    for (const { uuid = '', pos = 0 } of BattleFormationModule.Ins.getTeam(this.teamId)) places.set(uuid, pos);
    return places;
  }

  getHeroInfoFunc(uuid: string): RaisedHero | undefined {
    return BattleFormationModule.Ins.getTrueTeamHeroInfo(this.teamId, uuid);
  }

  getFightCap(): number {
    const uuids = [...this.getPlaces().keys()];
    return uuids.reduce((sum, uuid) => sum + (HeroModule.Ins.getHero(uuid)?.fightCap ?? 0), 0);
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
