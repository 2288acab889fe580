import type { EntityTriple } from '#config/schema/entities';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { ActivityInfo } from './types';

/** Activities whose panel sells single gifts, each for a limited time. */
export const PACK_ACTIVITIES = [
  Code.PassGift,
  Code.NewRole,
  Code.NewRole1016,
  Code.NoRechargeGift,
  Code.CareerGift,
  Code.TriggerGifts,
] as const;
export type PackCode = (typeof PACK_ACTIVITIES)[number];

/** Codes of the gifts of `PassGift` that are offered once a week. All others are offered for passing a stage. */
export const WEEKLY_GIFTS = [101, 102, 103, 104] as const;

export type PackRow = readonly [
  code: number,
  goods: number,
  /** Reason for the offer: the passed stage, or the colour of the hero with a new star; 0 for other gifts. */
  about: number,
  rewards: readonly EntityTriple[],
  unused: 0,
  /** Background picture in `activity/ui/16/`. */
  background: string,
  alsoUnused: 0,
  /** Usual price of the gift's items, as a multiple of the gift's price. */
  times: number,
];

/** A gift that the player can buy now. */
export interface Pack {
  readonly code: number;
  readonly endDt: number;
  /** The hero whose new star is the reason for the offer. */
  readonly hero?: number;
}

interface PackData {
  /** The gifts that the player has bought. */
  readonly targeted?: readonly number[];
  /** `quiet` lists the codes of the gifts whose view only opens when the player taps them, not by itself. */
  readonly extra?: { readonly quiet: readonly number[] };
}

interface StageGifts extends PackData {
  readonly timeLimit: Readonly<Record<string, { readonly endDt: number }>>;
}

interface RoleGifts extends PackData {
  readonly giftL: readonly (readonly [code: number, endDt: number])[];
}

/** Gifts without codes, in the same order as the rows of the config. */
interface LuckyGifts extends PackData {
  readonly giftL: readonly { readonly dt: number }[];
}

interface HeroGifts extends PackData {
  readonly giftL: readonly { readonly code: number; readonly dt: number; readonly hero: number }[];
}

/** The player's data in any activity that sells single gifts. */
export type AnyPackData = PackData | StageGifts | RoleGifts | LuckyGifts | HeroGifts;

type Packs<D> = { config: readonly PackRow[]; data: D };

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.PassGift]: Packs<StageGifts>;
    [Code.NewRole]: Packs<RoleGifts>;
    [Code.NewRole1016]: Packs<RoleGifts>;
    [Code.NoRechargeGift]: Packs<LuckyGifts>;
    /** Activity whose gifts are all available for the whole run. */
    [Code.CareerGift]: Packs<PackData>;
    [Code.TriggerGifts]: Packs<HeroGifts>;
  }
}

/** Returns the gifts that are available at a time and not bought yet. */
export function getAvailablePacks(
  code: PackCode,
  info: ActivityInfo<PackCode>,
  data: AnyPackData,
  now: number,
): Pack[] {
  const { targeted = [] } = data;
  return getOfferedPacks(code, info, data).filter((pack) => pack.endDt >= now && !targeted.includes(pack.code));
}

function getOfferedPacks(
  code: PackCode,
  { config = [], endDt = 0 }: ActivityInfo<PackCode>,
  data: AnyPackData,
): Pack[] {
  if (code === Code.CareerGift) return config.map(([gift]) => ({ code: gift, endDt }));
  if ('timeLimit' in data)
    return Object.entries(data.timeLimit).map(([gift, time]) => ({ code: Number(gift), endDt: time.endDt }));
  if (!('giftL' in data)) return [];
  return data.giftL.map((gift, i) => {
    if (!('dt' in gift)) return { code: gift[0], endDt: gift[1] };
    return { code: config[i]?.[0] ?? 0, ...gift, endDt: gift.dt };
  });
}
