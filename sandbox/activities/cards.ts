import { VipUpgradeLO } from '#config/tables/vip';
import { midnightBefore } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { PushHangUpInfoP_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { CARD_NAMES, type CardCode, cardDays, LIFE_CARDS, privilegesOf, TIMED_CARDS } from '#rules/activities/cards';
import { onChange } from '../changes';
import { Refusal } from '../ErrorCode';
import { activity, rowsOf } from '../features/activity/activity';
import { addToPot, earn, hangUpInfo } from '../features/campaign/pot';
import { addTries } from '../features/fortress/fortress';
import { post } from '../features/mail';
import { vipOf } from '../features/player/vip';
import type { Player } from '../Player';
import { ActivityError } from '../refusals/activity';
import { statePart } from '../State';
import { type Triple, times } from '../trade';
import { onVisit } from '../visits';

interface Card {
  readonly buyDt: number;
  /** So many days have paid. */
  paid: number;
  /** The player has been told that it is over. */
  isOver?: boolean;
}

const cards = statePart('cards', (): { [code in CardCode]?: Card } => ({}));

const CARDS: readonly CardCode[] = [...LIFE_CARDS, ...TIMED_CARDS];

const daysOf = (code: CardCode): number => rowsOf(code)[1];
const dailyOf = (code: CardCode): readonly Triple[] => rowsOf(code)[7];

/** So many days have begun that haven't paid. */
const dueOf = (player: Player, code: CardCode, { buyDt, paid }: Card): number =>
  cardDays(buyDt, daysOf(code), player.now) - paid;

const isFetched = (player: Player, code: CardCode): boolean => {
  const card = cards(player)[code];
  return card !== undefined && dueOf(player, code, card) <= 0;
};

/** When a card ends: with its last day. */
const endOf = (code: CardCode, { buyDt }: Card): number =>
  daysOf(code) ? midnightBefore(buyDt) + daysOf(code) * DAY : Number.POSITIVE_INFINITY;

/** What a player's cards add, also those that have ended since he was last here. */
const additionsOf = (player: Player) =>
  CARDS.flatMap((code) => {
    const card = cards(player)[code];
    if (!card) return [];
    return { ...privilegesOf(code, rowsOf(code)), from: card.buyDt, until: endOf(code, card) };
  });

addToPot((player) =>
  additionsOf(player).map(({ from, until, seconds, food }) => ({
    from,
    until,
    limit: seconds,
    foodShare: food / 1000,
  })),
);
addTries((player) =>
  additionsOf(player).reduce((sum, { until, dreams }) => sum + (player.now < until ? dreams : 0), 0),
);

/** What it adds begins now: until now the pot has filled without it. */
function begin(player: Player, code: CardCode): void {
  earn(player);
  const last = cards(player)[code];
  if (last) mailDays(player, code, last, dueOf(player, code, last));
  cards(player)[code] = { buyDt: player.now, paid: 0 };
  tellPot(player);
}

const tellPot = (player: Player): void =>
  player.tell(PushHangUpInfoP_HangUpSystem_S2C, { hangUpInfo: hangUpInfo(player) });

function mailDays(player: Player, code: CardCode, card: Card, days: number): void {
  if (days <= 0) return;
  card.paid += days;
  post(player, {
    ...{ key: Mail.EMailTypeMonthCardReward, propertys: [CARD_NAMES[code], days], days: 30 },
    attachs: times(dailyOf(code), days),
  });
}

/** With the card for life each VIP level brings a mail, also those that the player had before. */
const mailed = statePart('vipMails', () => ({ level: 0 }));

function mailLevels(player: Player): void {
  const { vipLevel } = vipOf(player);
  if (!cards(player)[Code.WholeLifeCard] || mailed(player).level >= vipLevel) return;
  while (mailed(player).level < vipLevel) {
    const level = ++mailed(player).level;
    const attachs = VipUpgradeLO.get(level)?.wholeLifeCardEmailRewards?.triples ?? [];
    post(player, { key: Mail.EMailTypeVipLevel, propertys: [level], attachs, days: 30 });
  }
}

onChange(mailLevels);

/** Days that nobody fetched come by mail, and so does the word that a card is over. */
onVisit('newDay', (player) => {
  for (const code of CARDS) {
    const card = cards(player)[code];
    if (!card || card.isOver) continue;
    const isOver = player.now >= endOf(code, card);
    mailDays(player, code, card, dueOf(player, code, card) - (isOver ? 0 : 1));
    if (!isOver) continue;
    card.isOver = true;
    post(player, { key: Mail.EMailTypeEnjoyCardExpired, propertys: [CARD_NAMES[code]], days: 30 });
  }
});

/** Whoever looks from another zone sees a card end up to a day earlier: he can have the next one then. */
function canRenew(player: Player, code: CardCode): boolean {
  const card = cards(player)[code];
  return !card || (daysOf(code) > 0 && player.now >= card.buyDt + (daysOf(code) - 1) * DAY);
}

const rulesOf = <C extends CardCode>(code: C) => ({
  code,
  claim(player: Player): readonly Triple[] {
    const card = cards(player)[code];
    if (!card) throw new Refusal(ActivityError.NotReached);
    if (isFetched(player, code)) throw new Refusal(ActivityError.Taken);
    card.paid++;
    return dailyOf(code);
  },
  offers(player: Player) {
    const [goods, , , , , , , , rewards] = rowsOf(code) as ReturnType<typeof rowsOf<Code.MonthCard>>;
    if (!goods || !canRenew(player, code)) return [];
    return [{ key: 1, goods, rewards, sold: () => begin(player, code) }];
  },
});

activity({
  ...rulesOf(Code.WholeLifeCard),
  dataOf: (player) => ({
    isBuy: cards(player)[Code.WholeLifeCard] !== undefined,
    isGift: isFetched(player, Code.WholeLifeCard),
  }),
});

/** Everybody has it from the day on which it opens. */
activity({
  ...rulesOf(Code.WholeLifeCard1092),
  state(player) {
    if (!cards(player)[Code.WholeLifeCard1092]) begin(player, Code.WholeLifeCard1092);
    return {};
  },
  dataOf: (player) => ({ isGift: isFetched(player, Code.WholeLifeCard1092) }),
});

for (const code of TIMED_CARDS) {
  activity({
    ...rulesOf(code),
    dataOf: (player) => ({
      buyDt: cards(player)[code]?.buyDt ?? 0,
      giftDt: isFetched(player, code) ? midnightBefore(player.now) : 0,
    }),
  });
}
