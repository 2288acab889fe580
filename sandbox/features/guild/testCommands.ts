import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import type { Player } from '#sandbox/core/Player';
import { addBossTries } from './boss';
import { getGuildForUpdate, guildOf } from './guilds';
import { joinGuild } from './membership';

/** Gives the player more attempts against the guild boss today. */
const addBossAttempts = (player: Player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  addBossTries(player, num);
  return [];
};

registerTestCommand('addGuildTranscriptHuntTimes', (player, { times }: { times: number }) =>
  addBossAttempts(player, times),
);
registerTestCommand('addGuildTranscriptChallengeTimes', addBossAttempts);

/** Adds the player to a guild, regardless of its requirements. */
registerTestCommand('joinGuild', (player, { id }: { id: number }) => {
  if (guildOf(player)) return '已经加入联盟';
  joinGuild(player, getGuildForUpdate(player.world, id));
  return [];
});
