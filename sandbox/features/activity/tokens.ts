import { ItemLO } from '#config/tables/item';
import { MINUTE } from '#define/Time';
import { ModifyBagP_Bag_S2C } from '#proxy/BagProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Player } from '../../Player';
import { amountOf, pay, type Triple } from '../../trade';
import { inFood, takeFromPot } from '../campaign/pot';
import { post } from '../mail';
import type { Activity, PlayerRun } from './activity';

/** What a token is worth in the end, in seconds of the pot. */
const WORTH = MINUTE;

/**
 * Items of an activity, as `ItemLO` names it, are good for nothing once it is over: whatever is left of them in the bag, in
 * the pot and elsewhere is paid out in food.
 */
export function payOutTokens(player: Player, activity: Activity, run: PlayerRun): void {
  const { code, line, leftOver } = activity;
  const codes = ItemLO.store.getValues().flatMap(({ id, activityCode }) => (activityCode === code ? id : []));
  const inBag = codes
    .map((id): Triple => [Entity.EEntityTypeItem, id, amountOf(player, Entity.EEntityTypeItem, id)])
    .filter(([, , num]) => num > 0);
  const elsewhere = takeFromPot(player, codes, run.endDt) + (leftOver?.(player, run) ?? 0);
  const tokens = inBag.reduce((sum, [, , num]) => sum + num, elsewhere);
  if (tokens === 0) return;
  pay(player, inBag);
  if (inBag.length) player.tell(ModifyBagP_Bag_S2C, {});
  const attachs = inFood(player, [[Entity.EEntityTypeMoney, Money.EPropertyTypeGold, WORTH * tokens]]);
  post(player, { key: Mail.EMailTypeActivityExpiredItemReturn, propertys: [line.name, tokens], attachs, days: 30 });
}
