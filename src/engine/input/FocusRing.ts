import { engine } from '../frame/Engine';
import { type BatchElement, Mesh } from '../render/BatchElement';
import { Texture } from '../render/pixi';
import { RenderComponent } from '../render/RenderComponent';
import { Node } from '../scene/Node';
import { isShown } from './hitTest';

/** Number of points on an outline, for its four rounded corners together. */
const steps = 32;
/** Distances from the edge of the target, and the colours (0xAABBGGRR) between them: ink, gold, ink. */
const edges = [3, 5, 10, 12];
const colors = [0xff121c3a, 0xff7af0ff, 0xff121c3a];
const largestRadius = 20;

/** A golden line around the node that has the keyboard focus. */
export class FocusRing extends RenderComponent {
  target: Node | null = null;
  private pieces: readonly [Mesh] | null = null;

  static add(): FocusRing {
    const node = new Node('FocusRing');
    engine.root.addChild(node);
    return node.addComponent(FocusRing);
  }

  override lateUpdate(): void {
    const { node, target } = this;
    const isSeen = !!target && isShown(target);
    if (node.renderable !== isSeen) node.renderable = isSeen;
    if (!isSeen) return;
    const { x, y, width, height } = target.worldRect();
    node.setPosition(x + width / 2, y + height / 2);
    node.setSize(width, height);
    node.siblingIndex = engine.root.children.length - 1;
  }

  protected override draw(): readonly BatchElement[] {
    this.pieces ??= [new Mesh(this.node.view, Texture.WHITE)];
    const [mesh] = this.pieces;
    mesh.reserve(steps * 2 * colors.length, steps * 6 * colors.length, true);
    mesh.attributeSize = steps * 2 * colors.length;
    mesh.indexSize = steps * 6 * colors.length;
    for (let band = 0; band < colors.length; band++) this.addBand(mesh, band);
    return this.pieces;
  }

  private addBand(mesh: Mesh, band: number): void {
    const { width, height } = this.node;
    const radius = Math.min(largestRadius, width / 2, height / 2);
    const first = band * steps * 2;
    for (let i = 0; i < steps; i++) {
      const corner = Math.floor((i * 4) / steps);
      // Each corner is a quarter circle, including its first and last point.
      const angle = ((corner + (i % (steps / 4)) / (steps / 4 - 1)) * Math.PI) / 2;
      const x = (corner === 0 || corner === 3 ? 1 : -1) * (width / 2 - radius);
      const y = (corner < 2 ? 1 : -1) * (height / 2 - radius);
      for (let side = 0; side < 2; side++) {
        const vertex = first + i * 2 + side;
        const reach = radius + edges[band + side];
        mesh.positions[vertex * 2] = x + Math.cos(angle) * reach;
        mesh.positions[vertex * 2 + 1] = y + Math.sin(angle) * reach;
        mesh.colors![vertex] = colors[band];
      }
      const next = first + ((i + 1) % steps) * 2;
      const at = first + i * 2;
      mesh.indices.set([at, at + 1, next, next, at + 1, next + 1], (band * steps + i) * 6);
    }
  }
}
