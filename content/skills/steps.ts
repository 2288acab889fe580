import { CHEST } from '#rules/battle/BattleClientDef';
import { MoveToBtType } from '#rules/battle/BehaviorTreeUtils';
import type { BulletData } from '#rules/battle/nodes/bulletData';
import { shot } from '#rules/battle/nodes/bullets';
import { playEffect } from '#rules/battle/nodes/effects';
import { lookAt, moveBack, moveTo } from '#rules/battle/nodes/moves';
import { playAction } from '#rules/battle/nodes/scene';
import { DirectionType } from '#rules/tree/DirectionType';
import type { BtNodeVo } from '#rules/tree/nodeKind';
import { parallel, sequence } from '#rules/tree/nodes/composites';

// What skills are put together from.

const RUN = 1600;
const LEAP = 1900;
/** From here one can strike, in the measure of one's figure. */
const REACH = 330;

/** Some effects lie around the blow, the others around the feet. */
export const placed = (EffectPath: string): Partial<BulletData> => ({
  EffectPath,
  EffectOffset: { x: 0, y: EffectPath.startsWith('hit_') ? CHEST : 0 },
});

export const runUp = (): BtNodeVo =>
  sequence(
    playEffect({ EffectPath: 'dust_run' }),
    playAction({ Action: 'run' }),
    moveTo({ Target: MoveToBtType.Target, Speed: RUN, Gap: REACH }),
  );

/** Through the air, while the leap of the action lasts. */
export const leapUp = (): BtNodeVo => moveTo({ Target: MoveToBtType.Target, Speed: LEAP, Gap: REACH });

/** Turns round to run home, and there faces the enemy again. */
export const runHome = (): BtNodeVo =>
  sequence(
    playAction({ Action: 'run' }),
    parallel(moveBack({ Speed: RUN }), lookAt({ Direction: DirectionType.Back })),
    lookAt({ Direction: DirectionType.Front }),
    playAction({ Action: 'idle' }),
  );

/** Something flies to the targets, and the blows land when it arrives. */
export const shoot = (path: string, flight: Parameters<typeof shot>[0], ...blows: BtNodeVo[]): BtNodeVo =>
  sequence(
    shot({ EffectPath: path, EffectOffset: { x: 46, y: CHEST }, Duration: 0.2, IsTriggerAffect: false, ...flight }),
    parallel(...blows),
  );
