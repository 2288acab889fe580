import type { AudioConfig } from '#define/AudioConfig';
import { PosUtils } from '#extension/pool/PosUtils';
import type { Blackboard } from '../../behaviorTree/Blackboard';
import { instantNode } from '../../behaviorTree/instantNode';
import { BattleUtils } from '../BattleUtils';

/** The nodes in this file change the acting unit or the scene. */

export const playAction = instantNode<{ Action: string; Loop?: number; Force?: boolean; Mix?: number }>(
  'PlayActionBtNodeVo',
  (board, { Action, Loop = 1, Force = true, Mix = 0 }, source) => {
    if (source > 0) board.playAction(source, Action, Loop, Force, Mix);
  },
);

export const playSound = instantNode<{ Sound: AudioConfig }>('PlaySoundBtNodeVo', (board, { Sound }) =>
  board.playSound(Sound),
);

export const setVisible = instantNode<{ IsVisible: boolean }>('SetVisibleBtNodeVo', (board, { IsVisible }, source) =>
  board.setEntityVisible(source, IsVisible),
);

export const setOpacity = instantNode<{ Opacity: number }>('SetOpacityBtNodeVo', (board, { Opacity }, source) =>
  board.setEntityOpatity(source, Opacity),
);

export const setTimeScale = instantNode<{ Scale: number }>('SetTimeScaleBtNodeVo', (board, { Scale }) =>
  board.setTimeScale(Scale),
);

/** `Shake` contains seconds, amplitude, count and fading. */
export const shakeCamera = instantNode<{ Shake: readonly [number, number, number, number] }>(
  'CameraShakeBtNodeVo',
  (board, { Shake }) => board.shakeCamera(...Shake),
);

/** Highlights the acting unit and its targets. */
export const focusEntities = instantNode('FocusEntityVo', (board, _data, source, results) =>
  board.focusEntites([source, ...results.map(({ entityId }) => entityId)]),
);

export const playCamera = instantNode<{ Animation: string }>('CameraAnimationVo', (board, { Animation }) =>
  board.playCameraAnimation(Animation),
);

/** Shows a unit at its initial position. */
export const showAtInitialPosition = instantNode<{ EntityId: number }>('CallEntityBtNodeVo', (board, { EntityId }) => {
  resetPosition(board, EntityId);
  board.setEntityVisible(EntityId, true);
});

/** Returns the acting unit to its position and makes it fully visible, whatever the skill changed. */
export const resetEntity = instantNode('ResetEntityBtNodeVo', (board, _data, source) => {
  resetPosition(board, source);
  board.setEntityOpatity(source, 1);
});

function resetPosition(board: Blackboard, entityId: number): void {
  const initialPosition = board.getEntityInitPos(entityId);
  if (!initialPosition) return;
  board.setEntityPos(entityId, initialPosition);
  PosUtils.Ins.recover(initialPosition);
  board.setEntityDirection(entityId, BattleUtils.getDirectionByID(entityId));
  board.setEntityMoveSpeed(entityId, 0);
}
