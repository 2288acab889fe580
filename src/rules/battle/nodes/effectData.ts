export interface Offset {
  x: number;
  y: number;
}

export enum EffectLayerBtType {
  Ground = 0,
  Top = 1,
  MSG = 2,
}

/** What a node says about the effect that it shows. */
export const EFFECT = {
  /** '' for none. */
  EffectPath: '',
  /** Its animation, '' for the usual one. */
  EffectName: '',
  EffectOffset: { x: 0, y: 0 } as Offset,
  Rotate: 0,
  Scale: 1,
  FlipX: false,
  FlipY: false,
  EffectLayerType: EffectLayerBtType.Top,
  SpeedRate: 1,
};
export type EffectData = typeof EFFECT;
