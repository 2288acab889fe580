import { UnlockLO } from '#config/tables/module';
import type { MODULE_Common_Enum } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { formationOf, type Hero } from '../heroes/rosterOf';
import type { GearPiece } from './GearInventory';

/**
 * Creates the gear of the heroes in a robot's formation. There is none if the robot hasn't passed the stage that
 * unlocks this kind of gear.
 */
export function createRobotGear<P extends GearPiece>(
  player: Player,
  module: MODULE_Common_Enum,
  choosePieces: (
    hero: Hero,
    index: number,
  ) => readonly (Omit<P, keyof GearPiece> & Pick<P, 'code'> & Partial<GearPiece>)[],
): P[] {
  const stage = UnlockLO.get(module)?.condition?.[1] ?? 0;
  if (player.initialState.stage <= stage) return [];
  return formationOf(player).flatMap((hero, index) =>
    choosePieces(hero, player.id + index).map(
      (piece, i) => ({ pos: 0, ...piece, uuid: `${hero.uuid}-${module}-${i}`, num: 1, heroUuid: hero.uuid }) as P,
    ),
  );
}
