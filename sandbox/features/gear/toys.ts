import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum, MODULE_Common_Enum } from '#proxy/CommonProto';
import { HeroArtifactListP_HeroArtifact_S2C } from '#proxy/HeroArtifactProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { GearInventory, type GearPiece } from './GearInventory';
import { createRobotGear } from './robotGear';

/** Codes of all toys that the player has ever owned. */
export const toyHistory = playerState('toyHistory', (): number[] => []);

export function recordToy(player: Player, code: number): void {
  const history = toyHistory(player);
  if (!history.includes(code)) history.push(code);
}

const hasFirstStarOnly = ({ code }: GearPiece): boolean => HeroArtifactLO.get(code)?.sectionLevel === 1;

/** Inventory of toys. A toy with more stars has another code. */
export const toys = new GearInventory<GearPiece>({
  type: EEntityType_Common_Enum.EEntityTypeHeroArtifact,
  name: 'toy',
  recordField: 'heroArtifacts',
  createFields: () => ({}),
  isUnchanged: hasFirstStarOnly,
  robotPiecesOf: (player) =>
    createRobotGear(player, MODULE_Common_Enum.HeroArtifact, (_, index) => {
      // Number of stars of the robot's toys. Robots at later stages have toys with more stars.
      const starLevel = 1 + Math.floor(player.initialState.stage / 100);
      const availableToys = HeroArtifactLO.store
        .getValues()
        .filter(({ color, sectionLevel }) => color <= 3 + starLevel && sectionLevel === starLevel);
      return [{ code: availableToys[index % availableToys.length].code }];
    }),
  pushPieces: (client, heroArtifactList) => client.push(HeroArtifactListP_HeroArtifact_S2C, { heroArtifactList }),
  onGain: recordToy,
});
