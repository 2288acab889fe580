import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { Challenge_ServerBoss_C2S } from '#proxy/ServerBossProto';
import { guildOf } from '#sandbox/features/guild/guilds';
import { readMails } from '../readMails';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/**
 * Fights the world boss with the free tries if the player is in a guild. Then claims the mails with the rewards for
 * last week's ranking.
 */
export default (newcomer: SimulatedPlayer): void => {
  const { player, ask } = newcomer;
  if (!guildOf(player)) return;
  player.world.jobs.runDueJobs(player.now);
  for (let i = 0; i < 3; i++) ask(Challenge_ServerBoss_C2S, {});
  readMails(newcomer, Mail.EMailTypeServerBossPlayerHurt, Mail.EMailTypeServerBossGuildHurt);
};
