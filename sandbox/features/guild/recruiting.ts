import { canAnswerApplications } from '#config/guild/positions';
import { MINUTE } from '#define/Time';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { audienceOf } from '#sandbox/common/audiences';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { GuildError } from '#sandbox/errors/guild';
import { sendChatMessage } from '../chat/sendChatMessage';
import { getPositionInGuild, requireOwnGuild } from './guilds';

/** Seconds between two recruiting messages of a guild. */
const RECRUITING_INTERVAL = 5 * MINUTE;

/** Sends the guild's recruiting message to the world chat, with a link to join. */
export function sendRecruitingMessage(player: Player): void {
  const guild = requireOwnGuild(player);
  if (!canAnswerApplications(getPositionInGuild(guild, player.id))) throw new RequestError(GuildError.NotAllowed);
  if (player.now < guild.calledDt + RECRUITING_INTERVAL) throw new RequestError(GuildError.RecruitedLately);
  guild.calledDt = player.now;
  const link = { type: Entity.EEntityTypeGuild, id: guild.id, text: `加入${guild.name}` };
  const channel = Channel.EChatChannelTypeWorld;
  sendChatMessage(player, channel, audienceOf(player, channel)!, guild.inviteContent, [link]);
}
