import { beforeEach } from 'vitest';

/** The client's tests also pass with other servers: `SERVER=Few npm test -- module` and `SERVER=Late …` (see `OwnPushes`). */
const { SERVER } = process.env;
if (SERVER) {
  const { OwnPushes, sendOwnPushes } = await import('./harness/ownPushes');
  beforeEach(() => sendOwnPushes(SERVER === 'Late' ? OwnPushes.Late : OwnPushes.Few));
}
