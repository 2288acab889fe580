import type { Figure, Part, Point } from './figure';
import type { PictureBox } from './regions';
import { jointPosition, roundToThousandths, skeletonOffset, toFigurePoint } from './skeletonUnits';

const CELLS_PER_SIDE = 3;

/** A grid over the picture of a soft part. Its points follow the bones of the part's chain. */
export function meshAttachment(figure: Figure, part: Part, region: PictureBox, boneIndex: ReadonlyMap<string, number>) {
  const chain = (part.chain ?? []).map((name) => ({ bone: boneIndex.get(name) ?? 0, at: jointPosition(figure, name) }));
  const joints = chain.map(({ at }) => at);
  const uvs: number[] = [];
  const vertices: number[] = [];
  const triangles: number[] = [];
  for (let row = 0; row <= CELLS_PER_SIDE; row++) {
    for (let column = 0; column <= CELLS_PER_SIDE; column++) {
      const [u, v] = [column / CELLS_PER_SIDE, row / CELLS_PER_SIDE];
      const point = toFigurePoint(part, [region.x + region.width * u, region.y + region.height * v]);
      const weights = jointWeights(point, joints);
      const boneWeights = chain.flatMap(({ bone, at }, i) => {
        const { x, y } = skeletonOffset(figure, at, point);
        return weights[i] > 0.001 ? [[bone, x, y, roundToThousandths(weights[i])]] : [];
      });
      uvs.push(roundToThousandths(u), roundToThousandths(v));
      vertices.push(boneWeights.length, ...boneWeights.flat());
      if (row === CELLS_PER_SIDE || column === CELLS_PER_SIDE) continue;
      const corner = row * (CELLS_PER_SIDE + 1) + column;
      const cornerBelow = corner + CELLS_PER_SIDE + 1;
      triangles.push(corner, cornerBelow, corner + 1, corner + 1, cornerBelow, cornerBelow + 1);
    }
  }
  return { type: 'mesh', uvs, triangles, vertices };
}

/**
 * Returns the weight of each joint for a point. Between two joints, both share the weight. Beyond the last joint, only
 * that joint counts.
 */
function jointWeights([x, y]: Point, joints: readonly Point[]): number[] {
  const weights = joints.map((_, i) => Number(i === 0));
  for (let i = 1; i < joints.length; i++) {
    const [fromX, fromY] = joints[i - 1];
    const [dx, dy] = [joints[i][0] - fromX, joints[i][1] - fromY];
    const positionRatio = ((x - fromX) * dx + (y - fromY) * dy) / (dx * dx + dy * dy);
    if (positionRatio <= 0) break;
    // Squaring keeps the root of a part stiff, so that mostly its tip bends.
    weights[i] = Math.min(1, positionRatio ** 2);
    weights[i - 1] = 1 - weights[i];
  }
  return weights;
}
