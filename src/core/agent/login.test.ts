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

let store: Store;
let service: LocalService;
let network: LocalNetwork;
let clock: ManualClock;
let kept: Map<string, string>;
/** Accounts as the settings module keeps them. */
let accounts: List<string>;
let logged: string[];
let heard: [name: string, ...args: unknown[]][];
let stages: string[];
let tips: string[];
/** Requested addresses. */
let asked: URL[];
/** Number of next requests that get no answer. */
let lostAnswers = 0;

beforeEach(() => {
  store = new MemoryStore();
  lostAnswers = 0;
  kept = new Map();
  accounts = new List();
  logged = [];
  clock = new ManualClock();
  useClock(clock);
  stubStorage(kept);
  vi.stubGlobal('agent', { project: 'local', HttpSerever: 'http://local/game_api', AgentCode: 'local', version: '1' });
  Log.setSink((_, values) => logged.push(values.map((value) => JSON.stringify(value) ?? String(value)).join(' ')));
  startService();
  openPage();
});

afterEach(() => {
  clearSingletons();
  vi.unstubAllGlobals();
  Log.setSink(null);
  useClock(null);
});

function startService(): void {
  service = new LocalService({ store, ...buildSettings, log: () => {} });
  network = new LocalNetwork(service.gameServer);
}

/** Starts a new client with the data that the device has stored. */
function openPage(): void {
  clearSingletons();
  [heard, stages, asked, tips] = [[], [], [], []];
  HttpMgr.Ins.client = (address, callback) => {
    asked.push(new URL(address));
    if (lostAnswers-- > 0) network.later(() => callback(new Error('offline')));
    else service.clientOn(network)(address, callback);
  };
  PopMgr.Ins.show = (text) => tips.push(text);
  SocketMgr.Ins.openConnection = (address) => network.open(address);
  GameHooks.Ins.launcher = ProxyLauncher;
  GameHooks.Ins.accountRecords = { userStore: accounts, addAccountRecord: (account) => accounts.add(account) };
  GameHooks.Ins.setLoginStage = (stage) => stages.push(LoginStageType[stage]);
  for (const type of Object.values(AgentEventType)) {
    if (typeof type !== 'number') continue;
    AgentMgr.Ins.addListener(type, (_, args) => heard.push([AgentEventType[type], ...args]));
  }
  AgentConfig.Ins.init();
  AgentMgr.Ins.init();
  step();
}

function step(seconds = 0): void {
  network.deliver();
  UpdateMgr.Ins.onUpdate(seconds);
  network.deliver();
}

const news = () => heard.splice(0).map(([name]) => name);

function register(name = '1767225600000', password?: string): void {
  AgentMgr.Ins.register(name, password);
  step();
}

function login(name: string, password?: string): void {
  AgentMgr.Ins.login(name, password ? { password } : undefined);
  step();
}

function enterGame(): void {
  AgentMgr.Ins.connectLoginServer();
  step();
  AgentMgr.Ins.connectGameServer();
  step();
}

test('a new account enters the game, and the next client finds it again, even after the services have restarted', () => {
  expect(news()).toEqual(['AgentConfigAllLoadDone']);
  register();
  login('1767225600000');
  expect(news()).toEqual(['RegisterSuccess', 'LoginPhpSuccess']);
  AgentMgr.Ins.getPlayerServer();
  step();
  expect(news()).toEqual(['SelectServerChanged', 'GetServerListSuccess', 'GetLastLoginAccountInfoSuccess']);
  expect(AgentMgr.Ins.selectServer?.s_healthStatus).toBe(3);
  enterGame();
  expect(news()).toEqual(['LoginLoginSuccess', 'LoginGameSuccess']);
  expect(AgentMgr.Ins.newRole).toBe(true);
  const secrets = [AgentMgr.Ins.tokenFromPhp, AgentMgr.Ins.session_key, AgentMgr.Ins.loginR!.role!.sessionkey!];

  startService();
  openPage();
  const account = AgentMgr.Ins.getLastLoginAccount();
  expect([account, AgentMgr.Ins.isKnown(account)]).toEqual(['1767225600000', true]);
  login(account);
  expect(AgentMgr.Ins.selectServer?.playerList?.name).toBe('冒险者100001');
  startService();
  enterGame();
  expect(news().slice(-2), 'with a token from before the restart').toEqual(['LoginLoginSuccess', 'LoginGameSuccess']);
  expect(AgentMgr.Ins.newRole).toBe(false);

  const password = asked.find(({ searchParams }) => searchParams.has('password'))!.searchParams.get('password')!;
  secrets.push(password, buildSettings.loginKey, buildSettings.clientPasswd);
  const log = logged.join();
  expect(log).toContain('LoginGameR');
  for (const secret of secrets) {
    expect(secret.length).toBeGreaterThan(6);
    expect(log).not.toContain(secret);
    if (secret !== password) expect(store.load('publisher')).not.toContain(secret);
  }
  expect(store.load('publisher')).not.toContain(password);
});

test('a new account gets a later name if its name is taken', () => {
  register();
  openPage();
  register();
  expect(heard).toContainEqual(['RegisterSuccess', String(clock.now() + 1)]);
});

test("creates a typed account if it is new, and doesn't store its password", () => {
  login('ann', 'typed word');
  expect(heard.pop()).toEqual(['RegisterSuccess', 'ann']);
  login('ann');
  expect(news()).toContain('LoginPhpSuccess');
  openPage();
  expect([AgentMgr.Ins.getLastLoginAccount(), AgentMgr.Ins.isKnown('ann')]).toEqual(['ann', false]);
  login('ann', 'another word');
  expect(heard.pop()).toEqual(['LoginPhpFaild', '账号或密码错误', 'ann']);
  expect(stages).toEqual(['DoLoginFail']);
});

test('retries a refused login before the account counts as new', () => {
  login('ann', 'typed word');
  const { client } = HttpMgr.Ins;
  let refusals = 3;
  HttpMgr.Ins.client = (address, callback) => {
    if (refusals-- > 0) callback(null, '{"success":2}');
    else client(address, callback);
  };
  news();
  login('ann', 'typed word');
  expect(news()).toEqual(['LoginPhpSuccess']);
});

test('signs repeated requests again, and the service refuses changed requests', () => {
  register();
  lostAnswers = 3;
  login('1767225600000');
  expect(news()).toContain('LoginPhpSuccess');
  const signs = asked.slice(-4).map(({ searchParams }) => searchParams.getAll('sign').length);
  expect(signs).toEqual([1, 1, 1, 1]);

  const { client } = HttpMgr.Ins;
  HttpMgr.Ins.client = (address, callback) => client(address.replace('1767225600000', '1767225600001'), callback);
  login('1767225600000');
  expect(heard.at(-1)).toEqual(['LoginPhpFaild', 'php登录失败', '1767225600000']);
});

test("reports that the server list couldn't be loaded", () => {
  AgentMgr.Ins.getServerList();
  expect(tips).toEqual(['无法获取服务器列表，需要先登录']);
  register();
  login('1767225600000');
  news();
  lostAnswers = 1;
  AgentMgr.Ins.getPlayerServer();
  step();
  expect(news()).toEqual(['GetServerListFaild']);
});

test('each kind of connection failure ends with its own stage, and the next attempt works', () => {
  register();
  login('1767225600000');
  AgentMgr.Ins.getPlayerServer();
  step();
  const attempt = (fail: () => void) => {
    [heard, stages] = [[], []];
    fail();
    return [...stages, ...heard.splice(0)];
  };
  const noAnswer = { errorCode: 0 };

  expect(
    attempt(() => {
      network.isStalled = true;
      AgentMgr.Ins.connectLoginServer();
      for (let tries = 0; tries < 3; tries++) {
        step(3);
        step(1);
      }
    }),
  ).toEqual(['CollectLoginServer', 'CollectLoginSocketFaild', ['LoginLoginError', noAnswer]]);
  network.isStalled = false;
  step();

  expect(
    attempt(() => {
      AgentMgr.Ins.tokenFromPhp = 'guessed';
      AgentMgr.Ins.connectLoginServer();
      step();
    }),
  ).toEqual(['CollectLoginServer', 'CollectLoginServerFaild', ['LoginLoginError', { errorCode: 4 }]]);
  expect(tips).toEqual(['账号验证失败']);

  login('1767225600000');
  AgentMgr.Ins.getPlayerServer();
  step();
  enterGame();
  expect(attempt(() => network.cut())).toEqual([['LoginGameError', noAnswer]]);
  enterGame();
  expect(news()).toEqual(['LoginLoginSuccess', 'LoginGameSuccess']);
  expect(attempt(() => AgentMgr.Ins.manualClose())).toEqual([]);
  step();
  expect([news(), network.lines.size]).toEqual([[], 0]);
});
