import { BroadcastLO } from '#config/tables/notice';
import type { BROADCAST } from '#define/Chat';
import { NewMessageP_Chat_S2C } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { profileOf } from '../player/toPlayerInfo';
import { WORLD_CHAT_KEY } from './channels';
import { storeMessage, toMessages } from './storedMessages';

/** Value in the text of a broadcast: an entity by type and code, or a text. */
type BroadcastValue = readonly [type: Entity, code: number, ...more: unknown[]] | string | number;

/**
 * Tells all players what a player has done: `broadcast(player, BROADCAST.LegendRecruited, [Entity.EEntityTypeHero,
 * code])`. The text is in the row of `BroadcastLO`: {0} stands for the player, {1} for the first value.
 */
export function broadcast(player: Player, type: BROADCAST, ...values: readonly BroadcastValue[]): void {
  const { world } = player;
  const row = BroadcastLO.get(type);
  if (!row?.isOpen) return;
  const valueRecords = values.map((value) =>
    typeof value === 'object' ? { type: value[0], id: value[1] } : { text: String(value) },
  );
  const storedMessage = storeMessage(world, WORLD_CHAT_KEY, {
    channelType: Number(row.channel),
    broadcastId: type,
    values: [{ type: Entity.EEntityTypePlayer, id: player.id, text: profileOf(player).name }, ...valueRecords],
  });
  const [message] = toMessages(world, [storedMessage]);
  world.push(world.onlinePlayers, NewMessageP_Chat_S2C, { message });
}
