import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';

/** Activities whose panel sells single gifts, each for a while. */
export const PACKS = [
  Code.PassGift,
  Code.NewRole,
  Code.NewRole1016,
  Code.NoRechargeGift,
  Code.CareerGift,
  Code.TriggerGifts,
] as const;
export type PackCode = (typeof PACKS)[number];

/** The gifts of `PassGift` that no stage brings. */
export const TIME_GIFTS = [101, 102, 103, 104] as const;

export type PackRow = readonly [
  code: number,
  goods: number,
  /** The stage that the player has passed, or the colour of the hero that has a new star; 0 for all others. */
  about: number,
  rewards: readonly EntityTriple[],
  unused: 0,
  /** What lies behind it: a picture in `activity/ui/16/`. */
  background: string,
  alsoUnused: 0,
  /** So many times its price is what the same things cost elsewhere. */
  times: number,
];

/** A gift that the player can have now. */
export interface Pack {
  readonly code: number;
  readonly endDt: number;
  /** Whose new star it is for. */
  readonly hero?: number;
}

/** A server may leave out what is empty. */
export interface PackData {
  /** The gifts that the player has bought. */
  readonly targeted?: readonly number[];
  /** Those that wait for a tap, and don't open by themselves. */
  readonly quiet?: readonly number[];
}

interface StageGifts extends PackData {
  readonly timeLimit?: Readonly<Record<string, { readonly endDt: number }>>;
}

interface RoleGifts extends PackData {
  readonly giftL?: readonly (readonly [code: number, endDt: number])[];
}

interface OtherGifts extends PackData {
  readonly giftL?: readonly { readonly code: number; readonly dt: number; readonly hero?: number }[];
}

type Packs<D> = { config: readonly PackRow[]; data: D };

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.PassGift]: Packs<StageGifts>;
    [Code.NewRole]: Packs<RoleGifts>;
    [Code.NewRole1016]: Packs<RoleGifts>;
    [Code.NoRechargeGift]: Packs<OtherGifts>;
    [Code.CareerGift]: Packs<OtherGifts>;
    [Code.TriggerGifts]: Packs<OtherGifts>;
  }
}

/** Those that are open at a moment, and not bought yet. */
export function packsIn(data: StageGifts | RoleGifts | OtherGifts | undefined, now: number): Pack[] {
  if (!data) return [];
  const { targeted = [] } = data;
  return listIn(data).filter(({ code, endDt }) => endDt >= now && !targeted.includes(code));
}

function listIn(data: StageGifts | RoleGifts | OtherGifts): Pack[] {
  if ('timeLimit' in data)
    return Object.entries(data.timeLimit ?? {}).map(([code, { endDt }]) => ({ code: Number(code), endDt }));
  if ('giftL' in data)
    return (data.giftL ?? []).map((gift) =>
      'code' in gift ? { code: gift.code, endDt: gift.dt, hero: gift.hero } : { code: gift[0], endDt: gift[1] },
    );
  return [];
}
