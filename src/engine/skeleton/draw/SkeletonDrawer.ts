import { Bones } from '../pose/Bones';
import { constrain } from '../pose/constraints';
import type { Pose } from '../pose/Pose';
import type { Skeleton } from '../Skeleton';
import type { Attachment } from './attachments';
import { ClippingDrawer } from './ClippingDrawer';
import { MeshBatches } from './MeshBatches';
import type { SkeletonAppearance } from './SkeletonAppearance';
import type { SkeletonGeometry } from './SkeletonGeometry';
import { UnclippedPart } from './UnclippedPart';

/**
 * Turns a pose into triangles. All characters of a skeleton share one instance, because the pose isn't needed after
 * drawing.
 */
export class SkeletonDrawer {
  readonly pose: Pose;
  /** Temporary poses for transitions between animations. */
  readonly base: Pose;
  readonly spare: Pose;
  private readonly bones: Bones;
  private readonly plans: MeshBatches[] = [];
  private readonly clipping = new ClippingDrawer();
  /** Attachment of each slot, from back to front. */
  private readonly shown: (Attachment | null)[];

  constructor(private readonly skeleton: Skeleton) {
    this.pose = skeleton.rest.clone();
    this.base = skeleton.rest.clone();
    this.spare = skeleton.rest.clone();
    this.bones = new Bones(skeleton.bones);
    this.shown = skeleton.slots.map(() => null);
  }

  rest(): Pose {
    this.pose.copy(this.skeleton.rest);
    return this.pose;
  }

  draw(appearance: SkeletonAppearance, geometry: SkeletonGeometry): void {
    const { pose, bones, shown: attachments } = this;
    bones.place(pose);
    for (const constraint of this.skeleton.constraints) constrain(constraint, pose, bones);
    let isClipped = false;
    for (let i = 0; i < attachments.length; i++) {
      const slot = pose.order[i];
      attachments[i] = appearance.attachment(slot, pose.attachments[slot]);
      if (attachments[i]?.kind === 'clip') isClipped = true;
    }
    geometry.count = 0;
    if (isClipped) this.clipping.draw(attachments, pose, bones, appearance, geometry);
    else this.drawWhole(appearance, geometry);
  }

  private drawWhole(appearance: SkeletonAppearance, geometry: SkeletonGeometry): void {
    const { values } = this.pose;
    const { matrices } = this.bones;
    for (const batch of this.plan().parts) {
      const part = geometry.add(UnclippedPart, batch.page, batch.blend);
      part.follow(batch);
      let vertex = 0;
      for (const mesh of batch.meshes) {
        const { vertices } = mesh;
        vertices.write(matrices, values, part.positions, vertex * 2);
        part.paint(appearance.color(mesh, values), vertex, vertices.count);
        vertex += vertices.count;
      }
    }
  }

  private plan(): MeshBatches {
    const { plans: knownBatches, shown: attachments } = this;
    for (const batches of knownBatches) if (batches.fits(attachments)) return batches;
    const batches = new MeshBatches(attachments.slice(), knownBatches);
    knownBatches.push(batches);
    return batches;
  }
}
