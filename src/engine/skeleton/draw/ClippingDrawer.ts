/*
 * Turns the attachments of a posed skeleton into triangles, cut to the outline of the clip
 * attachment in effect. The loop walks the slots in drawing order and starts a new part when the
 * page or blend mode changes; each mesh is then posed and passed on triangle by triangle. Polygons
 * arrive through a callback that reads its target part and color from fields, so both must be set
 * before a mesh is added.
 */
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
  private posedPoints = new Float32Array(64);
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
        outline = this.updateOutline(clip, pose, bones);
      } else if (attachment) {
        const { page, slot } = attachment;
        if (!part || part.page !== page || part.blend !== slot.blend) {
          part?.padVertices();
          part = geometry.nextPart(ClippedPart, page, slot.blend);
          part.clear();
        }
        this.part = part;
        this.color = appearance.colorOf(attachment, pose.values);
        // The top eight bits are the alpha. The part is requested even for an invisible
        // attachment, so fading out doesn't change the sequence of parts.
        if (this.color >>> 24 > 0) this.addMesh(attachment, outline, pose, bones);
      }
      // Runs after drawing and also for empty slots, so the end slot itself is still clipped.
      // Without an end slot, clipping lasts until the last slot.
      if (clip?.end?.index === pose.order[i]) {
        clip = null;
        outline = null;
      }
    }
    part?.padVertices();
  }

  private updateOutline(clip: ClipAttachment, pose: Pose, bones: Bones): Outline {
    let outline = this.outlines.get(clip);
    if (!outline) {
      outline = new Outline(new Float32Array(clip.vertices.count * 2));
      this.outlines.set(clip, outline);
    }
    clip.vertices.writePosed(bones.matrices, pose.values, outline.points, 0);
    outline.update();
    return outline;
  }

  private addMesh(mesh: MeshAttachment, outline: Outline | null, pose: Pose, bones: Bones): void {
    const { vertices, triangles, uvs } = mesh;
    // Must come before the field is read below, or a larger mesh would be written to the old,
    // shorter array.
    if (this.posedPoints.length < vertices.count * 2) this.posedPoints = new Float32Array(vertices.count * 2);
    const { posedPoints, triangle } = this;
    vertices.writePosed(bones.matrices, pose.values, posedPoints, 0);
    for (let i = 0, filled = 0; i < triangles.length; i++) {
      const vertex = triangles[i] * 2;
      triangle[filled++] = posedPoints[vertex];
      triangle[filled++] = posedPoints[vertex + 1];
      triangle[filled++] = uvs[vertex];
      triangle[filled++] = uvs[vertex + 1];
      if (filled < triangle.length) continue;
      filled = 0;
      if (outline) outline.clipTriangle(triangle, this.addPolygon);
      else this.addPolygon(triangle, 3);
    }
  }

  private readonly addPolygon = (corners: readonly number[], count: number) =>
    this.part.addPolygon(corners, count, this.color);
}
