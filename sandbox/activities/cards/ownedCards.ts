import { scaleAmounts } from '#config/growth/costs';
import { midnightBefore } from '#define/days';
import { DAY } from '#define/Time';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import {
  CARD_NAMES,
  type CardCode,
  type CardRewards,
  getCardDay,
  PERMANENT_CARDS,
  privilegesOf,
  TIMED_CARDS,
} from '#rules/activities/cards';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { playerState } from '#sandbox/core/State';
import { contentOf, rowsOf } from '#sandbox/features/activity/registerActivity';
import { changePot, registerPotAdditions } from '#sandbox/features/campaign/pot';
import { addExtraTriesSource } from '#sandbox/features/fortress/fortressOf';
import { sendMail } from '#sandbox/features/mail';

/** Card that a player owns or has owned. */
interface OwnedCard {
  readonly buyDt: number;
  /** Number of days whose reward was paid. */
  paid: number;
  /** Whether the card has ended and the mail about its end was sent. */
  isOver?: boolean;
}

export const ownedCards = playerState('cards', (): { [code in CardCode]?: OwnedCard } => ({}));

const CARD_CODES: readonly CardCode[] = [...PERMANENT_CARDS, ...TIMED_CARDS];

export const cardDuration = (code: CardCode): number => rowsOf(code)[1];
export const cardRewards = (code: CardCode): CardRewards => contentOf(code).extra!;

/** Returns the number of the card's days that have started but whose reward wasn't paid yet. */
export const unpaidDays = (player: Player, code: CardCode, { buyDt, paid }: OwnedCard): number =>
  getCardDay(buyDt, cardDuration(code), player.now) - paid;

/** End of the card's last day, in epoch seconds. */
const cardEnd = (code: CardCode, { buyDt }: OwnedCard): number =>
  cardDuration(code) ? midnightBefore(buyDt) + cardDuration(code) * DAY : Number.POSITIVE_INFINITY;

/**
 * Returns the bonuses of a player's cards, and when each card starts and ends. Ended cards are included, because they
 * may have been active for a part of the player's absence.
 */
const cardBonusesOf = (player: Player) =>
  CARD_CODES.flatMap((code) => {
    const card = ownedCards(player)[code];
    return card ? { ...privilegesOf(code, rowsOf(code)), from: card.buyDt, until: cardEnd(code, card) } : [];
  });

registerPotAdditions((player) =>
  cardBonusesOf(player).map(({ extraSeconds, extraFood, ...time }) => ({
    ...time,
    limit: extraSeconds,
    foodShare: extraFood / 1000,
  })),
);
addExtraTriesSource((player) =>
  cardBonusesOf(player).reduce((sum, { until, extraDreams }) => sum + (player.now < until ? extraDreams : 0), 0),
);

export function startCard(player: Player, code: CardCode): void {
  const previousCard = ownedCards(player)[code];
  if (previousCard) mailUnpaidDays(player, code, previousCard, unpaidDays(player, code, previousCard));
  changePot(player, () => {
    ownedCards(player)[code] = { buyDt: player.now, paid: 0 };
  });
}

function mailUnpaidDays(player: Player, code: CardCode, card: OwnedCard, days: number): void {
  if (days <= 0) return;
  card.paid += days;
  sendMail(player, {
    key: Mail.EMailTypeMonthCardReward,
    propertys: [CARD_NAMES[code], days],
    days: 30,
    attachs: scaleAmounts(cardRewards(code).daily, days),
  });
}

/** Mails the rewards of unclaimed days to the player. Also sends a mail when a card has ended. */
onPlayerEvent('dayReset', (player) => {
  for (const code of CARD_CODES) {
    const card = ownedCards(player)[code];
    if (!card || card.isOver) continue;
    const isOver = player.now >= cardEnd(code, card);
    mailUnpaidDays(player, code, card, unpaidDays(player, code, card) - (isOver ? 0 : 1));
    if (!isOver) continue;
    card.isOver = true;
    sendMail(player, { key: Mail.EMailTypeEnjoyCardExpired, propertys: [CARD_NAMES[code]], days: 30 });
  }
});
