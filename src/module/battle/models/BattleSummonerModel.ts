import { RefClass } from '#engine/base/ClassUtils';
import { BattleFigureModel } from './BattleFigureModel';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleSummonerModel: BattleSummonerModel;
  }
}

/** His ways to strike, as states. */
const BLOWS = ['attack', 'attack2', 'attack3'];

/** The player's leader among his heroes. He strikes in another way each time. */
@RefClass
export class BattleSummonerModel extends BattleFigureModel {
  private blows = 0;

  override playAction(action: string): void {
    super.playAction(action === 'attack' ? BLOWS[this.blows++ % BLOWS.length] : action);
  }
}
