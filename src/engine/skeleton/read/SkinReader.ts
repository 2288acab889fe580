import { type Attachment, type MeshAttachment, Skin } from '../draw/attachments';
import { Vertices } from '../draw/Vertices';
import { RADIANS_PER_DEGREE } from '../pose/matrix';
import type { Slot } from '../pose/rig';
import { type Atlas, type AtlasRegion, writePageUv } from './Atlas';
import type { Fields } from './Fields';
import { type RigData, readColor, resolveReference } from './readRig';

/** Shape of a mesh, before it is mapped to its picture on the atlas page. */
interface MeshShape {
  vertices: Vertices;
  triangles: Uint16Array;
  /** x and y of each vertex on the untrimmed picture, from 0 to 1, y down. */
  pictureUvs: ArrayLike<number>;
}

interface LinkedMesh {
  fields: Fields;
  skin: Skin;
  slot: Slot;
  region: AtlasRegion;
}

const quadTriangles = Uint16Array.of(0, 1, 2, 0, 2, 3);

/** Reads all attachments and finds their pictures in the atlas. */
export class SkinReader {
  /** Paths of pictures that the atlas lacks. Attachments that show them are left out. */
  readonly missingPaths = new Set<string>();
  private readonly skins: Skin[] = [];
  private readonly linkedMeshes: LinkedMesh[] = [];
  private readonly shapes = new Map<Attachment, MeshShape>();

  constructor(
    private readonly rigData: RigData,
    private readonly atlas: Atlas,
  ) {}

  read(root: Fields): Skin[] {
    // Before version 3.8, skins were an object with their names as keys.
    if (Array.isArray(root.raw('skins'))) {
      for (const fields of root.list('skins')) this.readSkin(fields.text('name'), fields.child('attachments'));
    } else {
      for (const fields of root.child('skins').children()) this.readSkin(fields.name, fields);
    }
    for (const { fields, skin, slot, region } of this.linkedMeshes) {
      skin.setAttachment(
        slot.index,
        fields.name,
        this.createMesh(fields, slot, region, this.resolveLinkedShape(fields, slot)),
      );
    }
    return this.skins;
  }

  private readSkin(name: string, bySlot: Fields): void {
    const skin = new Skin(name);
    this.skins.push(skin);
    for (const attachments of bySlot.children()) {
      const slot = this.rigData.slots.get(attachments.name) ?? attachments.fail('is not the name of a slot');
      for (const fields of attachments.children()) {
        const attachment = this.readAttachment(fields, skin, slot);
        if (attachment) skin.setAttachment(slot.index, fields.name, attachment);
      }
    }
  }

  private readAttachment(fields: Fields, skin: Skin, slot: Slot): Attachment | null {
    const type = fields.text('type', 'region');
    if (type === 'clipping') {
      const vertices = this.readVertices(fields, slot, fields.number('vertexCount'));
      const end = fields.has('end') ? resolveReference(fields, 'end', this.rigData.slots) : null;
      return { kind: 'clip', name: fields.name, slot, vertices, end };
    }
    // Other attachment types are for tools and physics, and aren't drawn.
    if (type !== 'region' && type !== 'mesh' && type !== 'linkedmesh') return null;
    const path = fields.text('path', fields.text('name', fields.name));
    const region = this.atlas.regions.get(path);
    if (!region) {
      this.missingPaths.add(path);
      return null;
    }
    if (type !== 'linkedmesh') {
      return this.createMesh(
        fields,
        slot,
        region,
        type === 'mesh' ? this.readShape(fields, slot) : createRectangleShape(fields, slot, region),
      );
    }
    // Creates the linked mesh later, because its parent mesh may not have been read yet.
    this.linkedMeshes.push({ fields, skin, slot, region });
    return null;
  }

  private createMesh(fields: Fields, slot: Slot, region: AtlasRegion, shape: MeshShape): MeshAttachment {
    const { vertices, triangles, pictureUvs } = shape;
    const uvs = new Float32Array(pictureUvs.length);
    for (let i = 0; i < pictureUvs.length; i += 2) writePageUv(region, pictureUvs[i], pictureUvs[i + 1], uvs, i);
    const color = readColor(fields, 'color');
    const page = region.pageIndex;
    const mesh: MeshAttachment = { kind: 'mesh', name: fields.name, slot, vertices, triangles, page, uvs, color };
    this.shapes.set(mesh, shape);
    return mesh;
  }

  private readShape(fields: Fields, slot: Slot): MeshShape {
    const pictureUvs = fields.numbers('uvs');
    const count = pictureUvs.length / 2;
    const triangles = Uint16Array.from(fields.numbers('triangles'));
    if (count === 0 || count % 1 !== 0) fields.fail('has an odd number of values, or none, in "uvs"');
    if (triangles.length % 3 !== 0 || triangles.some((index) => index >= count)) {
      fields.fail('has triangles without corners');
    }
    return { vertices: this.readVertices(fields, slot, count), triangles, pictureUvs };
  }

  /** Returns the shape of a linked mesh, which is that of its parent mesh. Only their pictures differ. */
  private resolveLinkedShape(fields: Fields, slot: Slot): MeshShape {
    const skinName = fields.text('skin', 'default');
    const name = fields.text('parent');
    const parent = this.skins.find((skin) => skin.name === skinName)?.getAttachment(slot.index, name);
    const shape =
      (parent && this.shapes.get(parent)) ?? fields.fail(`has no parent mesh "${name}" in skin "${skinName}"`);
    if (fields.flag('deform', fields.flag('timelines', true))) return shape;
    const { count, points, skinning } = shape.vertices;
    return { ...shape, vertices: new Vertices(slot, count, points, skinning) };
  }

  /**
   * Reads the vertices of an attachment. The file contains either x and y for each vertex, or the number of its bones,
   * followed by index, x, y and weight for each bone.
   */
  private readVertices(fields: Fields, slot: Slot, count: number): Vertices {
    const numbers = fields.numbers('vertices');
    if (numbers.length === count * 2) return new Vertices(slot, count, Float32Array.from(numbers), null);
    const boneCount = this.rigData.bones.size;
    const counts: number[] = [];
    const bones: number[] = [];
    const points: number[] = [];
    const weights: number[] = [];
    let i = 0;
    while (counts.length < count && i < numbers.length) {
      const influenceCount = numbers[i++];
      if (!Number.isInteger(influenceCount) || influenceCount < 0 || influenceCount > 255)
        fields.fail('has broken vertices');
      counts.push(influenceCount);
      for (let k = 0; k < influenceCount; k++, i += 4) {
        if (!(numbers[i] >= 0 && numbers[i] < boneCount)) fields.fail('has a vertex on an unknown bone');
        bones.push(numbers[i]);
        points.push(numbers[i + 1], numbers[i + 2]);
        weights.push(numbers[i + 3]);
      }
    }
    if (counts.length !== count || i !== numbers.length) fields.fail('has broken vertices');
    return new Vertices(slot, count, Float32Array.from(points), {
      counts: Uint8Array.from(counts),
      bones: Uint16Array.from(bones),
      weights: Float32Array.from(weights),
    });
  }
}

/** Returns a rectangle around the part of the picture that is left after trimming. */
function createRectangleShape(fields: Fields, slot: Slot, region: AtlasRegion): MeshShape {
  const { wholeWidth, wholeHeight } = region;
  const left = region.offsetX / wholeWidth;
  const right = left + region.width / wholeWidth;
  const bottom = 1 - region.offsetY / wholeHeight;
  const top = bottom - region.height / wholeHeight;
  const width = fields.number('width', wholeWidth) * fields.number('scaleX', 1);
  const height = fields.number('height', wholeHeight) * fields.number('scaleY', 1);
  const rotation = fields.number('rotation', 0) * RADIANS_PER_DEGREE;
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const pictureUvs = [left, bottom, right, bottom, right, top, left, top];
  const points = new Float32Array(8);
  for (let i = 0; i < 8; i += 2) {
    const x = (pictureUvs[i] - 0.5) * width;
    const y = (0.5 - pictureUvs[i + 1]) * height;
    points[i] = x * cos - y * sin + fields.number('x', 0);
    points[i + 1] = x * sin + y * cos + fields.number('y', 0);
  }
  return { vertices: new Vertices(slot, 4, points, null), triangles: quadTriangles, pictureUvs };
}
