import { buildMiniGameHost } from './miniGameHost';
import type { ServeOptions } from './serveGame';

/** Reads the options of a server from environment variables. */
export async function readServerOptions(): Promise<Partial<ServeOptions>> {
  const { HOST, PAGE_ORIGIN, TEST_COMMANDS, SWITCHES, STAGE, ACTIVITIES, GUILD_WARS, MINI_GAME_HOST } = process.env;
  const allowTests = TEST_COMMANDS === '1';
  return {
    host: HOST || undefined,
    pageOrigin: PAGE_ORIGIN,
    allowTests,
    switches: [...(allowTests ? ['OpenGM:1'] : []), ...(SWITCHES?.match(/\S+/g) ?? [])],
    stage: Number(STAGE ?? 1),
    hasAllActivities: ACTIVITIES === 'all',
    hasQuickWars: GUILD_WARS === 'quick',
    miniGameHost: MINI_GAME_HOST === '1' ? await buildMiniGameHost() : undefined,
  };
}
