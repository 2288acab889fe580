/** How hard a guild instance is. */
export enum GuildTranscriptCreepEventDifficultyT_GuildTranscript_Enum {
  Lower = 1,
  Middle = 2,
  High = 3,
}
