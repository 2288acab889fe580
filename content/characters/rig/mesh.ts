import type { Figure, Part, Point } from './figure';
import type { Box } from './regions';
import { jointOf, offset, place, round } from './skeletonUnits';

const CELLS = 3;

/** A grid over the picture of a soft part. Its points follow the bones of the part's chain. */
export function mesh(figure: Figure, part: Part, region: Box, boneIndex: ReadonlyMap<string, number>) {
  const chain = (part.chain ?? []).map((name) => ({ bone: boneIndex.get(name) ?? 0, at: jointOf(figure, name) }));
  const joints = chain.map(({ at }) => at);
  const uvs: number[] = [];
  const vertices: number[] = [];
  const triangles: number[] = [];
  for (let row = 0; row <= CELLS; row++) {
    for (let column = 0; column <= CELLS; column++) {
      const [u, v] = [column / CELLS, row / CELLS];
      const point = place(part, [region.x + region.width * u, region.y + region.height * v]);
      const weights = share(point, joints);
      const holders = chain.flatMap(({ bone, at }, i) => {
        const { x, y } = offset(figure, at, point);
        return weights[i] > 0.001 ? [[bone, x, y, round(weights[i])]] : [];
      });
      uvs.push(round(u), round(v));
      vertices.push(holders.length, ...holders.flat());
      if (row === CELLS || column === CELLS) continue;
      const corner = row * (CELLS + 1) + column;
      const below = corner + CELLS + 1;
      triangles.push(corner, below, corner + 1, corner + 1, below, below + 1);
    }
  }
  return { type: 'mesh', uvs, triangles, vertices };
}

/** Weight of each joint for a point. Between two joints both bones count, beyond the last joint only the last one. */
function share([x, y]: Point, joints: readonly Point[]): number[] {
  const weights = joints.map((_, i) => Number(i === 0));
  for (let i = 1; i < joints.length; i++) {
    const [fromX, fromY] = joints[i - 1];
    const [dx, dy] = [joints[i][0] - fromX, joints[i][1] - fromY];
    const along = ((x - fromX) * dx + (y - fromY) * dy) / (dx * dx + dy * dy);
    if (along <= 0) break;
    // Squaring keeps the root of a part stiff, so that mostly its tip bends.
    weights[i] = Math.min(1, along ** 2);
    weights[i - 1] = 1 - weights[i];
  }
  return weights;
}
