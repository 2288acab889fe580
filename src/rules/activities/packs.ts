import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ActivityInfo } from './types';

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

interface PackData {
  /** The gifts that the player has bought. */
  readonly targeted?: readonly number[];
  /** Those that wait for a tap, and don't open by themselves. */
  readonly extra?: { readonly quiet: readonly number[] };
}

interface StageGifts extends PackData {
  readonly timeLimit: Readonly<Record<string, { readonly endDt: number }>>;
}

interface RoleGifts extends PackData {
  readonly giftL: readonly (readonly [code: number, endDt: number])[];
}

/** The first one is for the first row, and so on. */
interface LuckyGifts extends PackData {
  readonly giftL: readonly { readonly dt: number }[];
}

interface HeroGifts extends PackData {
  readonly giftL: readonly { readonly code: number; readonly dt: number; readonly hero: number }[];
}

/** What the server tells of the player, for any of them. */
export type PackTold = PackData | StageGifts | RoleGifts | LuckyGifts | HeroGifts;

type Packs<D> = { config: readonly PackRow[]; data: D };

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.PassGift]: Packs<StageGifts>;
    [Code.NewRole]: Packs<RoleGifts>;
    [Code.NewRole1016]: Packs<RoleGifts>;
    [Code.NoRechargeGift]: Packs<LuckyGifts>;
    /** All of its rows are there for as long as it runs. */
    [Code.CareerGift]: Packs<PackData>;
    [Code.TriggerGifts]: Packs<HeroGifts>;
  }
}

/** Those that are open at a moment, and not bought yet. */
export function packsIn(code: PackCode, info: ActivityInfo<PackCode>, data: PackTold, now: number): Pack[] {
  const { targeted = [] } = data;
  return listIn(code, info, data).filter((pack) => pack.endDt >= now && !targeted.includes(pack.code));
}

function listIn(code: PackCode, { config = [], endDt = 0 }: ActivityInfo<PackCode>, data: PackTold): Pack[] {
  if (code === Code.CareerGift) return config.map(([gift]) => ({ code: gift, endDt }));
  if ('timeLimit' in data)
    return Object.entries(data.timeLimit).map(([gift, time]) => ({ code: Number(gift), endDt: time.endDt }));
  if (!('giftL' in data)) return [];
  return data.giftL.map((gift, i) => {
    if (!('dt' in gift)) return { code: gift[0], endDt: gift[1] };
    return { code: config[i]?.[0] ?? 0, ...gift, endDt: gift.dt };
  });
}
