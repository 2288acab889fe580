import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { FOREVER } from '#rules/activities/runs';
import type { Player } from '#sandbox/core/Player';
import { beforeRunUpdate, getPersonalRun, isAllOpen, offerRun } from '#sandbox/features/activity/runs';
import { homeOffersOf, lastOfferOf, recordOffer } from './homeOffers';
import { OFFER_TRIGGERS, type OfferTrigger } from './offerTriggers';

/** Maximum number of activities with offers on the home screen, and maximum number of gifts in each activity. */
const [MAX_ACTIVITIES, MAX_GIFTS] = [4, 3];

/** Seconds that an activity continues after its last gift has ended, so that the player sees the gift disappear. */
const CLOSING_DELAY = 5;

const OFFER_ACTIVITIES = [...new Set(OFFER_TRIGGERS.map(({ code }) => code))];

const isOffered = (player: Player, code: Code): boolean => (getPersonalRun(player, code)?.endDt ?? 0) > player.now;

function hasSpaceForOffer(player: Player, code: Code): boolean {
  if (isOffered(player, code)) return homeOffersOf(player, code).length < MAX_GIFTS;
  return OFFER_ACTIVITIES.filter((each) => isOffered(player, each)).length < MAX_ACTIVITIES;
}

/**
 * Makes an offer if it is due and there is space for it on the home screen. If there is no space, the offer is made
 * later, and its time limit starts only then.
 */
function makeDueOffer(player: Player, { name, code, countDue, offerEnd, cooldown = 0, gifts }: OfferTrigger): void {
  const isForced = isAllOpen(player.world);
  const lastOffer = lastOfferOf(player, name);
  const dueCount = isForced ? 1 : countDue(player);
  if (dueCount <= lastOffer.count || player.now < lastOffer.dt + cooldown) return;
  if (!isForced && !hasSpaceForOffer(player, code)) return;
  const endDt = offerEnd?.(player.now) ?? FOREVER;
  const packs = gifts?.(player).map((gift) => ({ ...gift, endDt }));
  recordOffer(player, code, { name, due: dueCount, packs });
  const lastGiftEnd = Math.max(endDt, ...homeOffersOf(player, code).map((pack) => pack.endDt));
  offerRun(player, code, lastGiftEnd < FOREVER && packs ? lastGiftEnd + CLOSING_DELAY : lastGiftEnd);
}

beforeRunUpdate((player) => {
  for (const trigger of OFFER_TRIGGERS) makeDueOffer(player, trigger);
});
