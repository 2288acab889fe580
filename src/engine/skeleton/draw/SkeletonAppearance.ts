import type { Skeleton } from '../Skeleton';
import type { Attachment, MeshAttachment, Skin } from './attachments';

/** What one character shows in a slot, whatever its animation says. */
export class SlotOverride {
  /** Multiplied with the animation's own. */
  alpha = 1;
  /** Always shown: an attachment, or nothing (null). Undefined leaves it to the animation. */
  attachment: string | null | undefined;
  private readonly swaps = new Map<string, string | null>();

  constructor(
    readonly name: string,
    readonly index: number,
  ) {}

  /** Shows another attachment, or nothing, wherever the animation would show this one. */
  replaceAttachment(name: string, by: string | null): void {
    if (name === by) this.swaps.delete(name);
    else this.swaps.set(name, by);
  }

  choose(name: string | null): string | null {
    const wanted = this.attachment === undefined ? name : this.attachment;
    if (wanted === null) return null;
    const swap = this.swaps.get(wanted);
    return swap === undefined ? wanted : swap;
  }
}

/** What one character wears. */
export class SkeletonAppearance {
  private readonly common: Skin | null;
  private readonly looks: (SlotOverride | undefined)[] = [];

  /** What the skin lacks comes from the one that is named "default". */
  constructor(
    private readonly skeleton: Skeleton,
    readonly skin: Skin | null,
  ) {
    this.common = skeleton.skins.find(({ name }) => name === 'default') ?? null;
  }

  /** True while it shows what every character of its skin shows. */
  get isPlain(): boolean {
    return this.looks.length === 0;
  }

  slot(name: string | number): SlotOverride | null {
    const slot = this.skeleton.slots.find((known) => known.name === name || known.index === name);
    if (!slot) return null;
    this.looks[slot.index] ??= new SlotOverride(slot.name, slot.index);
    return this.looks[slot.index]!;
  }

  attachment(slot: number, named: string | null): Attachment | null {
    const look = this.looks[slot];
    if (!look) return this.find(slot, named);
    const chosen = look.choose(named);
    // What the skin lacks replaces nothing.
    return chosen === null ? null : (this.find(slot, chosen) ?? this.find(slot, named));
  }

  /** The colour in which a picture is drawn now, as 0xAABBGGRR. It is signed: white as -1 needs no memory. */
  color({ slot, color }: MeshAttachment, poseValues: Float32Array): number {
    const at = slot.colorAt;
    const alpha = (this.looks[slot.index]?.alpha ?? 1) * color[3] * poseValues[at + 3];
    const blue = color[2] * poseValues[at + 2];
    const green = color[1] * poseValues[at + 1];
    const red = color[0] * poseValues[at];
    return (toByte(alpha) << 24) | (toByte(blue) << 16) | (toByte(green) << 8) | toByte(red);
  }

  private find(slot: number, name: string | null): Attachment | null {
    if (name === null) return null;
    return this.skin?.getAttachment(slot, name) ?? this.common?.getAttachment(slot, name) ?? null;
  }
}

const toByte = (share: number) => Math.min(255, Math.max(0, Math.round(share * 255)));
