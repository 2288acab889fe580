/*
 * Runs the real login code against a local service and a simulated network, from the registration
 * to the game server. `startClient` and `startService` replace one side each, while `store`,
 * `deviceStorage` and `accounts` survive, which is how the tests imitate restarts. Nothing moves
 * by itself: an action only queues its messages, and `step` delivers them and advances the timers.
 * The client's callbacks write events, stages, tips and addresses into shared arrays, which the
 * tests compare.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Log } from '#engine/base/Log';
import { ManualClock, useClock } from '#engine/frame/Clock';
import { clearSingletons } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import { HttpMgr } from '#extension/http/HttpMgr';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { MemoryStore, type Store } from '#sandbox/core/Store';
import { LocalNetwork } from '#sandbox/LocalNetwork';
import { LocalService } from '#sandbox/publisher/LocalService';
import { stubStorage } from '#test/harness/stubStorage';
import { ProxyLauncher } from '../../ProxyLauncher';
import { PopMgr } from '../tip/PopMgr';
import { AgentConfig } from './AgentConfig';
import { AgentEventType } from './AgentEventType';
import { AgentMgr } from './AgentMgr';
import { buildSettings } from './buildSettings';
import { GameHooks } from './GameHooks';
import { LoginStageType } from './LoginStageType';

/**
 * Data of the service. It outlives `startService`, so accounts are still known after a restart.
 */
let store: Store;
let service: LocalService;
let network: LocalNetwork;
let clock: ManualClock;
let deviceStorage: Map<string, string>;
/** Accounts as the settings module keeps them. */
let accounts: List<string>;
let logLines: string[];
let receivedEvents: [name: string, ...args: unknown[]][];
let loginStages: string[];
let shownTips: string[];
/** Requested addresses. */
let requestedUrls: URL[];
/** Number of requests that will get no answer, starting with the next one. */
let lostAnswers = 0;

beforeEach(() => {
  store = new MemoryStore();
  lostAnswers = 0;
  deviceStorage = new Map();
  accounts = new List();
  logLines = [];
  clock = new ManualClock();
  useClock(clock);
  stubStorage(deviceStorage);
  vi.stubGlobal('agent', { project: 'local', HttpSerever: 'http://local/game_api', AgentCode: 'local', version: '1' });
  // Writes out whole objects, so a secret nested in a logged message would be found too.
  // `JSON.stringify` returns undefined for values such as functions, hence the fallback.
  Log.setSink((_, values) => logLines.push(values.map((value) => JSON.stringify(value) ?? String(value)).join(' ')));
  // The service has to come first, because `startClient` ends with a `step`, which needs
  // `network`.
  startService();
  startClient();
});

afterEach(() => {
  clearSingletons();
  vi.unstubAllGlobals();
  Log.setSink(null);
  useClock(null);
});

/**
 * Also works while a client is running: the client's callbacks read `service` and `network` at
 * each call and so reach the new ones.
 */
function startService(): void {
  service = new LocalService({ store, ...buildSettings, log: () => {} });
  network = new LocalNetwork(service.gameServer);
}

/** Starts a new client with the data that the device has stored. */
function startClient(): void {
  clearSingletons();
  [receivedEvents, loginStages, requestedUrls, shownTips] = [[], [], [], []];
  // The counter drops with each request, so 3 makes the next three fail and lets the fourth
  // through. The failure is queued and arrives with `step`, like an answer from the network.
  HttpMgr.Ins.client = (address, callback) => {
    requestedUrls.push(new URL(address));
    if (lostAnswers-- > 0) network.enqueue(() => callback(new Error('offline')));
    else service.createHttpClient(network)(address, callback);
  };
  PopMgr.Ins.show = (text) => shownTips.push(text);
  SocketMgr.Ins.openConnection = (address) => network.open(address);
  GameHooks.Ins.proxyLauncher = ProxyLauncher;
  GameHooks.Ins.accountRecords = { userStore: accounts, addAccountRecord: (account) => accounts.add(account) };
  GameHooks.Ins.setLoginStage = (stage) => loginStages.push(LoginStageType[stage]);
  for (const type of Object.values(AgentEventType)) {
    // A numeric enum also lists its names as values; only the numbers are event types.
    if (typeof type !== 'number') continue;
    AgentMgr.Ins.addListener(type, (_, args) => receivedEvents.push([AgentEventType[type], ...args]));
  }
  // The listeners above have to be registered by now, or the tests would miss the events of the
  // start.
  AgentConfig.Ins.init();
  AgentMgr.Ins.init();
  step();
}

/**
 * Delivers twice, because the update can send new messages, whose answers should arrive within the
 * same step.
 */
function step(seconds = 0): void {
  network.deliver();
  UpdateMgr.Ins.onUpdate(seconds);
  network.deliver();
}

/**
 * Empties the list, so the next call returns only later events.
 */
const takeEventNames = () => receivedEvents.splice(0).map(([name]) => name);

function register(name = '1767225600000', password?: string): void {
  AgentMgr.Ins.register(name, password);
  step();
}

/**
 * Without a password, the client has to find the account's password or token itself.
 */
function login(name: string, password?: string): void {
  AgentMgr.Ins.login(name, password ? { password } : undefined);
  step();
}

/**
 * The step in between delivers the login server's answer, whose session key the game server's
 * login needs.
 */
function enterGame(): void {
  AgentMgr.Ins.connectLoginServer();
  step();
  AgentMgr.Ins.connectGameServer();
  step();
}

test('a new account enters the game, and the next client finds it again, even after the services have restarted', () => {
  expect(takeEventNames()).toEqual(['AgentConfigAllLoadDone']);
  register();
  login('1767225600000');
  expect(takeEventNames()).toEqual(['RegisterSuccess', 'LoginPhpSuccess']);
  AgentMgr.Ins.getPlayerServer();
  step();
  expect(takeEventNames()).toEqual(['SelectServerChanged', 'GetServerListSuccess', 'GetLastLoginAccountInfoSuccess']);
  expect(AgentMgr.Ins.selectServer?.s_healthStatus).toBe(3);
  enterGame();
  expect(takeEventNames()).toEqual(['LoginLoginSuccess', 'LoginGameSuccess']);
  expect(AgentMgr.Ins.newRole).toBe(true);
  // Read now, because `startClient` discards the `AgentMgr` that holds them.
  const secrets = [AgentMgr.Ins.tokenFromPhp, AgentMgr.Ins.session_key, AgentMgr.Ins.loginR!.role!.sessionkey!];

  startService();
  startClient();
  const account = AgentMgr.Ins.getLastLoginAccount();
  expect([account, AgentMgr.Ins.hasCredentials(account)]).toEqual(['1767225600000', true]);
  login(account);
  expect(AgentMgr.Ins.selectServer?.playerList?.name).toBe('冒险者100001');
  // Restarts the service between the login and the connection, so the token has to be accepted by
  // an instance that didn't issue it.
  startService();
  enterGame();
  expect(takeEventNames().slice(-2), 'with a token from before the restart').toEqual([
    'LoginLoginSuccess',
    'LoginGameSuccess',
  ]);
  expect(AgentMgr.Ins.newRole).toBe(false);

  // Takes the generated password from the second client's login, as `startClient` has emptied the
  // list of addresses.
  const password = requestedUrls
    .find(({ searchParams }) => searchParams.has('password'))!
    .searchParams.get('password')!;
  secrets.push(password, buildSettings.loginKey, buildSettings.clientPasswd);
  const log = logLines.join();
  expect(log).toContain('LoginGameR');
  for (const secret of secrets) {
    // A very short value could turn up in the log by chance, which would make the next check
    // meaningless.
    expect(secret.length).toBeGreaterThan(6);
    expect(log).not.toContain(secret);
    if (secret !== password) expect(store.load('publisher')).not.toContain(secret);
  }
  expect(store.load('publisher')).not.toContain(password);
});

test('a new account gets a later name if its name is taken', () => {
  register();
  startClient();
  // The new client asks for the same default name, which the service already knows from the first
  // registration.
  register();
  expect(receivedEvents).toContainEqual(['RegisterSuccess', String(clock.now() + 1)]);
});

test('creates an account if the player typed a new name, and does not store the typed password', () => {
  login('ann', 'typed word');
  expect(receivedEvents.pop()).toEqual(['RegisterSuccess', 'ann']);
  // Works without a password because the typed one is kept until the client restarts.
  login('ann');
  expect(takeEventNames()).toContain('LoginPhpSuccess');
  startClient();
  expect([AgentMgr.Ins.getLastLoginAccount(), AgentMgr.Ins.hasCredentials('ann')]).toEqual(['ann', false]);
  login('ann', 'another word');
  expect(receivedEvents.pop()).toEqual(['LoginPhpFaild', '账号或密码错误', 'ann']);
  expect(loginStages).toEqual(['DoLoginFail']);
});

test('retries a refused login several times before it treats the account as new', () => {
  login('ann', 'typed word');
  const { client } = HttpMgr.Ins;
  // The replaced client answers three requests as if the account didn't exist, and the fourth
  // reaches the service. A registration in between would add an event to the expected list.
  let remainingRefusals = 3;
  HttpMgr.Ins.client = (address, callback) => {
    if (remainingRefusals-- > 0) callback(null, '{"success":2}');
    else client(address, callback);
  };
  takeEventNames();
  login('ann', 'typed word');
  expect(takeEventNames()).toEqual(['LoginPhpSuccess']);
});

test('repeated requests get a new signature, and the service refuses requests that were changed', () => {
  register();
  lostAnswers = 3;
  login('1767225600000');
  expect(takeEventNames()).toContain('LoginPhpSuccess');
  // The last four requests are the three lost ones and the answered one. A repeat that added its
  // signature to already signed parameters would contain `sign` twice.
  const signatureCounts = requestedUrls.slice(-4).map(({ searchParams }) => searchParams.getAll('sign').length);
  expect(signatureCounts).toEqual([1, 1, 1, 1]);

  const { client } = HttpMgr.Ins;
  // Changes the account name after the request was signed, so the signature no longer matches the
  // parameters.
  HttpMgr.Ins.client = (address, callback) => client(address.replace('1767225600000', '1767225600001'), callback);
  login('1767225600000');
  expect(receivedEvents.at(-1)).toEqual(['LoginPhpFaild', 'php登录失败', '1767225600000']);
});

test("reports that the server list couldn't be loaded", () => {
  AgentMgr.Ins.getServerList();
  expect(shownTips).toEqual(['无法获取服务器列表，需要先登录']);
  register();
  login('1767225600000');
  takeEventNames();
  // One lost answer is enough here, whereas the login above survives three.
  lostAnswers = 1;
  AgentMgr.Ins.getPlayerServer();
  step();
  expect(takeEventNames()).toEqual(['GetServerListFaild']);
});

test('each kind of connection failure ends with its own stage, and the next attempt works', () => {
  register();
  login('1767225600000');
  AgentMgr.Ins.getPlayerServer();
  step();
  // Returns the stages as strings, followed by the events as arrays, regardless of the order in
  // which they happened.
  const runAttempt = (fail: () => void) => {
    [receivedEvents, loginStages] = [[], []];
    fail();
    return [...loginStages, ...receivedEvents.splice(0)];
  };
  const noAnswer = { errorCode: 0 };

  expect(
    runAttempt(() => {
      network.isStalled = true;
      AgentMgr.Ins.connectLoginServer();
      // Each round gives an attempt three seconds to fail and then one second for the retry delay.
      // After the third round no attempt is left, so the failure is reported once.
      for (let tries = 0; tries < 3; tries++) {
        step(3);
        step(1);
      }
    }),
  ).toEqual(['CollectLoginServer', 'CollectLoginSocketFaild', ['LoginLoginError', noAnswer]]);
  network.isStalled = false;
  step();

  expect(
    runAttempt(() => {
      AgentMgr.Ins.tokenFromPhp = 'guessed';
      AgentMgr.Ins.connectLoginServer();
      step();
    }),
  ).toEqual(['CollectLoginServer', 'CollectLoginServerFaild', ['LoginLoginError', { errorCode: 4 }]]);
  // The failed connection before this attempt had error code 0 and therefore showed no tip.
  expect(shownTips).toEqual(['账号验证失败']);

  // Signs in again to replace the invalid token.
  login('1767225600000');
  AgentMgr.Ins.getPlayerServer();
  step();
  enterGame();
  // The player is already in the game, so the loss sends an event but sets no login stage.
  expect(runAttempt(() => network.breakConnections())).toEqual([['LoginGameError', noAnswer]]);
  enterGame();
  expect(takeEventNames()).toEqual(['LoginLoginSuccess', 'LoginGameSuccess']);
  // A close that the client asks for isn't an error, so no event may follow, not even after the
  // next step has delivered what was left.
  expect(runAttempt(() => AgentMgr.Ins.manualClose())).toEqual([]);
  step();
  expect([takeEventNames(), network.connections.size]).toEqual([[], 0]);
});
