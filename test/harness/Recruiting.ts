import { DRAWS, SURE_DRAW } from '#content/tables/budget';
import { heroCode, PACK } from '#content/tables/pack';
import { thing } from '#content/tables/things';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { RandomStream } from '#rules/RandomStream';
import { canPay, pay, type Triple } from '#sandbox/trade';
import type { Newcomer } from './Newcomer';

const RED = 6;
const SHARDS = [thing('greenShard', 10), thing('blueShard', 5), thing('purpleShard', 3)];

/** Draws heroes by the odds of the budget, with luck of its own: one more draw changes nothing else. */
export class Recruiting {
  draws = 0;
  private readonly luck: RandomStream;

  constructor(seed: string) {
    this.luck = new RandomStream(`${seed} draws`);
  }

  spendAll(newcomer: Newcomer): void {
    while (canPay(newcomer.player, [thing('call')])) {
      pay(newcomer.player, [thing('call')]);
      newcomer.take([this.draw()]);
    }
  }

  private draw(): Triple {
    const color = ++this.draws % SURE_DRAW === 0 ? RED : this.drawColor();
    if (!color) return SHARDS[this.draws % SHARDS.length];
    const pool = PACK.filter(({ quality }) => quality === color);
    return [EEntityType_Common_Enum.EEntityTypeHero, heroCode(pool[this.luck.below(pool.length)].subType), 1];
  }

  /** Nothing stands for shards. */
  private drawColor(): number | undefined {
    let luck = this.luck.next() * 100 - DRAWS.shards;
    if (luck < 0) return undefined;
    const place = DRAWS.heroes.findIndex((chance) => {
      luck -= chance;
      return luck < 0;
    });
    return 2 + place;
  }
}
