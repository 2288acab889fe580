import { readFileSync } from 'node:fs';
import { build } from 'rolldown';

/** The page's launch settings, with a mini-game host to play with: a page that loads them runs inside it. */
export async function buildMiniGameHost(): Promise<string> {
  const { output } = await build({
    input: 'sandbox/publisher/community/host/host.ts',
    platform: 'browser',
    write: false,
    output: { format: 'iife' },
  });
  return readFileSync('public/agent.js', 'utf8') + output[0].code;
}
