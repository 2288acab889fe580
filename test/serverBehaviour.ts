import { beforeEach } from 'vitest';

/**
 * Runs the client's tests with the behaviour of other servers: `SERVER=Few npm test -- module` or `SERVER=Late …` (see
 * `OwnPushes`).
 */
const { SERVER } = process.env;
if (SERVER) {
  const { OwnPushes, sendOwnPushes } = await import('./harness/ownPushes');
  beforeEach(() => sendOwnPushes(SERVER === 'Late' ? OwnPushes.Late : OwnPushes.Few));
}
