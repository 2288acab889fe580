import { GuildTranscriptLO } from '#config/tables/guild';
import {
  GuildDevote_Guild_C2S,
  GuildOperation_Guild_C2S,
  EGuildOperationType_Guild_Enum as Operation,
} from '#proxy/GuildProto';
import { ChallengeGuildTranscript_GuildTranscript_C2S } from '#proxy/GuildTranscriptProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { guildOf } from '#sandbox/features/guild/guilds';
import { searchGuilds } from '#sandbox/features/guild/membership';
import { runMissedRobotActions } from '#sandbox/features/guild/robotActions';
import { withSeed } from '../randomSeed';
import { readMails } from '../readMails';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Joins the first guild that accepts everyone, signs in there, and fights its boss with the free tries. */
export default (newcomer: SimulatedPlayer): void => withSeed('guild', () => playGuild(newcomer));

function playGuild(newcomer: SimulatedPlayer): void {
  const { player, ask } = newcomer;
  if (!guildOf(player))
    ask(GuildOperation_Guild_C2S, { operationType: Operation.Join, id: searchGuilds(player, '')[0].id });
  const guild = guildOf(player)!;
  ask(GuildDevote_Guild_C2S, {});
  for (let i = 0; i < 3; i++) {
    runMissedRobotActions(player.world, guild);
    const id = guild.killedId + 1;
    if (GuildTranscriptLO.get(id)) ask(ChallengeGuildTranscript_GuildTranscript_C2S, { id });
  }
  readMails(newcomer, Mail.EMailTypeGuildKillReward, Mail.EMailTypeGuildBossHurt);
}
