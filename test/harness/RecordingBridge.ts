import { NoBattleBridge } from '#rules/battle/IBattleBridge';

/**
 * Records the calls that a fight makes to its screen. Each record is a text with the name of the call and its
 * arguments, without objects such as positions and units.
 */
export class RecordingBridge extends NoBattleBridge {
  readonly recordedCalls: string[] = [];

  constructor(...calls: (keyof NoBattleBridge)[]) {
    super();
    for (const call of calls) {
      Object.assign(this, {
        [call]: (...args: unknown[]) => {
          this.recordedCalls.push([call, ...args.filter((arg) => typeof arg !== 'object')].join(' '));
        },
      });
    }
  }
}
