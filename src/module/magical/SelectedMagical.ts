import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { countPieces } from '../gear/GearStore';
import { MagicalModule } from '../gear/MagicalModule';

/**
 * The relic that the open pages upgrade. If it belongs to a stack, it gets its own id when materials are first spent on
 * it.
 */
export class SelectedMagical {
  private readonly initialMagical: Magical | undefined;
  /**
   * Ids of all relics of the same kind when this object was created. An id that is added later belongs to the relic
   * that has left its stack.
   */
  private readonly initialUuids: ReadonlySet<string | undefined>;

  constructor(private readonly uuid: string) {
    this.initialMagical = MagicalModule.Ins.getMagical(uuid);
    this.initialUuids = new Set(this.magicalsOfSameKind.map((each) => each.uuid));
  }

  get magical(): Magical | undefined {
    const current = MagicalModule.Ins.getMagical(this.uuid);
    const isStack = this.initialMagical !== undefined && countPieces([this.initialMagical]) > 1;
    if (current && !isStack) return current;
    return this.magicalsOfSameKind.findLast(({ uuid }) => !this.initialUuids.has(uuid)) ?? current;
  }

  private get magicalsOfSameKind(): readonly Magical[] {
    return MagicalModule.Ins.store.all.filter(({ code }) => code === this.initialMagical?.code);
  }
}
