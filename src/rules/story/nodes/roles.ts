import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';
import type { Spot } from '../IStoryStage';

/** Nodes that control the roles on the stage. They do nothing if the role doesn't exist. */

interface Who {
  Role: number;
}

/** Roles face right unless `IsTurned` is set. */
export const createRole = instantNode<Who & { Look: string; At: Spot; IsTurned?: boolean }>(
  'SCreateRoleBtNodeVo',
  (board, { Role, Look, At, IsTurned = false }) => board.stage?.createRole(Role, Look, At, IsTurned),
);

export const removeRole = instantNode<Who>('SRemoveRoleBtNodeVo', (board, { Role }) => board.stage?.removeRole(Role));

export const move = timedNode<Who & { To: Spot; Speed: number }>(
  'SMoveBtNodeVo',
  (board, { Role, To, Speed }) => board.stage?.getRole(Role)?.move(To, Speed) ?? 0,
);

export const teleport = instantNode<Who & { To: Spot }>('STeleportBtNodeVo', (board, { Role, To }) =>
  board.stage?.getRole(Role)?.teleport(To),
);

export const turnAround = timedNode<Who>(
  'STurnAroundBtNodeVo',
  (board, { Role }) => board.stage?.getRole(Role)?.turnAround() ?? 0,
);

/** The tree continues while the role plays the animation. */
export const act = instantNode<Who & { Action: string }>('SPlayActionBtNodeVo', (board, { Role, Action }) =>
  board.stage?.getRole(Role)?.playAction(Action),
);

export const setRoleVisible = instantNode<Who & { IsVisible: boolean }>(
  'SSetVisibleBtNodeVo',
  (board, { Role, IsVisible }) => board.stage?.getRole(Role)?.setVisible(IsVisible),
);

/** `Line` is a row of the story lines, as in all story nodes. */
export const talk = timedNode<Who & { Line: number; Duration: number }>(
  'STalkBtNodeVo',
  (board, { Role, Line, Duration }) => board.stage?.getRole(Role)?.talk(Line, Duration) ?? 0,
);
