import { NoBattleBridge } from '#rules/battle/IBattleBridge';

/** Writes down what a fight tells the screen, as "call argument argument". Places and whole units are left out. */
export class LoudBridge extends NoBattleBridge {
  readonly told: string[] = [];

  constructor(...calls: (keyof NoBattleBridge)[]) {
    super();
    for (const call of calls) {
      Object.assign(this, {
        [call]: (...args: unknown[]) => {
          this.told.push([call, ...args.filter((arg) => typeof arg !== 'object')].join(' '));
        },
      });
    }
  }
}
