import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { MagicalModule } from '../gear/MagicalModule';

/** Whom the open pages train. Taken from a stack, it gets an id of its own with the first thing that is spent on it. */
export class Trainee {
  constructor(public uuid: string) {}

  get magical(): Magical | undefined {
    return MagicalModule.Ins.getMagical(this.uuid);
  }

  /** Takes over what an answer says. */
  readonly follow = ({ uuid }: { readonly uuid?: string }): void => {
    if (uuid) this.uuid = uuid;
  };
}
