import { readFileSync } from 'node:fs';
import { build } from 'rolldown';

/**
 * Returns the script with the page's launch settings and a simulated mini-game host. A page that loads it runs inside
 * this host.
 */
export async function buildMiniGameHost(): Promise<string> {
  const { output } = await build({
    input: 'sandbox/publisher/community/host/host.ts',
    platform: 'browser',
    write: false,
    output: { format: 'iife' },
  });
  return readFileSync('public/agent.js', 'utf8') + output[0].code;
}
