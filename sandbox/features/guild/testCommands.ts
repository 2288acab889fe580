import { testCommand } from '#sandbox/common/testCommand';
import type { Player } from '#sandbox/core/Player';
import { addBossTries } from './boss';
import { guildForUpdate, guildOf } from './guilds';
import { joinGuild } from './membership';

/** Gives the player more attempts against the guild boss today. */
const addTries = (player: Player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  addBossTries(player, num);
  return [];
};

testCommand('addGuildTranscriptHuntTimes', (player, { times }: { times: number }) => addTries(player, times));
testCommand('addGuildTranscriptChallengeTimes', addTries);

/** Adds the player to a guild, regardless of its requirements. */
testCommand('joinGuild', (player, { id }: { id: number }) => {
  if (guildOf(player)) return '已经加入联盟';
  joinGuild(player, guildForUpdate(player.world, id));
  return [];
});
