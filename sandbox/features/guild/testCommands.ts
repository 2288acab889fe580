import { testCommand } from '#sandbox/common/testCommand';
import type { Player } from '#sandbox/core/Player';
import { giveTries } from './boss';
import { guildOf, openGuild } from './guilds';
import { enter } from './membership';

/** More challenges of the guild's boss today. */
const give = (player: Player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  giveTries(player, num);
  return [];
};

testCommand('addGuildTranscriptHuntTimes', (player, { times }: { times: number }) => give(player, times));
testCommand('addGuildTranscriptChallengeTimes', give);

/** Takes the player into a guild, whatever it asks for. */
testCommand('joinGuild', (player, { id }: { id: number }) => {
  if (guildOf(player)) return '已经加入联盟';
  enter(player, openGuild(player.world, id));
  return [];
});
