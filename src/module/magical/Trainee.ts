import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { MagicalModule } from '../gear/MagicalModule';

/** Whom the open pages train. Taken from a stack, it gets an id of its own with the first thing that is spent on it. */
export class Trainee {
  private readonly code: number | undefined;

  constructor(private uuid: string) {
    this.code = MagicalModule.Ins.getMagical(uuid)?.code;
  }

  /** When the answer that tells the new id was lost, it is the one that left the stack last. */
  get magical(): Magical | undefined {
    const { uuid, code } = this;
    return MagicalModule.Ins.getMagical(uuid) ?? MagicalModule.Ins.store.all.findLast((each) => each.code === code);
  }

  /** Takes over what an answer says. */
  readonly follow = ({ uuid }: { readonly uuid?: string }): void => {
    if (uuid) this.uuid = uuid;
  };
}
