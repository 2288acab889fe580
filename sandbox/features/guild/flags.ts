import { type FlagPart, flagBackgroundOf, flagEmblemOf, isFreeFlagPart } from '#config/guild/flags';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { registerStore } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { GuildError } from '#sandbox/errors/guild';

/** Flag parts that the player has won. They can be used in every guild. */
export const wonFlagParts = playerState('guildFlags', () => ({ parts: [] as number[] }));

const hasFlagPart = (player: Player, row: FlagPart | undefined): boolean =>
  row !== undefined && (isFreeFlagPart(row) || wonFlagParts(player).parts.includes(row.id));

const registerFlagStore = (type: Entity, findPart: (code: number) => FlagPart | undefined): void =>
  registerStore(type, {
    count: (player, code) => (hasFlagPart(player, findPart(code)) ? 1 : 0),

    add(player, code, _num, reward) {
      if (hasFlagPart(player, findPart(code))) return;
      wonFlagParts(player).parts.push(code);
      reward.summonerDermas ??= [];
      reward.summonerDermas.push({ code });
    },

    take() {
      throw new Error("Flag parts can't be used as a price");
    },
  });
registerFlagStore(Entity.EEntityTypeGuildIcon, (code) => GuildIconLO.get(code));
registerFlagStore(Entity.EEntityTypeGuildAvatar, (code) => GuildAvatarLO.get(code));

interface Flag {
  readonly icon: string;
  readonly avatar: string;
}

/**
 * Throws a request error if the player hasn't won the parts of a new flag. Parts of the guild's current flag are always
 * allowed.
 */
export function requireOwnedFlagParts(player: Player, { icon, avatar }: Flag, currentFlag?: Flag): void {
  const [cloth, emblem] = [flagBackgroundOf(icon), flagEmblemOf(avatar)];
  if (!cloth || !emblem) throw new RequestError(ErrorCode.DamagedRequest);
  const isOwned =
    (icon === currentFlag?.icon || hasFlagPart(player, cloth)) &&
    (avatar === currentFlag?.avatar || hasFlagPart(player, emblem));
  if (!isOwned) throw new RequestError(GuildError.FlagNotOwned);
}
