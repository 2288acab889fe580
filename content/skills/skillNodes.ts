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

// Building blocks of skill trees.

const RUN = 1600;
const LEAP = 1900;
/** Distance from which a unit can hit in close combat. It is multiplied by the unit's size. */
const REACH = 330;

/** Effects of hits appear at the height of the chest, all others at the feet. */
export const placed = (EffectPath: string): Partial<BulletData> => ({
  EffectPath,
  EffectOffset: { x: 0, y: EffectPath.startsWith('hit_') ? HIT_HEIGHT : 0 },
});

export const runUp = (): BtNodeVo =>
  sequence(
    playEffect({ EffectPath: 'dust_run' }),
    playAction({ Action: 'run' }),
    moveTo({ Target: MoveToBtType.Target, Speed: RUN, Gap: REACH }),
  );

/** Moves to the target while the animation shows a leap. */
export const leapUp = (): BtNodeVo => moveTo({ Target: MoveToBtType.Target, Speed: LEAP, Gap: REACH });

/** Runs back to the unit's own position and turns to the enemy again. */
export const runHome = (): BtNodeVo =>
  sequence(
    playAction({ Action: 'run' }),
    parallel(moveBack({ Speed: RUN }), lookAt({ Direction: DirectionType.Back })),
    lookAt({ Direction: DirectionType.Front }),
    playAction({ Action: 'idle' }),
  );

/** A projectile flies to the targets. The `blows` land when it arrives. */
export const shoot = (path: string, flight: Parameters<typeof shot>[0], ...blows: BtNodeVo[]): BtNodeVo =>
  sequence(
    shot({
      EffectPath: path,
      EffectOffset: { x: 46, y: HIT_HEIGHT },
      Duration: 0.2,
      IsTriggerAffect: false,
      ...flight,
    }),
    parallel(...blows),
  );
