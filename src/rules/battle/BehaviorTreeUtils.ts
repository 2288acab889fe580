import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { Blackboard } from '../behaviorTree/Blackboard';
import { BattleCampTypes as Camp } from './BattleClientDef';
import { BattleUtils } from './BattleUtils';
import { BATTLE_EFFECT_POS } from './places';

/** Positions at which an effect can appear. */
export enum EffectPositionBtType {
  Self = 0,
  Center = 1,
  FriendForceCenter = 2,
  EnemyForceCenter = 3,
  TargetCenter = 4,
}

/** Destinations of units and projectiles. */
export enum MoveToBtType {
  Self = 0,
  Target = 1,
  FriendField_Front = 2,
  FriendField = 3,
  FriendField_Behind = 4,
  EnemyField_Front = 5,
  EnemyField = 6,
  EnemyField_Behind = 7,
  Center = 8,
}

type Results = readonly BattleResVo[];

/** Vertical position of the field's centre. It is a little below the centre of the screen. */
const MIDDLE = -35;
/** Marked position for each destination on a side of the field: 1 front, 2 middle, 3 back. */
const MARKS: { readonly [type in MoveToBtType]?: readonly [isEnemy: boolean, mark: 1 | 2 | 3] } = {
  [MoveToBtType.FriendField_Front]: [false, 1],
  [MoveToBtType.FriendField]: [false, 2],
  [MoveToBtType.FriendField_Behind]: [false, 3],
  [MoveToBtType.EnemyField_Front]: [true, 1],
  [MoveToBtType.EnemyField]: [true, 2],
  [MoveToBtType.EnemyField_Behind]: [true, 3],
};

const at = (x: number, y: number, out?: Vec3): Vec3 => PosUtils.Ins.implXYZ(x, y, 0, out);

/** Calculates positions on the field. Callers must give the returned vectors back to `PosUtils`. */
export class BehaviorTreeUtils {
  /** Returns the id of the acting unit; 0 for none. */
  static getSourceId(results: Results): number {
    return results[0]?.sourceId ?? 0;
  }

  static effectPositionSelecter(board: Blackboard, results: Results, type: EffectPositionBtType, out?: Vec3): Vec3 {
    const source = BehaviorTreeUtils.getSourceId(results);
    const side = source > 0 && BattleUtils.GetCampByID(source) !== Camp.Left ? 1 : -1;
    if (type === EffectPositionBtType.Self) return (source > 0 && board.getEntityPos(source, out)) || at(0, 0, out);
    if (type === EffectPositionBtType.FriendForceCenter) return at(211 * side, MIDDLE, out);
    if (type === EffectPositionBtType.EnemyForceCenter) return at(-211 * side, MIDDLE, out);
    const range =
      type === EffectPositionBtType.TargetCenter
        ? rangeOfTargets(results, (id) => board.getEntityInitPos(id))
        : undefined;
    return at(range ? (range.left + range.right) / 2 : 0, MIDDLE, out);
  }

  static movePositionSelecter(board: Blackboard, results: Results, type: MoveToBtType, out?: Vec3): Vec3 | undefined {
    const source = BehaviorTreeUtils.getSourceId(results);
    const camp = BattleUtils.GetCampByID(source);
    if (camp !== Camp.Left && camp !== Camp.Right) return BehaviorTreeUtils.getForceCenter(Camp.All, out);
    if (type === MoveToBtType.Self) return board.getEntityPos(source, out);
    if (type === MoveToBtType.Target) return BehaviorTreeUtils.getTargetsPosition(board, results, out);
    const mark = MARKS[type];
    if (!mark) return BehaviorTreeUtils.getForceCenter(Camp.All, out);
    const [x, y] = BATTLE_EFFECT_POS[`${mark[0] ? 3 - camp : camp}${mark[1]}`];
    return at(x, y, out);
  }

  /** Returns the position in front of the targets; undefined if there are none. */
  static getTargetsPosition(board: Blackboard, results: Results, out?: Vec3): Vec3 | undefined {
    const range = rangeOfTargets(results, (id) => board.getEntityPos(id));
    if (!range) return undefined;
    const isLeft = BattleUtils.GetCampByID(BehaviorTreeUtils.getSourceId(results)) === Camp.Left;
    return at(isLeft ? range.left : range.right, (range.bottom + range.top) / 2, out);
  }

  static getForceCenter(camp: Camp, out?: Vec3): Vec3 {
    const side = camp === Camp.Left ? -1 : camp === Camp.Right ? 1 : 0;
    return at(265 * side, MIDDLE, out);
  }
}

/** Returns the area in which the targets stand. Allies are ignored. */
function rangeOfTargets(results: Results, positionOf: (entityId: number) => Vec3 | undefined) {
  const camp = BattleUtils.GetCampByID(BehaviorTreeUtils.getSourceId(results));
  const range = { left: Infinity, right: -Infinity, bottom: Infinity, top: -Infinity };
  for (const { entityId } of results) {
    if (entityId === 0 || BattleUtils.GetCampByID(entityId) === camp) continue;
    const position = positionOf(entityId);
    if (!position) continue;
    range.left = Math.min(range.left, position.x);
    range.right = Math.max(range.right, position.x);
    range.bottom = Math.min(range.bottom, position.y);
    range.top = Math.max(range.top, position.y);
    PosUtils.Ins.recover(position);
  }
  return range.left <= range.right ? range : undefined;
}
