import { BuffResLO } from '#config/tables/skill';
import { DirectionType } from '../tree/DirectionType';
import type { BattleEffect } from './IBattleBridge';
import { type EffectData, EffectLayerBtType } from './nodes/effectData';

/** Effects that no skill names, because any fight can show them. */
export const CommonEffect = {
  Burst: 'ui_shuijing',
  Soul: 'common_sjt_tx',
  Tap: 'tap',
  Landing: 'dust_land',
  Jaws: 'jaws',
  Bite: 'bite',
} as const;

/** Those, and the marks of buffs. */
export const commonEffects = (): string[] => [
  ...Object.values(CommonEffect),
  ...BuffResLO.store.getValues().flatMap(({ modelId }) => modelId || []),
];

/** An effect that plays once in front of the fighters, unless told otherwise. */
export const effectOf = (path: string, look: Partial<BattleEffect>): BattleEffect => ({
  path,
  animation: '',
  x: 0,
  y: 0,
  angle: 0,
  scale: 1,
  flipX: false,
  flipY: false,
  layer: EffectLayerBtType.Top,
  speed: 1,
  life: 0,
  direction: DirectionType.Front,
  ...look,
});

/** The effect of a node, with what only its moment tells. */
export const effectOfNode = (data: EffectData, moment: Partial<BattleEffect>): BattleEffect =>
  effectOf(data.EffectPath, {
    animation: data.EffectName,
    angle: data.Rotate,
    scale: data.Scale,
    flipX: data.FlipX,
    flipY: data.FlipY,
    layer: data.EffectLayerType,
    speed: data.SpeedRate,
    ...moment,
  });
