import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { hero, item } from '#content/tables/items';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import { LoginProxy } from '#core/agent/LoginProxy';
import { JumpMgr } from '#core/jump/JumpMgr';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '#extension/base/singleton';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType } from '#extension/socket/SocketStatus';
import { WebSocketConnection } from '#extension/socket/WebSocketConnection';
import { TestProxy } from '#module/app/testing/TestProxy';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type {
  GetLoginGameCommonInfoR_LoginGame_S2C,
  LoginGameR_LoginGame_S2C,
  PingR_LoginGame_S2C,
} from '#proxy/LoginGameProto';
import type { LoginR_Login_S2C } from '#proxy/LoginProto';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { FileStore, MemoryStore } from '#sandbox/core/Store';
import { LoginError } from '#sandbox/errors/login';
import { toPlayerInfo } from '#sandbox/features/player/toPlayerInfo';
import { ProxyLauncher } from '../src/ProxyLauncher';
import { GameServer, type GameServerOptions } from './GameServer';
import { LocalNetwork } from './LocalNetwork';
import { attachSockets } from './sockets';

const MORNING = Date.UTC(2026, 11, 25, 1);
const DAY = 86_400_000;

let now = MORNING;
let network: LocalNetwork;
let logLines: string[];

function startServer(options: Partial<GameServerOptions> = {}): GameServer {
  const server = new GameServer({
    store: new MemoryStore(),
    clock: () => now,
    signKey: 'key',
    log: () => {},
    ...options,
  });
  network = new LocalNetwork(server);
  return server;
}

beforeEach(() => {
  now = MORNING;
  logLines = [];
  Log.setSink((_, values) => logLines.push(values.map((value) => JSON.stringify(value)).join(' ')));
  // Replaces the function that opens views, because this test has no views.
  vi.spyOn(JumpMgr.Ins, 'jumpTo').mockReturnValue(false);
  SocketMgr.Ins.openConnection = (address) => network.open(address);
  SocketMgr.Ins.host = { getSignKey: () => 'key', customReportError: () => {} };
});

afterEach(() => {
  SocketMgr.Ins.close();
  vi.restoreAllMocks();
  clearSingletons();
  Log.setSink(null);
});

function connect(): void {
  SocketMgr.Ins.init('local', ProxyLauncher);
  SocketMgr.Ins.connect();
  network.deliver();
}

/** Sends a request and returns its answer. */
function ask<M>(request: (cache: [(answer: M) => void]) => void): M {
  let answer: M | undefined;
  request([
    (message) => {
      answer = message;
    },
  ]);
  network.deliver();
  expect(answer).toBeDefined();
  return answer!;
}

const login = (username: string, serverId = 1) =>
  ask<LoginR_Login_S2C>((cache) =>
    LoginProxy.Ins.LoginRequest({ username, serverId, token: 'secret-token', clientPasswd: 'secret-word' }, cache),
  );

const loginGame = (role: LoginR_Login_S2C['role'], key = role?.sessionkey) =>
  ask<LoginGameR_LoginGame_S2C>((cache) =>
    LoginGameProxy.Ins.LoginGameRequest({ playerId: role?.playerId, sessionkey: key }, cache),
  );

const enterGame = () =>
  ask<GetLoginGameCommonInfoR_LoginGame_S2C>((cache) => LoginGameProxy.Ins.GetLoginGameCommonInfoRequest(cache));

const addGold = (num: number) =>
  TestProxy.Ins.MakeTestOperRequest({ cmd: 'AddRewards', extra: JSON.stringify({ rewards: `[[1, 2, ${num}]]` }) });

test('players keep their data after a restart of the server', () => {
  const folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  startServer({ store: new FileStore(folder), allowTests: true });
  connect();
  const firstLogin = login('ann');
  expect(firstLogin).toMatchObject({ newRole: true, role: { playerId: 100_001 } });
  expect(loginGame(firstLogin.role)).toMatchObject({ isCreated: false, serverOpenDt: MORNING / 1000 });
  expect(ask<PingR_LoginGame_S2C>((cache) => LoginGameProxy.Ins.PingRequest(cache)).serverDtMs).toBe(MORNING);

  const data = enterGame();
  expect(data.err).toBeUndefined();
  expect(data.playerInfo?.info).toMatchObject({ playerId: 100_001, level: 1, createDt: MORNING / 1000 });
  expect(data.playerInfo?.playerMoney?.money?.getArray()).toEqual([1000, 8000, 0]);
  expect(data.playerItem?.items?.length).toBeGreaterThan(0);
  expect(data.hangUpSystemInfo).toMatchObject({
    hangUpInfo: { hangUpLGDt: MORNING / 1000 },
    challengeInfo: { round: 1 },
  });
  const [hero] = data.heroInfo!.heroList!;
  expect([hero.pos, hero.attr!.length > 0, hero.fightCap! > 0]).toEqual([1, true, true]);
  expect(data.heroCommonInfo?.info?.historyList?.get(0)?.code).toBe(hero.code);
  for (const part of [
    data.equipInfo,
    data.userGashaponInfos?.infos,
    data.summonerInfo?.info,
    data.taskInfo?.dailyTask,
  ]) {
    expect(part).toBeDefined();
  }
  addGold(5);
  network.deliver();

  now += DAY;
  startServer({ store: new FileStore(folder), stage: 60 });
  connect();
  const secondLogin = login('ann');
  expect(secondLogin).toMatchObject({ newRole: false, role: { playerId: 100_001 } });
  loginGame(secondLogin.role);
  const reloadedData = enterGame();
  expect(reloadedData.playerInfo?.playerMoney?.money?.getArray()).toEqual([1000, 8005, 0]);
  expect(reloadedData.playerInfo?.info).toMatchObject({ createDt: MORNING / 1000, level: 15 });
  expect(reloadedData.hangUpSystemInfo?.challengeInfo?.sectionId).toBe(60);
  expect(reloadedData.heroInfo?.heroList?.get(0)?.uuid).toBe(hero.uuid);

  new FileStore(folder);
  const files = readdirSync(folder).filter((name) => !name.startsWith('moments-'));
  expect(files.sort()).toEqual(['accounts.json', 'player-100001.json']);
  rmSync(folder, { recursive: true });
  const log = logLines.join();
  expect(log).toContain('LoginR');
  for (const secret of ['secret-', firstLogin.role!.sessionkey!, secondLogin.role!.sessionkey!])
    expect(log).not.toContain(secret);
});

test('loads a save from before heroes had levels, and pays the rewards that passed stages have got since then', () => {
  const store = new MemoryStore();
  startServer({ store });
  connect();
  login('ann');
  const heroes = ['retriever_guard', 'husky_page', 'corgi_rookie', 'retriever_guard'].map((id, i) => ({
    uuid: `100001-${i + 1}`,
    code: hero(id)[1],
    pos: i + 1,
    level: 1,
    sectionLevel: 0,
    starLevel: 1,
    awakeLevel: 0,
    dermaCode: 0,
  }));
  const oldSave = {
    heroes: { heroes, history: [heroes[0].code], lastUuid: 4 },
    summoner: { level: 1, sectionLevel: 0, dermaCode: 0 },
    hangUp: { sectionId: 12, round: 1, collectedDt: 0, limit: 9, lastFight: 3, openFight: 'x', lives: { 1101: 0 } },
  };
  store.save(new Map([['player-100001', JSON.stringify(oldSave)]]));

  const restartAndLogIn = () => {
    startServer({ store });
    connect();
    loginGame(login('ann').role);
    const { heroInfo, summonerInfo, playerItem, playerInfo } = enterGame();
    return {
      places: heroInfo?.heroList?.map(({ uuid, pos }) => `${uuid} ${pos}`),
      leaderSkills: summonerInfo?.info?.battleSkills?.length,
      medals: playerItem?.items?.find(({ code }) => code === item('medal')[1])?.num,
      money: playerInfo?.playerMoney?.money?.getArray(),
    };
  };
  const firstLogin = restartAndLogIn();
  expect(firstLogin).toEqual({
    places: ['100001-1 1', '100001-2 2', '100001-3 3', '100001-4 4', '100001-5 0', '100001-6 0'],
    leaderSkills: 4,
    medals: 12,
    money: [0, 0, 0],
  });
  expect(restartAndLogIn(), 'once').toEqual(firstLogin);
});

test('refuses unauthorized requests, and changes nothing', () => {
  const errorCodes: number[] = [];
  class ErrorParser {
    error(_module: number, _command: number, code: number): void {
      errorCodes.push(code);
    }
  }
  startServer({ isToken: (username) => username !== 'thief' });
  SocketMgr.Ins.init('local', ProxyLauncher, ErrorParser);
  connect();
  expect(enterGame().err, 'before the login').toBe(ErrorCode.NotLoggedIn);
  expect(login('thief').err).toBe(ErrorCode.WrongPassword);
  for (const serverId of [0, 6]) expect(login('ann', serverId).err).toBe(LoginError.NoSuchServer);
  const { role } = login('ann');
  expect(loginGame(role, 'guessed').err).toBe(ErrorCode.SessionExpired);
  loginGame(role);
  addGold(5);
  network.deliver();
  expect(errorCodes).toEqual([ErrorCode.TestsOff]);
  expect(enterGame().playerInfo?.playerMoney?.money?.get(1)).toBe(8000);

  SocketMgr.Ins.host = { getSignKey: () => 'another key', customReportError: () => {} };
  connect();
  expect(login('ann').err).toBe(ErrorCode.DamagedRequest);
});

test('a payment returns its cost for the client, or is refused without changing anything', () => {
  const { world } = startServer();
  const player = world.findPlayer(1001);
  const money = () => toPlayerInfo(player).playerMoney.money;
  const diamonds = (num: number): EntityTriple => [EEntityType_Common_Enum.EEntityTypeMoney, 1, num];
  const bones = (num: number): EntityTriple => [EEntityType_Common_Enum.EEntityTypeItem, 30000101, num];
  expect(grant(player, [diamonds(50), bones(3)])).toEqual({
    money: [{ type: 1, code: 1, num: 50 }],
    items: [{ type: 3, code: 30000101, num: 3 }],
  });
  expect(pay(player, [diamonds(20)])).toEqual({ money: [{ type: 1, code: 1, num: 20 }] });
  expect(() => world.transact(() => pay(player, [diamonds(20), bones(4)]))).toThrow(RequestError);
  expect(money()).toEqual([30, 0, 0]);
});

test('pushes the new day to all players at midnight (UTC+8)', () => {
  const server = startServer();
  connect();
  loginGame(login('ann').role);
  const newDays = () => logLines.filter((line) => line.includes('OnNewDayP')).length;
  for (const [time, count] of [
    [MORNING + (DAY / 24) * 14, 0],
    [MORNING + (DAY / 24) * 15, 1],
    [MORNING + (DAY / 24) * 16, 1],
    [MORNING + (DAY / 24) * 39, 2],
  ]) {
    now = time;
    server.tick();
    network.deliver();
    expect(newDays()).toBe(count);
  }
});

test('works over a real WebSocket', async () => {
  vi.stubGlobal('WebSocket', WebSocket);
  const http = createServer();
  const stop = attachSockets(http, startServer());
  await new Promise<void>((done) => http.listen(0, '127.0.0.1', done));
  const { port } = http.address() as AddressInfo;
  const socket = SocketMgr.Ins;
  const waitForEvent = (type: SocketEventType) => new Promise((done) => socket.addListener(type, done));

  socket.openConnection = WebSocketConnection.open;
  socket.init(`ws://127.0.0.1:${port}/login`, ProxyLauncher);
  socket.connect();
  await waitForEvent(SocketEventType.Connected);
  const answer = await new Promise<LoginR_Login_S2C>((done) =>
    LoginProxy.Ins.LoginRequest({ username: 'ann', serverId: 1 }, [done]),
  );
  expect(answer.newRole).toBe(true);

  const closed = waitForEvent(SocketEventType.Close);
  stop();
  await closed;
  await new Promise((done) => http.close(done));
  vi.unstubAllGlobals();
});
