import type { EntityTriple } from '#config/schema/entities';

/** What viewers send the host: a letter, flowers, fireworks, a sports car, a rocket. */
export type GiftKey = 'fw' | 'xh' | 'yh' | 'pc' | 'hj';

/** Somebody has bought something, or sent a gift. */
export interface LiveRecord {
  readonly name: string;
  readonly goods?: EntityTriple;
  readonly gift?: GiftKey;
}
