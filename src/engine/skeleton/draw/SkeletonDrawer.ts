import { Bones } from '../pose/Bones';
import { applyConstraint } from '../pose/constraints';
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
  /** Pose before a track is applied. Only used while the track changes to another animation. */
  readonly basePose: Pose;
  /** Pose of the new animation of a track. Only used while the track changes to another animation. */
  readonly temporaryPose: Pose;
  private readonly bones: Bones;
  private readonly knownBatches: MeshBatches[] = [];
  private readonly clippingDrawer = new ClippingDrawer();
  /** Attachment of each slot, from back to front. */
  private readonly attachments: (Attachment | null)[];

  constructor(private readonly skeleton: Skeleton) {
    this.pose = skeleton.restPose.clone();
    this.basePose = skeleton.restPose.clone();
    this.temporaryPose = skeleton.restPose.clone();
    this.bones = new Bones(skeleton.bones);
    this.attachments = skeleton.slots.map(() => null);
  }

  resetPose(): Pose {
    this.pose.copy(this.skeleton.restPose);
    return this.pose;
  }

  draw(appearance: SkeletonAppearance, geometry: SkeletonGeometry): void {
    const { pose, bones, attachments } = this;
    bones.updateMatrices(pose);
    for (const constraint of this.skeleton.constraints) applyConstraint(constraint, pose, bones);
    let isClipped = false;
    for (let i = 0; i < attachments.length; i++) {
      const slot = pose.order[i];
      attachments[i] = appearance.attachmentFor(slot, pose.attachments[slot]);
      if (attachments[i]?.kind === 'clip') isClipped = true;
    }
    geometry.count = 0;
    if (isClipped) this.clippingDrawer.draw(attachments, pose, bones, appearance, geometry);
    else this.drawUnclipped(appearance, geometry);
  }

  private drawUnclipped(appearance: SkeletonAppearance, geometry: SkeletonGeometry): void {
    const { values } = this.pose;
    const { matrices } = this.bones;
    for (const batch of this.currentBatches().batches) {
      const part = geometry.nextPart(UnclippedPart, batch.page, batch.blend);
      part.useBatch(batch);
      let vertex = 0;
      for (const mesh of batch.meshes) {
        const { vertices } = mesh;
        vertices.writePosed(matrices, values, part.positions, vertex * 2);
        part.setColor(appearance.colorOf(mesh, values), vertex, vertices.count);
        vertex += vertices.count;
      }
    }
  }

  private currentBatches(): MeshBatches {
    const { knownBatches, attachments } = this;
    for (const batches of knownBatches) if (batches.matches(attachments)) return batches;
    const batches = new MeshBatches(attachments.slice(), knownBatches);
    knownBatches.push(batches);
    return batches;
  }
}
