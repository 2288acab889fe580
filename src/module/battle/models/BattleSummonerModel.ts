import { RefClass } from '#engine/base/ClassUtils';
import { BattleFigureModel } from './BattleFigureModel';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleSummonerModel: BattleSummonerModel;
  }
}

/** States of the leader's attacks. */
const ATTACK_STATES = ['attack', 'attack2', 'attack3'];

/** The player's leader, fighting among the heroes. Uses a different attack each time. */
@RefClass
export class BattleSummonerModel extends BattleFigureModel {
  private attackCount = 0;

  override playAction(action: string): void {
    super.playAction(action === 'attack' ? ATTACK_STATES[this.attackCount++ % ATTACK_STATES.length] : action);
  }
}
