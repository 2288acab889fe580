import { singleton } from '#extension/base/singleton';

/** What the result of a fight tells that other features know. Each puts the real thing here when it is made. */
export class ResultLinks {
  static get Ins(): ResultLinks {
    return singleton(ResultLinks);
  }

  /** What a fight in the season arena has changed: the player's own points, and those of the other one. */
  seasonPoints: (uuid: string) => { readonly grade: number; readonly tGrade: number } | undefined = () => undefined;
}
