/*
 * Registers the card activities: what a claim pays, when a card is on sale and what the client is
 * told about it. The cards share claims and offers through cardActivityOf, and each registration
 * adds its own client data. Ownership and the count of paid days live in ownedCards, which also
 * mails the days that were not claimed. VIP level mails come from two sides, the sale of the
 * lifetime card and later level changes.
 */
import { VipUpgradeLO } from '#config/tables/vip';
import { midnightBefore } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { type CardCode, type CardConfig, TIMED_CARDS } from '#rules/activities/cards';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { sendMail } from '#sandbox/features/mail';
import { onVipLevel, vipOf } from '#sandbox/features/player/vip';
import { cardDuration, cardRewards, ownedCards, startCard, unpaidDays } from './ownedCards';

/**
 * Compares started days with paid days: on day 3 with 2 paid, one is open and the result is false
 * until a claim raises paid to 3. A card that isn't owned counts as unclaimed.
 */
const isTodayClaimed = (player: Player, code: CardCode): boolean => {
  const card = ownedCards(player)[code];
  return card !== undefined && unpaidDays(player, code, card) <= 0;
};

/**
 * Whether the player can buy the card. An owned card can be bought again on its last day, because the client may be in
 * another time zone and already show it as expired.
 */
function canBuy(player: Player, code: CardCode): boolean {
  const card = ownedCards(player)[code];
  // A 30-day card bought at 10:00 can be bought again 29 days later at 10:00, which is 14 hours
  // before it ends at midnight. A duration of 0 means that the card has no end, so it is sold
  // once.
  return !card || (cardDuration(code) > 0 && player.now >= card.buyDt + (cardDuration(code) - 1) * DAY);
}

const cardActivityOf = <C extends CardCode>(code: C) => ({
  code,
  claim(player: Player): readonly EntityTriple[] {
    const card = ownedCards(player)[code];
    if (!card) throw new RequestError(ActivityError.NotReached);
    if (isTodayClaimed(player, code)) throw new RequestError(ActivityError.Taken);
    // Counts one day per claim. The day reset mails the earlier unpaid days, which leaves the
    // current one.
    card.paid++;
    return cardRewards(code).daily;
  },
  offers(player: Player) {
    const [goods] = rowsOf(code) as CardConfig;
    const onSold = () => {
      // Must come before the loop, because sendVipLevelMail does nothing until the lifetime card
      // is owned. The loop then catches up on the levels reached earlier.
      startCard(player, code);
      if (code === Code.WholeLifeCard)
        for (let level = 1; level <= vipOf(player).vipLevel; level++) sendVipLevelMail(player, level);
    };
    return goods && canBuy(player, code) ? [{ key: 1, goods, rewards: cardRewards(code).atOnce, sold: onSold }] : [];
  },
});

/** Mails the rewards of a VIP level to the player if the player owns the lifetime card. */
function sendVipLevelMail(player: Player, level: number): void {
  if (!ownedCards(player)[Code.WholeLifeCard]) return;
  // A level without a row or rewards still gets its mail, with no attachments.
  const attachs = VipUpgradeLO.get(level)?.wholeLifeCardEmailRewards?.triples ?? [];
  sendMail(player, { key: Mail.EMailTypeVipLevel, propertys: [level], attachs, days: 30 });
}

onVipLevel(sendVipLevelMail);

registerActivity({
  ...cardActivityOf(Code.WholeLifeCard),
  dataOf: (player) => ({
    isBuy: ownedCards(player)[Code.WholeLifeCard] !== undefined,
    isGift: isTodayClaimed(player, Code.WholeLifeCard),
  }),
});

/** Gives the free card to each player when the card's activity starts. */
registerActivity({
  ...cardActivityOf(Code.WholeLifeCard1092),
  state(player) {
    // Without this check, another call would restart the card and set its paid days back to 0.
    if (!ownedCards(player)[Code.WholeLifeCard1092]) startCard(player, Code.WholeLifeCard1092);
    return {};
  },
  dataOf: (player) => ({ isGift: isTodayClaimed(player, Code.WholeLifeCard1092) }),
});

for (const code of TIMED_CARDS) {
  registerActivity({
    ...cardActivityOf(code),
    // A buyDt of 0 tells the client that the card isn't owned, and a giftDt of 0 that today's
    // reward is not claimed.
    dataOf: (player) => ({
      buyDt: ownedCards(player)[code]?.buyDt ?? 0,
      giftDt: isTodayClaimed(player, code) ? midnightBefore(player.now) : 0,
    }),
  });
}
