import { instantNode } from '../../behaviorTree/instantNode';
import { timedNode } from '../../behaviorTree/timedNode';
import type { Spot } from '../IStoryStage';

export const lookAtPlace = timedNode<{ To: Spot; Duration: number }>(
  'SCameraForceBtNodeVo',
  (board, { To, Duration }) => board.stage?.camera.force(To, Duration) ?? 0,
);

export const zoom = timedNode<{ Scale: number; Duration: number }>(
  'SCameraScaleBtNodeVo',
  (board, { Scale, Duration }) => board.stage?.camera.setScale(Scale, Duration) ?? 0,
);

/** The tree continues while the camera shakes. */
export const shake = instantNode<{
  Shake: readonly [seconds: number, amplitude: number, count: number, fading: number];
}>('SCameraShakeBtNodeVo', (board, { Shake }) => board.stage?.camera.shakeCamera(...Shake));

export const follow = instantNode<{ Role: number }>('SCameraStartFollowBtNodeVo', ({ stage }, { Role }) =>
  stage?.camera.follow(stage.getRole(Role)),
);

export const stopFollow = instantNode('SCameraStopFollowBtNodeVo', (board) => board.stage?.camera.follow(undefined));
