import { beforeEach } from 'vitest';

// Runs the client's tests with the behaviour of other servers: `SERVER=Few npm test -- module` or `SERVER=Late …` (see
// `OwnPushes`).

const { SERVER } = process.env;
if (SERVER) {
  const { OwnPushes, changeOwnPushes } = await import('./harness/ownPushes');
  beforeEach(() => changeOwnPushes(SERVER === 'Late' ? OwnPushes.Late : OwnPushes.Few));
}
