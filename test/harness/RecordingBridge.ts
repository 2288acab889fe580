import { NoBattleBridge } from '#rules/battle/IBattleBridge';

/**
 * Records the calls that a fight makes to its screen, as "call argument argument". Objects such as positions and units
 * are left out.
 */
export class RecordingBridge extends NoBattleBridge {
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
