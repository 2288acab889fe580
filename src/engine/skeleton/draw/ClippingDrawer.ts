import type { Bones } from '../pose/Bones';
import type { Pose } from '../pose/Pose';
import type { Attachment, ClipAttachment, MeshAttachment } from './attachments';
import { ClippedPart } from './ClippedPart';
import { Outline } from './Outline';
import type { SkeletonAppearance } from './SkeletonAppearance';
import type { SkeletonGeometry } from './SkeletonGeometry';

/** Draws skeletons that clip some of their slots. */
export class ClippingDrawer {
  private readonly outlines = new Map<ClipAttachment, Outline>();
  private points = new Float32Array(64);
  private readonly triangle: number[] = new Array(12).fill(0);
  private part = new ClippedPart();
  private color = 0;

  draw(
    attachments: readonly (Attachment | null)[],
    pose: Pose,
    bones: Bones,
    appearance: SkeletonAppearance,
    geometry: SkeletonGeometry,
  ): void {
    let clip: ClipAttachment | null = null;
    let outline: Outline | null = null;
    let part: ClippedPart | null = null;
    for (let i = 0; i < attachments.length; i++) {
      const attachment = attachments[i];
      if (attachment?.kind === 'clip') {
        clip = attachment;
        outline = this.outline(clip, pose, bones);
      } else if (attachment) {
        const { page, slot } = attachment;
        if (!part || part.page !== page || part.blend !== slot.blend) {
          part?.finish();
          part = geometry.add(ClippedPart, page, slot.blend);
          part.clear();
        }
        this.part = part;
        this.color = appearance.color(attachment, pose.values);
        if (this.color >>> 24 > 0) this.add(attachment, outline, pose, bones);
      }
      if (clip?.end?.index === pose.order[i]) {
        clip = null;
        outline = null;
      }
    }
    part?.finish();
  }

  private outline(clip: ClipAttachment, pose: Pose, bones: Bones): Outline {
    let outline = this.outlines.get(clip);
    if (!outline) {
      outline = new Outline(new Float32Array(clip.vertices.count * 2));
      this.outlines.set(clip, outline);
    }
    clip.vertices.write(bones.matrices, pose.values, outline.points, 0);
    outline.update();
    return outline;
  }

  private add(mesh: MeshAttachment, outline: Outline | null, pose: Pose, bones: Bones): void {
    const { vertices, triangles, uvs } = mesh;
    if (this.points.length < vertices.count * 2) this.points = new Float32Array(vertices.count * 2);
    const { points: posedPoints, triangle } = this;
    vertices.write(bones.matrices, pose.values, posedPoints, 0);
    for (let i = 0, filled = 0; i < triangles.length; i++) {
      const vertex = triangles[i] * 2;
      triangle[filled++] = posedPoints[vertex];
      triangle[filled++] = posedPoints[vertex + 1];
      triangle[filled++] = uvs[vertex];
      triangle[filled++] = uvs[vertex + 1];
      if (filled < triangle.length) continue;
      filled = 0;
      if (outline) outline.cut(triangle, this.take);
      else this.take(triangle, 3);
    }
  }

  private readonly take = (corners: readonly number[], count: number) => this.part.add(corners, count, this.color);
}
