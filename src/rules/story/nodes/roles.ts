import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';
import type { StagePoint } from '../IStoryStage';

// The nodes in this file control the roles on the stage. They do nothing if the role doesn't exist.

interface RoleData {
  Role: number;
}

/** Adds a role to the stage. The role faces right unless `IsTurned` is set. */
export const createRole = instantNode<RoleData & { Look: string; At: StagePoint; IsTurned?: boolean }>(
  'SCreateRoleBtNodeVo',
  (blackboard, { Role, Look, At, IsTurned = false }) => blackboard.stage?.createRole(Role, Look, At, IsTurned),
);

export const removeRole = instantNode<RoleData>('SRemoveRoleBtNodeVo', (blackboard, { Role }) =>
  blackboard.stage?.removeRole(Role),
);

export const move = timedNode<RoleData & { To: StagePoint; Speed: number }>(
  'SMoveBtNodeVo',
  (blackboard, { Role, To, Speed }) => blackboard.stage?.getRole(Role)?.move(To, Speed) ?? 0,
);

export const teleport = instantNode<RoleData & { To: StagePoint }>('STeleportBtNodeVo', (blackboard, { Role, To }) =>
  blackboard.stage?.getRole(Role)?.teleport(To),
);

export const turnAround = timedNode<RoleData>(
  'STurnAroundBtNodeVo',
  (blackboard, { Role }) => blackboard.stage?.getRole(Role)?.turnAround() ?? 0,
);

/** Starts an animation of a role. The tree continues while the animation plays. */
export const playRoleAction = instantNode<RoleData & { Action: string }>(
  'SPlayActionBtNodeVo',
  (blackboard, { Role, Action }) => blackboard.stage?.getRole(Role)?.playAction(Action),
);

export const setRoleVisible = instantNode<RoleData & { IsVisible: boolean }>(
  'SSetVisibleBtNodeVo',
  (blackboard, { Role, IsVisible }) => blackboard.stage?.getRole(Role)?.setVisible(IsVisible),
);

/** Shows a text in a speech bubble above a role. `Line` is the id of the text. */
export const showSpeechBubble = timedNode<RoleData & { Line: number; Duration: number }>(
  'STalkBtNodeVo',
  (blackboard, { Role, Line, Duration }) => blackboard.stage?.getRole(Role)?.talk(Line, Duration) ?? 0,
);
