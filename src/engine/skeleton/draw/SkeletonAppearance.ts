import type { Skeleton } from '../Skeleton';
import type { Attachment, MeshAttachment, Skin } from './attachments';

/** Settings of one character for a slot. They take precedence over the animation. */
export class SlotOverride {
  /** Multiplied by the alpha of the animation. */
  alpha = 1;
  /** Attachment that is always shown, or null for none. Undefined leaves the choice to the animation. */
  attachment: string | null | undefined;
  private readonly replacements = new Map<string, string | null>();

  constructor(
    readonly name: string,
    readonly index: number,
  ) {}

  /** Shows the attachment `replacement`, or none, wherever `name` would be shown. */
  replaceAttachment(name: string, replacement: string | null): void {
    if (name === replacement) this.replacements.delete(name);
    else this.replacements.set(name, replacement);
  }

  chooseAttachment(name: string | null): string | null {
    const wanted = this.attachment === undefined ? name : this.attachment;
    if (wanted === null) return null;
    const replacement = this.replacements.get(wanted);
    return replacement === undefined ? wanted : replacement;
  }
}

/** Skin and slot settings of one character. */
export class SkeletonAppearance {
  private readonly defaultSkin: Skin | null;
  private readonly slotOverrides: (SlotOverride | undefined)[] = [];

  /** Attachments that are missing in the skin are taken from the skin named "default". */
  constructor(
    private readonly skeleton: Skeleton,
    readonly skin: Skin | null,
  ) {
    this.defaultSkin = skeleton.skins.find(({ name }) => name === 'default') ?? null;
  }

  /** Whether the character has no slot settings of its own, and so looks like all others with this skin. */
  get isUnmodified(): boolean {
    return this.slotOverrides.length === 0;
  }

  overrideFor(name: string | number): SlotOverride | null {
    const slot = this.skeleton.slots.find((known) => known.name === name || known.index === name);
    if (!slot) return null;
    this.slotOverrides[slot.index] ??= new SlotOverride(slot.name, slot.index);
    return this.slotOverrides[slot.index]!;
  }

  attachmentFor(slot: number, animatedName: string | null): Attachment | null {
    const slotOverride = this.slotOverrides[slot];
    if (!slotOverride) return this.findAttachment(slot, animatedName);
    const chosen = slotOverride.chooseAttachment(animatedName);
    // If the chosen attachment doesn't exist, the original one is shown.
    return chosen === null ? null : (this.findAttachment(slot, chosen) ?? this.findAttachment(slot, animatedName));
  }

  /**
   * Returns the current colour of an attachment as 0xAABBGGRR. The number is signed, because white is then -1, which
   * needs no memory allocation.
   */
  colorOf({ slot, color }: MeshAttachment, poseValues: Float32Array): number {
    const colorIndex = slot.colorIndex;
    const alpha = (this.slotOverrides[slot.index]?.alpha ?? 1) * color[3] * poseValues[colorIndex + 3];
    const blue = color[2] * poseValues[colorIndex + 2];
    const green = color[1] * poseValues[colorIndex + 1];
    const red = color[0] * poseValues[colorIndex];
    return (toByte(alpha) << 24) | (toByte(blue) << 16) | (toByte(green) << 8) | toByte(red);
  }

  private findAttachment(slot: number, name: string | null): Attachment | null {
    if (name === null) return null;
    return this.skin?.getAttachment(slot, name) ?? this.defaultSkin?.getAttachment(slot, name) ?? null;
  }
}

const toByte = (ratio: number) => Math.min(255, Math.max(0, Math.round(ratio * 255)));
