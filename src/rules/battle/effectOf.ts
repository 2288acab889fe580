import { BuffResLO } from '#config/tables/skill';
import { DirectionType } from '../behaviorTree/DirectionType';
import type { BattleEffect } from './IBattleBridge';
import { type EffectData, EffectLayerBtType } from './nodes/effectData';

/** Effects that can appear in any fight. No skill refers to them. */
export const CommonEffect = {
  Burst: 'ui_shuijing',
  Soul: 'common_sjt_tx',
  Tap: 'tap',
  Landing: 'dust_land',
  Jaws: 'jaws',
  Bite: 'bite',
} as const;

/** Names of the common effects and of the effects of buffs. */
export const getCommonEffects = (): string[] => [
  ...Object.values(CommonEffect),
  ...BuffResLO.store.getValues().flatMap(({ modelId }) => modelId || []),
];

/** Returns the data of an effect. By default, the effect plays once in front of the units. */
export const effectOf = (path: string, options: Partial<BattleEffect>): BattleEffect => ({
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
  duration: 0,
  direction: DirectionType.Front,
  ...options,
});

/**
 * Returns the effect that a tree node shows. `runtimeValues` contains the values that are only known when the node
 * plays.
 */
export const effectOfNode = (data: EffectData, runtimeValues: Partial<BattleEffect>): BattleEffect =>
  effectOf(data.EffectPath, {
    animation: data.EffectName,
    angle: data.Rotate,
    scale: data.Scale,
    flipX: data.FlipX,
    flipY: data.FlipY,
    layer: data.EffectLayerType,
    speed: data.SpeedRate,
    ...runtimeValues,
  });
