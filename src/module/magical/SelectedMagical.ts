import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { countOf } from '../gear/GearStore';
import { MagicalModule } from '../gear/MagicalModule';

/** The 神器 that the open pages upgrade. One from a stack gets a separate id when materials are first spent on it. */
export class SelectedMagical {
  private readonly start: Magical | undefined;
  /** Ids of all 神器 of the same kind at the start. A new id belongs to the one that has left its stack. */
  private readonly others: ReadonlySet<string | undefined>;

  constructor(private readonly uuid: string) {
    this.start = MagicalModule.Ins.getMagical(uuid);
    this.others = new Set(this.alike.map((each) => each.uuid));
  }

  get magical(): Magical | undefined {
    const current = MagicalModule.Ins.getMagical(this.uuid);
    const isStack = this.start !== undefined && countOf([this.start]) > 1;
    if (current && !isStack) return current;
    return this.alike.findLast(({ uuid }) => !this.others.has(uuid)) ?? current;
  }

  private get alike(): readonly Magical[] {
    return MagicalModule.Ins.store.all.filter(({ code }) => code === this.start?.code);
  }
}
