import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CLIENT_TYPE, os2Id } from '#define/Client';
import { PerformType } from '#define/PerformType';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '#extension/base/singleton';
import { HttpMgr } from '#extension/http/HttpMgr';
import type { NativeBridge } from '#extension/native/NativeCaller';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { AgentConfig } from '../agent/AgentConfig';
import { AgentMgr } from '../agent/AgentMgr';
import { GameHooks } from '../agent/GameHooks';
import { LoginStageType } from '../agent/LoginStageType';
import { PopMgr } from '../tip/PopMgr';
import { DeviceUtils } from './DeviceUtils';
import type { HostLoginAnswer, PlatformHost } from './PlatformHost';
import { ReportType } from './ReportType';
import { SDKMgr } from './SDKMgr';
import { SDKMgrEvents } from './SDKMgrEvents';

let logged: string;
let tips: string[];
let stages: LoginStageType[];
let asked: URLSearchParams[];

afterEach(() => {
  clearSingletons();
  vi.unstubAllGlobals();
  Log.setSink(null);
});

beforeEach(() => {
  [logged, tips, stages, asked] = ['', [], [], []];
  Log.setSink((_, values) => {
    logged += values.map((value) => JSON.stringify(value) ?? String(value)).join(' ');
  });
});

function start(clientType: CLIENT_TYPE, checkConfig = {}): SDKMgr {
  vi.stubGlobal('agent', { clientType, checkConfig, HttpSerever: 'http://center/game_api' });
  vi.stubGlobal('remoAgent', { data: { http_server: 'http://web/game_api' } });
  HttpMgr.Ins.client = (address) => asked.push(new URL(address).searchParams);
  PopMgr.Ins.show = (text) => tips.push(text);
  GameHooks.Ins.setLoginStage = (stage) => stages.push(stage);
  AgentConfig.Ins.init();
  AgentMgr.Ins.init();
  return SDKMgr.Ins;
}

test('getPerformConfig keeps 0, empty texts and null, and returns the default for false, a missing switch or another operating system', () => {
  const facade = start(CLIENT_TYPE.Native, {
    CloseAutoLogin: 0,
    LogoImg: '',
    LoginBg: null,
    CloseGuide: false,
    FrameRate: { 5: 30 },
    IosUrlRecharge: { 4: true },
    BlockRecharge: { 4: true },
    BlockModules: [1701],
  });
  const read = (type: PerformType) => facade.getPerformConfig(type, 'default');
  const { CloseAutoLogin, LogoImg, LoginBg, CloseGuide, Coupon, FrameRate, IosUrlRecharge, BlockRecharge } =
    PerformType;
  expect([CloseAutoLogin, LogoImg, LoginBg, CloseGuide, Coupon, FrameRate, IosUrlRecharge].map(read)).toEqual([
    0,
    '',
    null,
    'default',
    'default',
    30,
    'default',
  ]);
  expect(read(BlockRecharge)).toBe('default');
  facade.blockRechargeFromThirdSdk = true;
  expect(read(BlockRecharge)).toBe(true);
  expect([facade.isModuleBlock(1701), facade.isModuleBlock(1702)]).toEqual([true, false]);
});

test.each([
  ['iPhone', 'iPhone; CPU iPhone OS 17_5 like Mac OS X', 5, true],
  ['iPad', 'Macintosh; Intel Mac OS X 10_15_7', 5, true],
  ['Mac', 'Macintosh; Intel Mac OS X 10_15_7', 0, false],
  ['Android phone', 'Linux; Android 14; Pixel 8', 5, false],
])('payments blocked on iOS: %s', (_device, system, maxTouchPoints, isClosed) => {
  vi.stubGlobal('navigator', { userAgent: `Mozilla/5.0 (${system}) AppleWebKit/605.1.15`, maxTouchPoints });
  const facade = start(CLIENT_TYPE.H5, { BlockRecharge: { [os2Id.iOS]: true } });
  expect(facade.isOn(PerformType.BlockRecharge)).toBe(isClosed);
});

test('the native app signs its user in and ignores malformed messages', () => {
  const sent: unknown[] = [];
  const isReport = (text: string) => text.includes('invokeLog');
  const app: NativeBridge = { send: (text) => isReport(text) || sent.push(JSON.parse(text)), onReceive: null };
  const say = (record: unknown) => app.onReceive!(typeof record === 'string' ? record : JSON.stringify(record));
  vi.stubGlobal('nativeBridge', app);
  const facade = start(CLIENT_TYPE.Native);
  const onInit = vi.fn();
  facade.sdkInit(onInit);
  expect(sent.splice(0)).toEqual([{ method: 'goInit' }]);
  say({ method: 'initCB' });
  say({ method: 'initCB' });
  for (const odd of ['no JSON', 'null', { method: 'unheard of' }, {}]) say(odd);
  expect(onInit).toHaveBeenCalledTimes(1);

  facade.sdk.login();
  say({ method: 'loginCB', s_uid: 12, verify_token: 'host-token', ext: '{"level":3}', cch_id: 'c', app_id: 'a' });
  expect(Object.fromEntries(asked.at(-1)!)).toMatchObject({ username: '12', token: 'host-token', cch_id: 'c' });
  expect(AgentMgr.Ins.loginExtData).toEqual({ level: 3 });
  expect(logged).not.toContain('host-token');

  facade.sdk.copyToClipBoard('text', () => tips.push('copied'));
  facade.sdk.cmd({ type: 'any' });
  const isAccepted = vi.fn();
  facade.sdk.checkText('name', isAccepted);
  expect(isAccepted, 'the native app has no text check').toHaveBeenCalledWith(true);
  say({ method: 'logoutCB', code: 8 });
  expect(sent).toEqual([
    { method: 'goLogin' },
    { method: 'copyToClipBoard', content: 'text' },
    { type: 'any' },
    { method: 'restart' },
  ]);
  expect([DeviceUtils.Ins.IsNative, DeviceUtils.Ins.getOsCode(), tips]).toEqual([true, 5, []]);
  expect(
    [facade.sdk.can('purchase'), facade.sdk.can('share')],
    'the native app supports payments but no invitations',
  ).toEqual([true, false]);
});

test('a failed host login is repeated three times, then reported', () => {
  const facade = start(CLIENT_TYPE.H5);
  const failed = vi.fn();
  facade.addListener(SDKMgrEvents.SdkLoginFaild, (_, [message]) => failed(message));
  facade.sdkInit(() => {});
  const login = vi.spyOn(facade.sdk, 'login');
  facade.sdk.login();
  expect(login).toHaveBeenCalledTimes(4);
  expect(failed.mock.calls).toEqual([['没有平台']]);
  expect(stages).toEqual([LoginStageType.LoadingSdkFaild]);
  const done = vi.fn();
  facade.sdk.cmd({ type: 'any' }, done);
  expect(done).toHaveBeenCalledWith({ result: 'fail' });
  facade.sdk.checkText('name', done);
  expect(done, 'without a host every text is accepted').toHaveBeenCalledWith(true);
});

/** A mini-game host that signs its user in and records the calls it gets. */
class MiniGameApp implements PlatformHost {
  readonly done: unknown[] = [];
  callJsFunc?: PlatformHost['callJsFunc'];

  login(done: (answer: HostLoginAnswer) => void) {
    done({ openid: 'user', token: 'host-token', isBlockRecharge: true, getOrderExt: { shop: 1 } });
  }
  cmd(command: object, done: (answer: unknown) => void) {
    this.done.push(command);
    done('ok');
  }
  purchase(order: unknown) {
    this.done.push(order);
  }
  copyToClipBoard(_text: string, done: (isCopied: boolean) => void) {
    done(true);
  }
  gameReport() {}
  share() {}
  addShortcut() {}
  restart() {
    this.done.push('restart');
  }
  exitGame() {}
  getOsCode() {
    return 4;
  }
  startWatchError() {}
}

test('a mini-game host signs its user in and reports the progress of its game community', () => {
  const app = new MiniGameApp();
  vi.stubGlobal('xyxPlatform', app);
  const facade = start(CLIENT_TYPE.Xyx);
  facade.sdkInit(() => facade.sdk.login());
  expect(Object.fromEntries(asked.at(-1)!)).toMatchObject({ username: 'user', token: 'host-token', os_code: '4' });
  expect([facade.getPerformConfig(PerformType.BlockRecharge), facade.getOrderExt]).toEqual([true, { shop: 1 }]);
  facade.sdk.purchase('{"id":1}');
  facade.sdk.restart();
  // The host has no `vibrateShort`, so the game's own is called.
  facade.sdk.vibrateShort();
  expect(app.done).toEqual([{ id: 1 }, 'restart']);

  const told = vi.fn();
  GameHooks.Ins.updateGameClubData = told;
  GameHooks.Ins.subscribe = told;
  const say = (record: unknown) => app.callJsFunc!('', [record]);
  const data = { Like: { key: 3 }, Live: { key: 12 }, Else: { key: 9 } };
  say({ type: 'GameClub', subType: 'updateData', result: 'success', data });
  say({ type: 'GameClub', subType: 'enter', result: 'fail', data: { code: 5, msg: 'no' } });
  say({ type: 'requestSubscribeMessage', data: { appId: 'a' } });
  say({ type: 'showMsg', data: 'hello' });
  for (const odd of [null, {}, { type: 'GameClub' }]) say(odd);
  expect(told.mock.calls).toEqual([
    [
      [
        [TaskSubType.ActivityGameCommunityLike, 3],
        [TaskSubType.LiveStateDuration, 12],
      ],
    ],
    [{ appId: 'a' }],
  ]);
  expect(tips).toEqual(['打开游戏圈失败, 5:no', 'hello']);
});

test('reports thrown errors, each once per place in the code', () => {
  const watched = new Map<string, (event: object) => void>();
  vi.stubGlobal('addEventListener', (type: string, hear: () => void) => watched.set(type, hear));
  const facade = start(CLIENT_TYPE.H5);
  facade.startWatchError();
  asked.length = 0;
  for (const hero of [1, 2]) Log.error('A timer failed:', new Error(`no hero ${hero}`));
  Log.error('logged, not thrown');
  watched.get('unhandledrejection')!({ reason: new Error('no answer') });
  watched.get('error')!({ message: 'no script', filename: 'a.js', lineno: 1, colno: 2 });
  expect(asked.map((params) => params.get('title'))).toEqual(['Error: no hero 1', 'Error: no answer', 'no script']);
  facade.stopWatchError();
});

test('reports each error once, and each first-time event once per player', () => {
  const facade = start(CLIENT_TYPE.H5);
  asked.length = 0;
  HttpMgr.Ins.client = (address, done) => {
    asked.push(new URL(address).searchParams);
    done(null, '');
  };
  for (const text of ['a', 'a', 'b']) facade.customReportError('socket close', text);
  for (const point of [ReportType.Challenge1_1, ReportType.Challenge1_1, ReportType.RequirePhpLogin])
    facade.nodeRecord(point);
  facade.nodeRecord(ReportType.RequirePhpLogin);
  expect(asked.map((params) => params.get('text') ?? params.get('point'))).toEqual(['a', 'b', '2300', '700', '700']);
});
