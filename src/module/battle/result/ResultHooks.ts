import { singleton } from '#extension/base/singleton';

/**
 * Functions with which other features add data to the result of a fight. A default is used until a feature sets its own
 * function.
 */
export class ResultHooks {
  static get Ins(): ResultHooks {
    return singleton(ResultHooks);
  }

  /**
   * Returns how a fight in the season arena changed the points. `grade`: change for the player. `tGrade`: change for
   * the opponent.
   */
  seasonPoints: (uuid: string) => { readonly grade: number; readonly tGrade: number } | undefined = () => undefined;
}
