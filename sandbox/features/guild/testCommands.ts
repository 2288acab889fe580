import type { Player } from '../../Player';
import { testCommand } from '../../testCommand';
import { giveTries } from './boss';

/** More challenges of the guild's boss today. */
const give = (player: Player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  giveTries(player, num);
  return [];
};

testCommand('addGuildTranscriptHuntTimes', (player, { times }: { times: number }) => give(player, times));
testCommand('addGuildTranscriptChallengeTimes', give);
