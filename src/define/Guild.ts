import { GuildTranscriptCreepEventDifficultyT_GuildTranscript_Enum as Difficulty } from '#proxy/GuildTranscriptProto';

export const GUILD_INSTANCE_SCORE: Readonly<Record<number, string>> = { 1: 'SS', 2: 'S', 3: 'A', 4: 'B', 5: 'C' };

export const GUILD_INSTANCE_Difficulty: Readonly<Record<number, string>> = {
  [Difficulty.Lower]: '普通',
  [Difficulty.Middle]: '困难',
  [Difficulty.High]: '地狱',
};
