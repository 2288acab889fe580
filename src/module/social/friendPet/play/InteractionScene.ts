/*
 * Stages two dogs and a picture for a chosen interaction. `show` looks the interaction up in the
 * config table, and the name of its picture selects both the image and the special placements.
 * Position, angle, figure and action are set anew for each dog, so a second call overwrites what
 * the first one set.
 */
import { FriendPetInteractLO } from '#config/tables/friend';
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ROLE_ACTION, ROLE_JOB, ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import { loopPoses } from '../../../battle/result/ResultTeam';
import { getPlayerFigure } from '../../../player/head/getPlayerFigure';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    InteractionScene: InteractionScene;
  }
}

/** Master and pet of an interaction. */
export interface MasterAndPet {
  readonly master: BaseInfo;
  readonly pet: BaseInfo;
}

interface DogPlacement {
  readonly at: readonly [x: number, y: number];
  /**
   * A missing angle counts as 0, and a missing action as ROLE_ACTION.DJ.
   */
  readonly angle?: number;
  readonly action?: string;
}

/**
 * Special heights are added to this value. For `belly` the pet is at y = -120 + 44 = -76.
 */
const FLOOR_Y = -120;
const MASTER_PLACEMENT: DogPlacement = { at: [-132, FLOOR_Y] };
const PET_PLACEMENT: DogPlacement = { at: [126, FLOOR_Y] };
/** Positions and actions of the dogs that differ from the default. The key is the name of the interaction's picture. */
const SPECIAL_PLACEMENTS: Readonly<Record<string, { readonly master?: DogPlacement; readonly pet?: DogPlacement }>> = {
  belly: { pet: { at: [198, FLOOR_Y + 44], angle: 82 } },
  flour: { master: { at: [-112, FLOOR_Y], action: ROLE_JOB.NAP } },
  slipper: { pet: { at: [50, FLOOR_Y] } },
  nap: { pet: { at: [214, FLOOR_Y + 64], angle: 90, action: ROLE_JOB.NAP } },
};

/** Shows an interaction: master and pet with their current looks, and a picture in front of them. */
@RefClass
export class InteractionScene extends BaseComponent {
  master!: RoleSpine;
  pet!: RoleSpine;
  interactImg!: GameSprite;

  show(id: number, { master, pet }: MasterAndPet): void {
    // An unknown id does not throw: the row falls back to an empty object and `img` to its
    // default.
    const { img = '' } = FriendPetInteractLO.get(id) ?? {};
    const placements = SPECIAL_PLACEMENTS[img];
    this.interactImg.replace(img ? `friendPet/ui/interactImg/${img}` : '');
    // The fallback works per dog. For `slipper` the pet moves to x = 50, while the master keeps
    // its default x = -132.
    placeDog(this.master, master, placements?.master ?? MASTER_PLACEMENT);
    placeDog(this.pet, pet, placements?.pet ?? PET_PLACEMENT);
  }
}

function placeDog(dog: RoleSpine, player: BaseInfo, { at, angle = 0, action = ROLE_ACTION.DJ }: DogPlacement): void {
  dog.node.setPosition(...at);
  // Set even when it is 0. Otherwise a dog turned by 90 for `nap` would keep that angle in the
  // next interaction.
  dog.node.angle = angle;
  dog.replace(ResPathUtils.getCharacterPath(getPlayerFigure(player)));
  dog.playAction(action, true);
  dog.clearTrack(2);
  // The laughing pose joins in for the default action alone. A dog with ROLE_JOB.NAP gets just
  // EMPTY_PAWS.
  loopPoses(dog, ROLE_POSE.EMPTY_PAWS, ...(action === ROLE_ACTION.DJ ? [ROLE_POSE.LAUGH] : []));
}
