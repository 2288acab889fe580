/*
 * Declares the story nodes that steer the camera of the blackboard's stage. Moving and zooming
 * hand back the seconds they take, while shaking and following are instant. Without a stage they
 * have no effect.
 */
import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';
import type { StagePoint } from '../IStoryStage';

export const moveCamera = timedNode<{ To: StagePoint; Duration: number }>(
  'SCameraForceBtNodeVo',
  (blackboard, { To, Duration }) => blackboard.stage?.camera.force(To, Duration) ?? 0,
);

export const zoomCamera = timedNode<{ Scale: number; Duration: number }>(
  'SCameraScaleBtNodeVo',
  (blackboard, { Scale, Duration }) => blackboard.stage?.camera.setScale(Scale, Duration) ?? 0,
);

/** Shakes the camera. The tree continues meanwhile. */
export const shakeCamera = instantNode<{
  /**
   * Spread into `shakeCamera` as its arguments, so the order must match.
   */
  Shake: readonly [seconds: number, amplitude: number, count: number, fading: number];
}>('SCameraShakeBtNodeVo', (blackboard, { Shake }) => blackboard.stage?.camera.shakeCamera(...Shake));

/**
 * If the role isn't on the stage, the camera receives undefined, just as from `stopFollowing`.
 */
export const followRole = instantNode<{ Role: number }>('SCameraStartFollowBtNodeVo', ({ stage }, { Role }) =>
  stage?.camera.follow(stage.getRole(Role)),
);

export const stopFollowing = instantNode('SCameraStopFollowBtNodeVo', (blackboard) =>
  blackboard.stage?.camera.follow(undefined),
);
