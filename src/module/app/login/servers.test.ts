import { afterEach, expect, test } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentMgr } from '#core/agent/AgentMgr';
import type { ServerRecord } from '#core/agent/servers';
import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import { listServers } from '#sandbox/publisher/servers';
import { GameHarness } from '#test/harness/createGameHarness';
import type { ServerEntry } from './LoginServerItem';
import { LoginServersPanel } from './LoginServersPanel';

let game: GameHarness;
afterEach(() => game.end());

const SMOOTH_STATUS = 2;
const NEW_STATUS = 3;
const MAINTENANCE_STATUS = 4;

/** Makes the server list return the health that `healthOf` gives for each server. */
function fakeServerHealth(healthOf: (server: ServerRecord) => number): void {
  const servers = listServers(() => undefined);
  const answer = JSON.stringify(servers.map((server) => ({ ...server, s_healthStatus: healthOf(server) })));
  game.fakeAnswer = (address) => (address.includes('ServerList') ? answer : undefined);
}

test.each([
  ['no server is new', SMOOTH_STATUS],
  ['the new servers are under maintenance', MAINTENANCE_STATUS],
])('if %s, a new player chooses a server and enters it', async (_, health) => {
  game = new GameHarness();
  fakeServerHealth(({ s_healthStatus }) => (s_healthStatus === NEW_STATUS ? health : s_healthStatus));
  await game.waitUntil('the servers are listed', () => AgentMgr.Ins._allServerData.length > 0);
  await game.waitForLoading();
  game.tap('btn_sure');
  await game.waitUntilOpen('LoginServersPanel');
  const list = game.find('scr_serverList').getComponent(ScrollerListComponent)!;
  const openServerIndex = ([...list.dataProvider] as ServerEntry[]).findIndex(
    ({ info }) => info.s_healthStatus === SMOOTH_STATUS,
  );
  await game.tapAndWait(list.getItemByIndex(openServerIndex)!);
  game.tap('gp_start');
  await game.waitUntil('the game has started', () => game.startCount > 0);
});

test('a tap enters the server after its maintenance has ended', async () => {
  game = new GameHarness();
  await game.waitUntil('a server is chosen', () => AgentMgr.Ins.selectServer !== undefined);
  await game.waitForLoading();
  AgentMgr.Ins.selectServer = { ...AgentMgr.Ins.selectServer!, s_healthStatus: MAINTENANCE_STATUS };
  game.tap('btn_sure');
  await game.waitUntilOpen('MaintainedTipsDialogView');
  await game.tapAndWait('btn_cancel');
  game.tap('gp_start');
  await game.waitUntil('the game has started', () => game.startCount > 0);
});

test('the chosen server group stays selected when the server list arrives late', async () => {
  game = new GameHarness(['CloseAutoLogin:1']);
  await game.waitUntil('a server is chosen', () => AgentMgr.Ins.selectServer !== undefined);
  await game.waitForLoading();
  UIMgr.Ins.open(LoginServersPanel, UILayerType.View);
  await game.waitUntilOpen('LoginServersPanel');
  await game.waitForLoading();
  const [areas, servers] = ['list_area', 'scr_serverList'].map(
    (name) => game.find(name).getComponent(ScrollerListComponent)!,
  );
  await game.tapAndWait(areas.getItemByIndex(areas.dataProvider.length - 1)!);
  const shown = () => (servers.dataProvider as ServerEntry[]).map(({ info }) => info.s_id);
  const chosen = shown();
  AgentMgr.Ins.getServerList();
  await game.waitForLoading();
  expect(shown()).toEqual(chosen);
});
