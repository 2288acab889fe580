import { singleton } from '#extension/base/singleton';

/**
 * Functions that gear needs from other features. Each feature replaces the defaults when the player enters the game.
 */
export class GearHooks {
  static get Ins(): GearHooks {
    return singleton(GearHooks);
  }

  /** Whether a battle team uses the piece. */
  isInTeam: (uuid: string) => boolean = () => false;
}
