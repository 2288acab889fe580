import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { Blackboard } from '../behaviorTree/Blackboard';
import { BattleCampTypes as Camp } from './BattleClientDef';
import { BattleUtils } from './BattleUtils';
import { BATTLE_EFFECT_POS } from './positions';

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
const FIELD_CENTER_Y = -35;
/** Side of the field and place on that side for each destination. The places are 1 (front), 2 (middle) and 3 (back). */
const DESTINATION_MARKS: { readonly [type in MoveToBtType]?: readonly [isEnemy: boolean, mark: 1 | 2 | 3] } = {
  [MoveToBtType.FriendField_Front]: [false, 1],
  [MoveToBtType.FriendField]: [false, 2],
  [MoveToBtType.FriendField_Behind]: [false, 3],
  [MoveToBtType.EnemyField_Front]: [true, 1],
  [MoveToBtType.EnemyField]: [true, 2],
  [MoveToBtType.EnemyField_Behind]: [true, 3],
};

const toPosition = (x: number, y: number, out?: Vec3): Vec3 => PosUtils.Ins.implXYZ(x, y, 0, out);

/** Calculates positions on the field. Callers must give the returned vectors back to `PosUtils`. */
export class BehaviorTreeUtils {
  /** Returns the id of the acting unit; 0 for none. */
  static getSourceId(results: Results): number {
    return results[0]?.sourceId ?? 0;
  }

  static effectPositionSelecter(board: Blackboard, results: Results, type: EffectPositionBtType, out?: Vec3): Vec3 {
    const source = BehaviorTreeUtils.getSourceId(results);
    const side = source > 0 && BattleUtils.GetCampByID(source) !== Camp.Left ? 1 : -1;
    if (type === EffectPositionBtType.Self)
      return (source > 0 && board.getEntityPos(source, out)) || toPosition(0, 0, out);
    if (type === EffectPositionBtType.FriendForceCenter) return toPosition(211 * side, FIELD_CENTER_Y, out);
    if (type === EffectPositionBtType.EnemyForceCenter) return toPosition(-211 * side, FIELD_CENTER_Y, out);
    const area =
      type === EffectPositionBtType.TargetCenter
        ? getTargetArea(results, (id) => board.getEntityInitPos(id))
        : undefined;
    return toPosition(area ? (area.left + area.right) / 2 : 0, FIELD_CENTER_Y, out);
  }

  static movePositionSelecter(board: Blackboard, results: Results, type: MoveToBtType, out?: Vec3): Vec3 | undefined {
    const source = BehaviorTreeUtils.getSourceId(results);
    const camp = BattleUtils.GetCampByID(source);
    if (camp !== Camp.Left && camp !== Camp.Right) return BehaviorTreeUtils.getForceCenter(Camp.All, out);
    if (type === MoveToBtType.Self) return board.getEntityPos(source, out);
    if (type === MoveToBtType.Target) return BehaviorTreeUtils.getTargetsPosition(board, results, out);
    const mark = DESTINATION_MARKS[type];
    if (!mark) return BehaviorTreeUtils.getForceCenter(Camp.All, out);
    const [x, y] = BATTLE_EFFECT_POS[`${mark[0] ? 3 - camp : camp}${mark[1]}`];
    return toPosition(x, y, out);
  }

  /** Returns the position in front of the targets; undefined if there are none. */
  static getTargetsPosition(board: Blackboard, results: Results, out?: Vec3): Vec3 | undefined {
    const area = getTargetArea(results, (id) => board.getEntityPos(id));
    if (!area) return undefined;
    const isLeft = BattleUtils.GetCampByID(BehaviorTreeUtils.getSourceId(results)) === Camp.Left;
    return toPosition(isLeft ? area.left : area.right, (area.bottom + area.top) / 2, out);
  }

  static getForceCenter(camp: Camp, out?: Vec3): Vec3 {
    const side = camp === Camp.Left ? -1 : camp === Camp.Right ? 1 : 0;
    return toPosition(265 * side, FIELD_CENTER_Y, out);
  }
}

/** Returns the area in which the targets stand. Allies are ignored. */
function getTargetArea(results: Results, positionOf: (entityId: number) => Vec3 | undefined) {
  const camp = BattleUtils.GetCampByID(BehaviorTreeUtils.getSourceId(results));
  const area = { left: Infinity, right: -Infinity, bottom: Infinity, top: -Infinity };
  for (const { entityId } of results) {
    if (entityId === 0 || BattleUtils.GetCampByID(entityId) === camp) continue;
    const position = positionOf(entityId);
    if (!position) continue;
    area.left = Math.min(area.left, position.x);
    area.right = Math.max(area.right, position.x);
    area.bottom = Math.min(area.bottom, position.y);
    area.top = Math.max(area.top, position.y);
    PosUtils.Ins.recover(position);
  }
  return area.left <= area.right ? area : undefined;
}
