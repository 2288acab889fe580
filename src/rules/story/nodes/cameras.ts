import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';
import type { Spot } from '../IStoryStage';

export const lookAtPlace = timedNode<{ To: Spot; Duration: number }>(
  'SCameraForceBtNodeVo',
  (blackboard, { To, Duration }) => blackboard.stage?.camera.force(To, Duration) ?? 0,
);

export const zoom = timedNode<{ Scale: number; Duration: number }>(
  'SCameraScaleBtNodeVo',
  (blackboard, { Scale, Duration }) => blackboard.stage?.camera.setScale(Scale, Duration) ?? 0,
);

/** The tree continues while the camera shakes. */
export const shake = instantNode<{
  Shake: readonly [seconds: number, amplitude: number, count: number, fading: number];
}>('SCameraShakeBtNodeVo', (blackboard, { Shake }) => blackboard.stage?.camera.shakeCamera(...Shake));

export const follow = instantNode<{ Role: number }>('SCameraStartFollowBtNodeVo', ({ stage }, { Role }) =>
  stage?.camera.follow(stage.getRole(Role)),
);

export const stopFollow = instantNode('SCameraStopFollowBtNodeVo', (blackboard) =>
  blackboard.stage?.camera.follow(undefined),
);
