import { drawPrize } from '#config/gashapon';
import { item } from '#content/tables/items';
import { GashaponConfig } from '#define/GashaConfig';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { RandomStream } from '#rules/RandomStream';
import { countProgress } from '#sandbox/common/taskProgress';
import { canPay, pay } from '#sandbox/common/trade';
import type { SimulatedPlayer } from './SimulatedPlayer';

/**
 * Simulates hero draws by the rules of the game. It has its own random numbers, so that an additional draw doesn't
 * change other random results.
 */
export class Recruiting {
  draws = 0;
  private readonly random: RandomStream;

  constructor(seed: string) {
    this.random = new RandomStream(`${seed} draws`);
  }

  drawAll(newcomer: SimulatedPlayer): void {
    while (canPay(newcomer.player, [item('call')])) {
      pay(newcomer.player, [item('call')]);
      countProgress(newcomer.player, TaskSubType.HighGashaponTimes);
      newcomer.receiveRewards([drawPrize(GashaponConfig.High.Type, ++this.draws, this.random.next())]);
    }
  }
}
