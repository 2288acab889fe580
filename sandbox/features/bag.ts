import * as BagProto from '#proxy/BagProto';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { feature } from '../Feature';
import { type Player, statePart } from '../Player';
import { type Amounts, keepAmounts } from '../trade';

const stacks = statePart('items', (): Amounts => ({}));
keepAmounts(EEntityType_Common_Enum.EEntityTypeItem, 'items', stacks);

export function items(player: Player) {
  const owned = Object.entries(stacks(player)).filter(([, num]) => num > 0);
  return { items: owned.map(([code, num]) => ({ code: Number(code), num })) };
}

export const bag = feature(BagProto, {
  GetPlayerItem: ({ player }) => items(player),
});
