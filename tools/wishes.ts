import type { LocalServiceOptions } from '#sandbox/publisher/LocalService';
import { buildMiniGameHost } from './miniGameHost';

/** What whoever starts a server may set for it. */
export async function readWishes(): Promise<Partial<LocalServiceOptions>> {
  const { TEST_COMMANDS, SWITCHES, STAGE, ACTIVITIES, GUILD_WARS, MINI_GAME_HOST } = process.env;
  const allowTests = TEST_COMMANDS === '1';
  return {
    allowTests,
    switches: [...(allowTests ? ['OpenGM:1'] : []), ...(SWITCHES?.match(/\S+/g) ?? [])],
    stage: Number(STAGE ?? 1),
    hasAllActivities: ACTIVITIES === 'all',
    hasQuickWars: GUILD_WARS === 'quick',
    miniGameHost: MINI_GAME_HOST === '1' ? await buildMiniGameHost() : undefined,
  };
}
