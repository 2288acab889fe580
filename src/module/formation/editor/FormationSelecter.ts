import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { addHero, type HeroPositions, moveHero, removeHero } from '../board/heroPositions';
import type { IFormationSelecter } from './IFormationSelecter';

/**
 * Base class of teams that the player can edit. Each change is sent to the server, and the team only changes when the
 * server has accepted it.
 */
export abstract class FormationSelecter implements IFormationSelecter {
  onRequestEnd = () => {};
  /**
   * Positions that the heroes will have after all running requests. The player's next tap changes these positions, even
   * though the board doesn't show them yet.
   */
  private requestedPositions: HeroPositions | undefined;
  private runningRequests = 0;

  /** The team's heroes, with the attributes that they have in this team. */
  protected abstract get heroes(): readonly Hero[];
  /**
   * Requests a change of the team. `positions` contains all new positions, `uuid` is the hero that the player has
   * added, moved or removed.
   */
  protected abstract sendChange(positions: HeroPositions, uuid: string, onEnd: OnEnd): void;

  getPositions(): HeroPositions {
    return new Map(this.heroes.map(({ uuid = '', pos = 0 }) => [uuid, pos]));
  }

  getHeroInfoFunc(uuid: string): Hero | undefined {
    return this.heroes.find((hero) => hero.uuid === uuid);
  }

  getFightCap(): number {
    return this.heroes.reduce((sum, { fightCap = 0 }) => sum + fightCap, 0);
  }

  tryPutOnHero(uuid: string): void {
    const positions = this.requestedPositions ?? this.getPositions();
    if (!positions.has(uuid)) this.requestChange(addHero(positions, uuid), uuid);
  }

  tryPutDownHero(uuid: string): void {
    const positions = this.requestedPositions ?? this.getPositions();
    if (positions.has(uuid)) this.requestChange(removeHero(positions, uuid), uuid);
  }

  onHeroPutDown(uuid: string, pos: number): void {
    this.requestChange(moveHero(this.requestedPositions ?? this.getPositions(), uuid, pos), uuid);
  }

  private requestChange(positions: HeroPositions | undefined, uuid: string): void {
    if (!positions) return;
    this.requestedPositions = positions;
    this.runningRequests++;
    this.sendChange(positions, uuid, () => {
      if (--this.runningRequests === 0) this.requestedPositions = undefined;
      this.onRequestEnd();
    });
  }
}

export const toSlots = (positions: HeroPositions) => Array.from(positions, ([uuid, pos]) => ({ uuid, pos }));
