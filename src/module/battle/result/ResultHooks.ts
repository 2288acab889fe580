import { singleton } from '#extension/base/singleton';

/**
 * Functions that other features supply for the result of a fight. Each feature replaces its default when it is created.
 */
export class ResultHooks {
  static get Ins(): ResultHooks {
    return singleton(ResultHooks);
  }

  /** Returns how a fight in the season arena changed the points: the player's own and the opponent's. */
  seasonPoints: (uuid: string) => { readonly grade: number; readonly tGrade: number } | undefined = () => undefined;
}
