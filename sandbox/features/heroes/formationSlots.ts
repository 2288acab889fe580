import { HeroUtils } from '#config/growth/HeroUtils';
import { FORMATION_SIZE } from '#define/Hero';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { swapGear } from '../gear/wornGear';
import { findHero, formationOf, type Hero } from './rosterOf';
import { pushHeroes } from './strength';

interface FormationSlot {
  readonly pos?: number;
  readonly uuid?: string;
}

export const formationSlotsOf = (player: Player): FormationSlot[] =>
  formationOf(player).map(({ pos, uuid }) => ({ pos, uuid }));

/**
 * Puts a hero on position `pos` of the main formation. If another hero stands there, the two heroes swap places. If
 * `pos` is 0, the hero gets the first free position.
 */
export function addToFormation(player: Player, hero: Hero, pos: number): void {
  const currentHeroes = formationOf(player);
  const freePosition = Array.from({ length: FORMATION_SIZE }, (_, i) => i + 1).find((each) =>
    currentHeroes.every((one) => one.pos !== each),
  );
  const targetPosition = pos || hero.pos || freePosition;
  if (!targetPosition) throw new RequestError(ErrorCode.FormationFull);
  if (targetPosition > FORMATION_SIZE) throw new RequestError(ErrorCode.DamagedRequest);
  const other = currentHeroes.find((each) => each.pos === targetPosition);
  if (other) other.pos = hero.pos;
  hero.pos = targetPosition;
  pushChangedFormation(player, currentHeroes);
}

export function removeFromFormation(player: Player, hero: Hero): void {
  if (hero.pos === 0) return;
  hero.pos = 0;
  pushChangedFormation(player, [hero]);
}

/**
 * Returns the heroes of a team by position. Throws if the team is empty, a hero appears twice, or a position is
 * invalid.
 */
export function requireValidSlots(player: Player, slots: ArrayLike<FormationSlot>): Map<number, Hero> {
  if (!slots.length) throw new RequestError(ErrorCode.LastHero);
  if (slots.length > FORMATION_SIZE) throw new RequestError(ErrorCode.DamagedRequest);
  const heroesByPosition = new Map(Array.from(slots, ({ pos = 0, uuid }) => [pos, findHero(player, uuid)]));
  const arePositionsValid = [...heroesByPosition.keys()].every((pos) => pos > 0 && pos <= FORMATION_SIZE);
  if (!arePositionsValid || new Set(heroesByPosition.values()).size < slots.length)
    throw new RequestError(ErrorCode.DamagedRequest);
  return heroesByPosition;
}

/** Sets the main formation. Heroes that aren't listed leave it. */
export function setFormation(player: Player, slots: ArrayLike<FormationSlot>): void {
  const heroesByPosition = requireValidSlots(player, slots);
  const previousHeroes = formationOf(player);
  for (const hero of previousHeroes) hero.pos = 0;
  for (const [pos, hero] of heroesByPosition) hero.pos = pos;
  pushChangedFormation(player, previousHeroes);
}

/**
 * Swaps level, rank, gear and position of two heroes, so that a new hero can replace an old one without a loss. A
 * repeated request has no effect.
 */
export function transferToHeir(player: Player, hero: Hero, heir: Hero): void {
  if (hero.pos === 0) return;
  if (!HeroUtils.canSwapLevels(hero, heir)) throw new RequestError(ErrorCode.Capped);
  const { level, sectionLevel, pos } = hero;
  Object.assign(hero, { level: heir.level, sectionLevel: heir.sectionLevel, pos: heir.pos });
  Object.assign(heir, { level, sectionLevel, pos });
  swapGear(player, hero, heir);
  pushChangedFormation(player, [hero]);
}

/**
 * Pushes the main formation to the client after a change. Also pushes `previousHeroes`, because some of them may have
 * left the formation. Throws if the formation is empty.
 */
export function pushChangedFormation(player: Player, previousHeroes: readonly Hero[]): void {
  if (!formationOf(player).length) throw new RequestError(ErrorCode.LastHero);
  pushHeroes(player, [...previousHeroes, ...formationOf(player)]);
}
