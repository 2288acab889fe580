import { RefClass } from '#engine/base/ClassUtils';
import { type BatchElement, Mesh } from '#engine/render/BatchElement';
import { Texture } from '#engine/render/pixi';
import { RenderComponent } from '#engine/render/RenderComponent';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import type { GuideTouchArea } from './GuideTouchArea';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuideLight: GuideLight;
  }
}

const RING_SEGMENTS = 48;
/** Radius in pixels that reaches beyond every screen. */
const OUTER_RADIUS = 3000;
/**
 * Rings around the edge of the light, from the dark area outside to the light itself. Each ring has the distances from
 * that edge to its inner and outer side, and a colour (0xAABBGGRR).
 */
const RINGS = [
  [0, OUTER_RADIUS, 0xbd1c0e1a],
  [14, 18, 0x66c8f6ff],
  [-3, 4, 0xffc8f6ff],
  [-OUTER_RADIUS, 0, 0x1ab0f3ff],
] as const;
const BEAM_SEGMENTS = 12;
const BEAM_COLORS = [0xccb0f3ff, 0x33b0f3ff] as const;
/** Half the width of the lamp's glass, and the distance between the glass and the paw that holds the lamp. */
const LAMP_GLASS = [34, 108] as const;
/** Half the angle, in radians, of the part of the light's edge that the beam touches. */
const BEAM_HALF_ANGLE = 1.34;
/** Fraction of the distance to its target that is left after the light has moved for one second. */
const REMAINING_DISTANCE_RATIO = 1e-6;

/** Darkens the screen except for a round light, which comes from the watchman's lamp and follows its target. */
@RefClass
export class GuideLight extends RenderComponent {
  /** Node in the centre of the light. */
  spot: Node | null = null;
  lamp: Node | null = null;
  area: GuideTouchArea | null = null;
  private radius = OUTER_RADIUS;
  private batchElements: readonly [Mesh] | null = null;
  private readonly tempPoint: Point = { x: 0, y: 0 };

  /** Starts with a large light, which shrinks to its target. */
  override onEnable(): void {
    this.radius = OUTER_RADIUS / 3;
  }

  /** Enlarges the light for a moment to draw attention to it. */
  enlargeBriefly(): void {
    this.radius += 60;
  }

  override lateUpdate(dt: number): void {
    const { area, spot } = this;
    if (!area || !spot) return;
    area.updatePosition();
    const target = this.node.toLocal(area.x, area.y, this.tempPoint);
    const ratio = 1 - REMAINING_DISTANCE_RATIO ** dt;
    spot.setPosition(spot.x + (target.x - spot.x) * ratio, spot.y + (target.y - spot.y) * ratio);
    this.radius += (area.radius - this.radius) * ratio;
    this.turnLamp(area);
    this.repaint();
  }

  protected override draw(): readonly BatchElement[] {
    if (!this.batchElements) {
      const mesh = new Mesh(this.node.view, Texture.WHITE);
      const vertices = RINGS.length * RING_SEGMENTS * 2 + (BEAM_SEGMENTS + 1) * 2;
      const indices = (RINGS.length * RING_SEGMENTS + BEAM_SEGMENTS) * 6;
      mesh.reserve(vertices, indices, true);
      mesh.attributeSize = vertices;
      mesh.indexSize = indices;
      this.batchElements = [mesh];
    }
    const [mesh] = this.batchElements;
    for (let ring = 0; ring < RINGS.length; ring++) this.addRing(mesh, ring);
    this.addBeam(mesh, RINGS.length * RING_SEGMENTS);
    return this.batchElements;
  }

  private turnLamp({ x, y }: GuideTouchArea): void {
    const { lamp } = this;
    if (!lamp?.parent) return;
    const target = lamp.parent.toLocal(x, y, this.tempPoint);
    lamp.angle = (Math.atan2(target.y - lamp.y, target.x - lamp.x) * 180) / Math.PI - 90;
  }

  private addRing(mesh: Mesh, ring: number): void {
    const [innerDistance, outerDistance, color] = RINGS[ring];
    const { x, y } = this.spot!;
    for (let i = 0; i < RING_SEGMENTS; i++) {
      const angle = (i / RING_SEGMENTS) * Math.PI * 2;
      const firstVertex = (ring * RING_SEGMENTS + i) * 2;
      for (let side = 0; side < 2; side++) {
        const distance = Math.max(0, this.radius + (side ? outerDistance : innerDistance));
        setVertex(mesh, firstVertex + side, x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, color);
      }
      const nextVertex = (ring * RING_SEGMENTS + ((i + 1) % RING_SEGMENTS)) * 2;
      setQuad(mesh, ring * RING_SEGMENTS + i, firstVertex, nextVertex);
    }
  }

  /** Adds the beam from the lamp's glass to the near side of the light. */
  private addBeam(mesh: Mesh, firstQuad: number): void {
    const { spot, lamp, tempPoint, radius } = this;
    const { x, y } = spot!;
    const isLit = lamp?.activeInHierarchy === true;
    if (isLit) lamp.toWorld(0, LAMP_GLASS[1], tempPoint);
    this.node.toLocal(tempPoint.x, tempPoint.y, tempPoint);
    const beamAngle = Math.atan2(tempPoint.y - y, tempPoint.x - x);
    const [width, distance] = isLit ? [LAMP_GLASS[0], radius] : [0, 0];
    const from = isLit ? tempPoint : spot!;
    for (let i = 0; i <= BEAM_SEGMENTS; i++) {
      const side = (i / BEAM_SEGMENTS) * 2 - 1;
      const firstVertex = firstQuad * 2 + i * 2;
      const offset = side * width;
      setVertex(
        mesh,
        firstVertex,
        from.x - Math.sin(beamAngle) * offset,
        from.y + Math.cos(beamAngle) * offset,
        BEAM_COLORS[0],
      );
      const angle = beamAngle + side * BEAM_HALF_ANGLE;
      setVertex(mesh, firstVertex + 1, x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, BEAM_COLORS[1]);
      if (i < BEAM_SEGMENTS) setQuad(mesh, firstQuad + i, firstVertex, firstVertex + 2);
    }
  }
}

function setVertex(mesh: Mesh, vertex: number, x: number, y: number, color: number): void {
  mesh.positions[vertex * 2] = x;
  mesh.positions[vertex * 2 + 1] = y;
  mesh.colors![vertex] = color;
}

/**
 * Adds a quad to the mesh. Its corners are the vertices `firstVertex`, `firstVertex` + 1, `nextVertex` and `nextVertex`
 * + 1.
 */
function setQuad(mesh: Mesh, quad: number, firstVertex: number, nextVertex: number): void {
  const first = quad * 6;
  mesh.indices[first] = firstVertex;
  mesh.indices[first + 1] = mesh.indices[first + 4] = firstVertex + 1;
  mesh.indices[first + 2] = mesh.indices[first + 3] = nextVertex;
  mesh.indices[first + 5] = nextVertex + 1;
}
