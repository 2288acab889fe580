import type { MessageOut } from '#extension/socket/ProtoModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { eachSecond } from '#sandbox/core/moments';
import { madeIds } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';

/** What everybody may know of a player. */
export type Card = MessageOut<typeof BaseInfo_GameDef_S2C>;

type Part = (player: Player, moduleId: Module) => Card;

const parts: Part[] = [];

/**
 * A feature says what it adds to players' cards: `onCard((player) => ({ guild: guildOf(player) }))`. Rankings ask for hundreds
 * of them, so whatever takes long is `remembered`.
 */
export const onCard = (part: Part): void => void parts.push(part);

/** A feature that players fight in names itself: its cards tell how strong their teams for it are. */
export const cardOf = (player: Player, moduleId = Module.Zero): Card =>
  Object.assign({ playerId: player.id }, ...parts.map((part) => part(player, moduleId)));

/** Rankings ask for everybody at once, so after a start the cards of made players get ready bit by bit. */
const READY_A_SECOND = 10;
const ready = new WeakMap<World, number>();

eachSecond((world) => {
  const known = ready.get(world) ?? 0;
  for (const id of madeIds.slice(known, known + READY_A_SECOND)) cardOf(world.findPlayer(id));
  ready.set(world, known + READY_A_SECOND);
});
