import { singleton } from '#extension/base/singleton';

/** What gear needs of features that know it, and put the real thing here when the game is entered. */
export class GearLinks {
  static get Ins(): GearLinks {
    return singleton(GearLinks);
  }

  /** Whether some battle team has placed the piece. */
  isInTeam: (uuid: string) => boolean = () => false;
}
