import { NoBattleBridge } from '#rules/battle/IBattleBridge';

/**
 * Records the calls that a fight makes to its screen, as "call argument argument". Objects such as positions and units
 * are left out.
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
