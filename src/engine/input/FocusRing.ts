import { engine } from '../frame/Engine';
import { type BatchElement, Mesh } from '../render/BatchElement';
import { Texture } from '../render/pixi';
import { RenderComponent } from '../render/RenderComponent';
import { Node } from '../scene/Node';
import { isShown } from './hitTest';

/** Number of points on each outline of the ring. Each of the four rounded corners has a quarter of them. */
const OUTLINE_POINTS = 32;
/** Distances from the target's edge to the edges of the ring's three bands. */
const BAND_EDGES = [3, 5, 10, 12];
/** Colours of the ring's three bands as 0xAABBGGRR: dark, gold, dark. */
const BAND_COLORS = [0xff121c3a, 0xff7af0ff, 0xff121c3a];
const MAX_RADIUS = 20;

/** A golden line around the node that has the keyboard focus. */
export class FocusRing extends RenderComponent {
  target: Node | null = null;
  private meshes: readonly [Mesh] | null = null;

  static create(): FocusRing {
    const node = new Node('FocusRing');
    engine.root.addChild(node);
    return node.addComponent(FocusRing);
  }

  override lateUpdate(): void {
    const { node, target } = this;
    const isVisible = !!target && isShown(target);
    if (node.renderable !== isVisible) node.renderable = isVisible;
    if (!isVisible) return;
    const { x, y, width, height } = target.worldRect();
    node.setPosition(x + width / 2, y + height / 2);
    node.setSize(width, height);
    node.siblingIndex = engine.root.children.length - 1;
  }

  protected override draw(): readonly BatchElement[] {
    this.meshes ??= [new Mesh(this.node.view, Texture.WHITE)];
    const [mesh] = this.meshes;
    mesh.reserve(OUTLINE_POINTS * 2 * BAND_COLORS.length, OUTLINE_POINTS * 6 * BAND_COLORS.length, true);
    mesh.attributeSize = OUTLINE_POINTS * 2 * BAND_COLORS.length;
    mesh.indexSize = OUTLINE_POINTS * 6 * BAND_COLORS.length;
    for (let band = 0; band < BAND_COLORS.length; band++) this.addBand(mesh, band);
    return this.meshes;
  }

  private addBand(mesh: Mesh, band: number): void {
    const { width, height } = this.node;
    const radius = Math.min(MAX_RADIUS, width / 2, height / 2);
    const first = band * OUTLINE_POINTS * 2;
    for (let i = 0; i < OUTLINE_POINTS; i++) {
      const corner = Math.floor((i * 4) / OUTLINE_POINTS);
      // Angle of the point. The points of each corner form a quarter circle, including both of its ends.
      const angle = ((corner + (i % (OUTLINE_POINTS / 4)) / (OUTLINE_POINTS / 4 - 1)) * Math.PI) / 2;
      const x = (corner === 0 || corner === 3 ? 1 : -1) * (width / 2 - radius);
      const y = (corner < 2 ? 1 : -1) * (height / 2 - radius);
      for (let side = 0; side < 2; side++) {
        const vertex = first + i * 2 + side;
        const distance = radius + BAND_EDGES[band + side];
        mesh.positions[vertex * 2] = x + Math.cos(angle) * distance;
        mesh.positions[vertex * 2 + 1] = y + Math.sin(angle) * distance;
        mesh.colors![vertex] = BAND_COLORS[band];
      }
      const next = first + ((i + 1) % OUTLINE_POINTS) * 2;
      const at = first + i * 2;
      mesh.indices.set([at, at + 1, next, next, at + 1, next + 1], (band * OUTLINE_POINTS + i) * 6);
    }
  }
}
