/*
 * Turns nodes of a behaviour tree into changes of the scene: figures, sound, camera and speed.
 * Each callback takes its node's data, and in some cases the acting unit and the skill's results,
 * and passes them to the `Blackboard`. A scene that doesn't override a method ignores the node,
 * because the base methods do nothing. The two nodes that put a unit back in its place share
 * `resetPosition`.
 */
import type { AudioConfig } from '#define/AudioConfig';
import { PosUtils } from '#extension/pool/PosUtils';
import type { Blackboard } from '../../behaviorTree/Blackboard';
import { instantNode } from '../../behaviorTree/instantNode';
import { BattleUtils } from '../BattleUtils';

/**
 * Data with only `Action: 'hit'` plays it once, forced and without mixing. `Force` defaults to
 * true here, but to false in `Blackboard.playAction`.
 */
export const playAction = instantNode<{ Action: string; Loop?: number; Force?: boolean; Mix?: number }>(
  'PlayActionBtNodeVo',
  (blackboard, { Action, Loop = 1, Force = true, Mix = 0 }, source) => {
    if (source > 0) blackboard.playAction(source, Action, Loop, Force, Mix);
  },
);

export const playSound = instantNode<{ Sound: AudioConfig }>('PlaySoundBtNodeVo', (blackboard, { Sound }) =>
  blackboard.playSound(Sound),
);

export const setVisible = instantNode<{ IsVisible: boolean }>(
  'SetVisibleBtNodeVo',
  (blackboard, { IsVisible }, source) => blackboard.setEntityVisible(source, IsVisible),
);

export const setOpacity = instantNode<{ Opacity: number }>('SetOpacityBtNodeVo', (blackboard, { Opacity }, source) =>
  blackboard.setEntityOpatity(source, Opacity),
);

/**
 * `BehaviorTreePlayer` reads the time scale once at the start of an update, so a change made here
 * can't affect that step.
 */
export const setTimeScale = instantNode<{ Scale: number }>('SetTimeScaleBtNodeVo', (blackboard, { Scale }) =>
  blackboard.setTimeScale(Scale),
);

/** Shakes the camera. `Shake` contains seconds, amplitude, count and fading. */
export const shakeCamera = instantNode<{ Shake: readonly [number, number, number, number] }>(
  'CameraShakeBtNodeVo',
  (blackboard, { Shake }) => blackboard.shakeCamera(...Shake),
);

/** Highlights the acting unit and its targets. */
export const focusEntities = instantNode('FocusEntityVo', (blackboard, _data, source, results) =>
  blackboard.focusEntites([source, ...results.map(({ entityId }) => entityId)]),
);

export const playCamera = instantNode<{ Animation: string }>('CameraAnimationVo', (blackboard, { Animation }) =>
  blackboard.playCameraAnimation(Animation),
);

/** Shows a unit at its initial position. */
export const showAtInitialPosition = instantNode<{ EntityId: number }>(
  'CallEntityBtNodeVo',
  (blackboard, { EntityId }) => {
    resetPosition(blackboard, EntityId);
    // Runs even if `resetPosition` found no initial position; the unit then appears where it is.
    blackboard.setEntityVisible(EntityId, true);
  },
);

/**
 * Returns the acting unit to its initial position and makes it fully visible, in case the skill has moved or hidden the
 * unit.
 */
export const resetEntity = instantNode('ResetEntityBtNodeVo', (blackboard, _data, source) => {
  resetPosition(blackboard, source);
  blackboard.setEntityOpatity(source, 1);
});

function resetPosition(blackboard: Blackboard, entityId: number): void {
  const initialPosition = blackboard.getEntityInitPos(entityId);
  // Without an initial position, direction and speed also stay as they are.
  if (!initialPosition) return;
  blackboard.setEntityPos(entityId, initialPosition);
  // The position belongs to the pool `PosUtils`, so it goes back only after its last use.
  PosUtils.Ins.recover(initialPosition);
  blackboard.setEntityDirection(entityId, BattleUtils.getDirectionByID(entityId));
  blackboard.setEntityMoveSpeed(entityId, 0);
}
