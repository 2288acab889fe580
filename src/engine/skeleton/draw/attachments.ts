import type { Slot } from '../pose/rig';
import type { Vertices } from './Vertices';

/** A picture, or a part of one, on a mesh of triangles. */
export interface MeshAttachment {
  readonly kind: 'mesh';
  readonly name: string;
  readonly slot: Slot;
  readonly vertices: Vertices;
  readonly triangles: Uint16Array;
  /** Index of the atlas page that contains the picture. */
  readonly page: number;
  /** Texture coordinates on the atlas page, from 0 to 1. */
  readonly uvs: Float32Array;
  /** Red, green, blue and alpha from 0 to 1. */
  readonly color: readonly number[];
}

/** Outline that clips the attachments drawn after it, up to the slot `end`. */
export interface ClipAttachment {
  readonly kind: 'clip';
  readonly name: string;
  readonly slot: Slot;
  readonly vertices: Vertices;
  /** Last slot that is clipped; null for all. */
  readonly end: Slot | null;
}

export type Attachment = MeshAttachment | ClipAttachment;

/** Attachments by slot and name. */
export class Skin {
  private readonly slots: (Map<string, Attachment> | undefined)[] = [];

  constructor(readonly name: string) {}

  getAttachment(slotIndex: number, name: string): Attachment | undefined {
    return this.slots[slotIndex]?.get(name);
  }

  setAttachment(slotIndex: number, name: string, attachment: Attachment): void {
    this.slots[slotIndex] ??= new Map();
    this.slots[slotIndex].set(name, attachment);
  }
}
