import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { FOREVER } from '#rules/activities/runs';
import type { Player } from '#sandbox/core/Player';
import { beforeRunUpdate, isAllOpen, offerRun, ownRun } from '#sandbox/features/activity/runs';
import { homeOffersOf, lastOfferOf, offerGift } from './homeOffers';
import { OFFER_TRIGGERS, type OfferTrigger } from './occasions';

/** Maximum number of activities with offers on the home screen, and of gifts in each. */
const [MOST, MOST_GIFTS] = [4, 3];

/** Seconds that an activity continues after its last gift has ended, so that the player sees the gift disappear. */
const FLIGHT = 5;

const CODES = [...new Set(OFFER_TRIGGERS.map(({ code }) => code))];

const isHere = (player: Player, code: Code): boolean => (ownRun(player, code)?.endDt ?? 0) > player.now;

function hasRoom(player: Player, code: Code): boolean {
  if (isHere(player, code)) return homeOffersOf(player, code).length < MOST_GIFTS;
  return CODES.filter((each) => isHere(player, each)).length < MOST;
}

/** Makes an offer if it is due. If there is no space for it, the offer waits, and its time limit hasn't started yet. */
function consider(player: Player, { name, code, count, end, rest = 0, gifts }: OfferTrigger): void {
  const isForced = isAllOpen(player.world);
  const had = lastOfferOf(player, name);
  const due = isForced ? 1 : count(player);
  if (due <= had.count || player.now < had.dt + rest) return;
  if (!isForced && !hasRoom(player, code)) return;
  const endDt = end?.(player.now) ?? FOREVER;
  const packs = gifts?.(player).map((gift) => ({ ...gift, endDt }));
  offerGift(player, code, { name, due, packs });
  const last = Math.max(endDt, ...homeOffersOf(player, code).map((pack) => pack.endDt));
  offerRun(player, code, last < FOREVER && packs ? last + FLIGHT : last);
}

beforeRunUpdate((player) => {
  for (const occasion of OFFER_TRIGGERS) consider(player, occasion);
});
