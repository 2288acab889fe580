import { ActivityRowsLO } from '#config/tables/server';
import { HOUR } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GetPlayerItemR_Bag_S2C } from '#proxy/BagProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { amountOf, type EntityTriple, pay } from '#sandbox/common/trade';
import { playerItems } from '../bag';
import { foodIncomeOf, registerPotAdditions, takeFromPot } from '../campaign/pot';
import { sendMail } from '../mail';
import { activities } from './registerActivity';
import { onRunEnd, runOf } from './runs';

// Tokens are items that can only be used in one activity. While the activity runs, the player finds them in the pot of
// the idle campaign. Leftover tokens are exchanged for food at the end.

/** Returns the tokens of an activity. The amount of each token is the number that the pot yields per hour. */
export const tokensOf = (code: Code): readonly EntityTriple[] => ActivityRowsLO.get(code)?.tokens ?? [];

registerPotAdditions((player) =>
  [...activities()].flatMap(({ code }) => {
    const run = runOf(player, code);
    const tokensPerHour = tokensOf(code).filter(([, , num]) => num > 0);
    return run && tokensPerHour.length ? { from: run.startDt, until: run.endDt, anHour: tokensPerHour } : [];
  }),
);

/**
 * Returns for how many seconds of food income a leftover token is exchanged. Example: if the pot yields 12 tokens per
 * hour, it needs 300 seconds for each. Players get food for a tenth of this time, so a token is worth 30 seconds.
 */
const getSecondsPerToken = (countPerHour: number): number => HOUR / (countPerHour || DEFAULT_TOKENS_PER_HOUR) / 10;
/** Number of tokens per hour that is used to compute a token's value if the pot doesn't yield any. */
const DEFAULT_TOKENS_PER_HOUR = 12;

onRunEnd((player, { code, line }, { endDt }) => {
  let seconds = 0;
  for (const [type, item, tokensPerHour] of tokensOf(code)) {
    const owned = amountOf(player, type, item);
    pay(player, [[type, item, owned]]);
    seconds += getSecondsPerToken(tokensPerHour) * (owned + takeFromPot(player, item, endDt));
  }
  if (!seconds) return;
  player.push(GetPlayerItemR_Bag_S2C, playerItems(player));
  sendMail(player, {
    key: Mail.EMailTypeActivityExpiredItemReturn,
    propertys: [line.name],
    attachs: foodIncomeOf(player, seconds),
    days: 30,
  });
});
