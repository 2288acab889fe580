import { HIT_HEIGHT } from '#rules/battle/BattleClientDef';
import { MoveToBtType } from '#rules/battle/BehaviorTreeUtils';
import type { BulletData } from '#rules/battle/nodes/bulletData';
import { shot } from '#rules/battle/nodes/bullets';
import { playEffect } from '#rules/battle/nodes/effects';
import { lookAt, moveBack, moveTo } from '#rules/battle/nodes/moves';
import { playAction } from '#rules/battle/nodes/scene';
import { DirectionType } from '#rules/behaviorTree/DirectionType';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';
import { parallel, sequence } from '#rules/behaviorTree/nodes/composites';

// This file contains nodes from which the behaviour trees of skills are built.

const RUN_SPEED = 1600;
const LEAP_SPEED = 1900;
/** Distance from which a unit can hit in close combat. Larger units hit from farther away. */
const ATTACK_DISTANCE = 330;

/** Positions an effect: at the height of the chest if it belongs to a hit, otherwise at the feet. */
export const positionedEffect = (EffectPath: string): Partial<BulletData> => ({
  EffectPath,
  EffectOffset: { x: 0, y: EffectPath.startsWith('hit_') ? HIT_HEIGHT : 0 },
});

export const runToTarget = (): BtNodeVo =>
  sequence(
    playEffect({ EffectPath: 'dust_run' }),
    playAction({ Action: 'run' }),
    moveTo({ Target: MoveToBtType.Target, Speed: RUN_SPEED, Gap: ATTACK_DISTANCE }),
  );

/** Moves to the target while the animation shows a leap. */
export const leapToTarget = (): BtNodeVo =>
  moveTo({ Target: MoveToBtType.Target, Speed: LEAP_SPEED, Gap: ATTACK_DISTANCE });

/** Runs back to the unit's own position and turns to the enemy again. */
export const runBack = (): BtNodeVo =>
  sequence(
    playAction({ Action: 'run' }),
    parallel(moveBack({ Speed: RUN_SPEED }), lookAt({ Direction: DirectionType.Back })),
    lookAt({ Direction: DirectionType.Front }),
    playAction({ Action: 'idle' }),
  );

/** A projectile flies to the targets. `hitNodes` run when it arrives. */
export const shootProjectile = (
  effectPath: string,
  projectileOptions: Parameters<typeof shot>[0],
  ...hitNodes: BtNodeVo[]
): BtNodeVo =>
  sequence(
    shot({
      EffectPath: effectPath,
      EffectOffset: { x: 46, y: HIT_HEIGHT },
      Duration: 0.2,
      IsTriggerAffect: false,
      ...projectileOptions,
    }),
    parallel(...hitNodes),
  );
