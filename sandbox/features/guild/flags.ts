import { clothOf, emblemOf, type FlagPart, isFree } from '#config/guild/flags';
import { GuildAvatarLO, GuildIconLO } from '#config/tables/guild';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { keep } from '#sandbox/common/trade';
import { ErrorCode, Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { GuildError } from '#sandbox/refusals/guild';

/** The parts of flags that a player has won; they stay his in every guild. */
export const trophies = statePart('guildFlags', () => ({ parts: [] as number[] }));

const has = (player: Player, row: FlagPart | undefined): boolean =>
  row !== undefined && (isFree(row) || trophies(player).parts.includes(row.id));

const keepParts = (type: Entity, find: (code: number) => FlagPart | undefined): void =>
  keep(type, {
    count: (player, code) => (has(player, find(code)) ? 1 : 0),

    add(player, code, _num, reward) {
      if (has(player, find(code))) return;
      trophies(player).parts.push(code);
      reward.summonerDermas ??= [];
      reward.summonerDermas.push({ code });
    },

    take() {
      throw new Error('Nobody pays with flags');
    },
  });
keepParts(Entity.EEntityTypeGuildIcon, (code) => GuildIconLO.get(code));
keepParts(Entity.EEntityTypeGuildAvatar, (code) => GuildAvatarLO.get(code));

interface Flag {
  readonly icon: string;
  readonly avatar: string;
}

/** Refuses what the player hasn't won. What the guild has on its flag may stay there, whoever brought it. */
export function checkFlag(player: Player, { icon, avatar }: Flag, now?: Flag): void {
  const [cloth, emblem] = [clothOf(icon), emblemOf(avatar)];
  if (!cloth || !emblem) throw new Refusal(ErrorCode.DamagedRequest);
  const isOwned = (icon === now?.icon || has(player, cloth)) && (avatar === now?.avatar || has(player, emblem));
  if (!isOwned) throw new Refusal(GuildError.FlagNotOwned);
}
