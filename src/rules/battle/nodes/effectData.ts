export interface Offset {
  x: number;
  y: number;
}

export enum EffectLayerBtType {
  Ground = 0,
  Top = 1,
  MSG = 2,
}

/** Fields of a node that shows an effect, with their defaults. */
export const EFFECT_DEFAULTS = {
  /** Name of the effect; empty for none. */
  EffectPath: '',
  /** Animation of the effect; empty for its default one. */
  EffectName: '',
  EffectOffset: { x: 0, y: 0 } as Offset,
  Rotate: 0,
  Scale: 1,
  FlipX: false,
  FlipY: false,
  EffectLayerType: EffectLayerBtType.Top,
  SpeedRate: 1,
};
export type EffectData = typeof EFFECT_DEFAULTS;
