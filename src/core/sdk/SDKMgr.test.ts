/*
 * Runs `SDKMgr` against fake hosts and checks what the game sends to them and how it reacts to
 * their answers. Each test builds its manager with `createSdkMgr`, which stubs the page's globals
 * and replaces the HTTP client, tips and login stages with recorders. The tests then either call
 * the adapter in `sdkMgr.sdk` or play the host by sending records back, and compare the recorded
 * messages, tips and request parameters. The recorders are shared variables that are renewed
 * before each test, and singletons are cleared afterwards.
 */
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

let logText: string;
let shownTips: string[];
let loginStages: LoginStageType[];
let requestParams: URLSearchParams[];

// The manager keeps its adapter and its switch values once they have been read. Without clearing
// the singletons, the next test would get the adapter of the previous client type.
afterEach(() => {
  clearSingletons();
  vi.unstubAllGlobals();
  Log.setSink(null);
});

beforeEach(() => {
  [logText, shownTips, loginStages, requestParams] = ['', [], [], []];
  // `JSON.stringify` returns undefined for undefined and for functions, so `String` steps in for
  // them. The joined text lets a test search everything that was logged.
  Log.setSink((_, values) => {
    logText += values.map((value) => JSON.stringify(value) ?? String(value)).join(' ');
  });
});

/**
 * The globals are stubbed before the `init` calls, and the adapter is only created when `sdk` is
 * first read. The client records the parameters but never answers, so a queued progress report
 * would hold back those behind it. A test that needs several of them has to install its own
 * client.
 */
function createSdkMgr(clientType: CLIENT_TYPE, checkConfig = {}): SDKMgr {
  vi.stubGlobal('agent', { clientType, checkConfig, HttpSerever: 'http://center/game_api' });
  vi.stubGlobal('remoAgent', { data: { http_server: 'http://web/game_api' } });
  HttpMgr.Ins.client = (address) => requestParams.push(new URL(address).searchParams);
  PopMgr.Ins.show = (text) => shownTips.push(text);
  GameHooks.Ins.setLoginStage = (stage) => loginStages.push(stage);
  AgentConfig.Ins.init();
  AgentMgr.Ins.init();
  return SDKMgr.Ins;
}

test('getPerformConfig keeps 0, empty texts and null, and returns the default for false, a missing switch or another operating system', () => {
  const sdkMgr = createSdkMgr(CLIENT_TYPE.Native, {
    CloseAutoLogin: 0,
    LogoImg: '',
    LoginBg: null,
    CloseGuide: false,
    FrameRate: { 5: 30 },
    IosUrlRecharge: { 4: true },
    BlockRecharge: { 4: true },
    BlockModules: [1701],
  });
  // Takes only the type, so the index that `map` also passes can't be mistaken for the default
  // value.
  const readSwitch = (type: PerformType) => sdkMgr.getPerformConfig(type, 'default');
  // `Coupon` isn't in the configuration above and serves as the missing switch. The native app has
  // system code 5, so `FrameRate` yields 30, while `IosUrlRecharge` only has an entry for 4 and
  // falls back to the default.
  const { CloseAutoLogin, LogoImg, LoginBg, CloseGuide, Coupon, FrameRate, IosUrlRecharge, BlockRecharge } =
    PerformType;
  expect([CloseAutoLogin, LogoImg, LoginBg, CloseGuide, Coupon, FrameRate, IosUrlRecharge].map(readSwitch)).toEqual([
    0,
    '',
    null,
    'default',
    'default',
    30,
    'default',
  ]);
  expect(readSwitch(BlockRecharge)).toBe('default');
  // `BlockRecharge` is read anew each time, unlike the other switches, whose first value is kept.
  // That is why the change takes effect although the switch was already read above.
  sdkMgr.blockRechargeFromThirdSdk = true;
  expect(readSwitch(BlockRecharge)).toBe(true);
  expect([sdkMgr.isModuleBlock(1701), sdkMgr.isModuleBlock(1702)]).toEqual([true, false]);
});

// The iPad and the Mac have the same user agent here, so only the number of touch points tells
// them apart: 5 means iOS, 0 doesn't.
test.each([
  ['iPhone', 'iPhone; CPU iPhone OS 17_5 like Mac OS X', 5, true],
  ['iPad', 'Macintosh; Intel Mac OS X 10_15_7', 5, true],
  ['Mac', 'Macintosh; Intel Mac OS X 10_15_7', 0, false],
  ['Android phone', 'Linux; Android 14; Pixel 8', 5, false],
])('payments blocked on iOS: %s', (_device, system, maxTouchPoints, isClosed) => {
  vi.stubGlobal('navigator', { userAgent: `Mozilla/5.0 (${system}) AppleWebKit/605.1.15`, maxTouchPoints });
  const sdkMgr = createSdkMgr(CLIENT_TYPE.H5, { BlockRecharge: { [os2Id.iOS]: true } });
  expect(sdkMgr.isSwitchOn(PerformType.BlockRecharge)).toBe(isClosed);
});

test('the native app signs its user in and ignores malformed messages', () => {
  const sentMessages: unknown[] = [];
  const isReport = (text: string) => text.includes('invokeLog');
  // Progress reports also go through the bridge as `invokeLog`. They are left out so that the
  // expected lists contain only the messages under test.
  const app: NativeBridge = { send: (text) => isReport(text) || sentMessages.push(JSON.parse(text)), onReceive: null };
  // Strings are passed on unchanged, which makes it possible to send text that isn't valid JSON.
  const sendFromHost = (record: unknown) =>
    app.onReceive!(typeof record === 'string' ? record : JSON.stringify(record));
  vi.stubGlobal('nativeBridge', app);
  const sdkMgr = createSdkMgr(CLIENT_TYPE.Native);
  const onInit = vi.fn();
  sdkMgr.sdkInit(onInit);
  // `splice(0)` also empties the list, so the later comparison starts with `goLogin`.
  expect(sentMessages.splice(0)).toEqual([{ method: 'goInit' }]);
  sendFromHost({ method: 'initCB' });
  // The manager drops its callback before calling it, so a repeated `initCB` has no effect.
  sendFromHost({ method: 'initCB' });
  // The first text fails to parse. The others parse, but their method is missing or unknown, so
  // `jscb` finds no matching branch.
  for (const invalidMessage of ['no JSON', 'null', { method: 'unheard of' }, {}]) sendFromHost(invalidMessage);
  expect(onInit).toHaveBeenCalledTimes(1);

  sdkMgr.sdk.login();
  sendFromHost({
    method: 'loginCB',
    s_uid: 12,
    verify_token: 'host-token',
    ext: '{"level":3}',
    cch_id: 'c',
    app_id: 'a',
  });
  // The numeric user ID 12 is sent as text, and the JSON text in `ext` arrives as an object.
  expect(Object.fromEntries(requestParams.at(-1)!)).toMatchObject({ username: '12', token: 'host-token', cch_id: 'c' });
  expect(AgentMgr.Ins.loginExtData).toEqual({ level: 3 });
  expect(logText).not.toContain('host-token');

  // The native adapter ignores the callback, so 'copied' must not appear in `shownTips`, which is
  // compared with an empty list below.
  sdkMgr.sdk.copyToClipBoard('text', () => shownTips.push('copied'));
  sdkMgr.sdk.cmd({ type: 'any' });
  const isAccepted = vi.fn();
  sdkMgr.sdk.checkText('name', isAccepted);
  expect(isAccepted, 'the native app has no text check').toHaveBeenCalledWith(true);
  sendFromHost({ method: 'logoutCB', code: 8 });
  expect(sentMessages).toEqual([
    { method: 'goLogin' },
    { method: 'copyToClipBoard', content: 'text' },
    { type: 'any' },
    { method: 'restart' },
  ]);
  expect([DeviceUtils.Ins.IsNative, DeviceUtils.Ins.getOsCode(), shownTips]).toEqual([true, 5, []]);
  expect(
    [sdkMgr.sdk.supports('purchase'), sdkMgr.sdk.supports('share')],
    'the native app supports payments but no invitations',
  ).toEqual([true, false]);
});

test('a failed host login is repeated three times, then reported', () => {
  const sdkMgr = createSdkMgr(CLIENT_TYPE.H5);
  const onLoginFailed = vi.fn();
  sdkMgr.addListener(SDKMgrEvents.SdkLoginFaild, (_, [message]) => onLoginFailed(message));
  sdkMgr.sdkInit(() => {});
  const login = vi.spyOn(sdkMgr.sdk, 'login');
  sdkMgr.sdk.login();
  // One call by the test plus three repeats. The host refuses at once, so all four attempts are
  // over before `login` returns. The repeats go through the same adapter object, which is why the
  // spy sees them.
  expect(login).toHaveBeenCalledTimes(4);
  expect(onLoginFailed.mock.calls).toEqual([['没有平台']]);
  expect(loginStages).toEqual([LoginStageType.LoadingSdkFaild]);
  const done = vi.fn();
  sdkMgr.sdk.cmd({ type: 'any' }, done);
  expect(done).toHaveBeenCalledWith({ result: 'fail' });
  sdkMgr.sdk.checkText('name', done);
  expect(done, 'without a host every text is accepted').toHaveBeenCalledWith(true);
});

/** A mini-game host that signs its user in and records the calls it gets. */
class MiniGameApp implements PlatformHost {
  readonly receivedCalls: unknown[] = [];
  /**
   * Set by the adapter's constructor. The test calls it to send records as the host.
   */
  callJsFunc?: PlatformHost['callJsFunc'];

  login(done: (answer: HostLoginAnswer) => void) {
    // The last two fields end up in the manager as `blockRechargeFromThirdSdk` and `getOrderExt`.
    done({ openid: 'user', token: 'host-token', isBlockRecharge: true, getOrderExt: { shop: 1 } });
  }
  cmd(command: object, done: (answer: unknown) => void) {
    this.receivedCalls.push(command);
    done('ok');
  }
  purchase(order: unknown) {
    this.receivedCalls.push(order);
  }
  copyToClipBoard(_text: string, done: (isCopied: boolean) => void) {
    done(true);
  }
  gameReport() {}
  share() {}
  addShortcut() {}
  /**
   * The adapter replaces its own method with this one, bound to the host. Without the binding,
   * `this.receivedCalls` wouldn't be found.
   */
  restart() {
    this.receivedCalls.push('restart');
  }
  exitGame() {}
  getOsCode() {
    return 4;
  }
  startWatchError() {}
}

test('a mini-game host signs its user in and reports the progress of its game community', () => {
  const app = new MiniGameApp();
  // Must come before the first use of `sdk`, because the adapter reads this global in its
  // constructor.
  vi.stubGlobal('xyxPlatform', app);
  const sdkMgr = createSdkMgr(CLIENT_TYPE.Xyx);
  sdkMgr.sdkInit(() => sdkMgr.sdk.login());
  expect(Object.fromEntries(requestParams.at(-1)!)).toMatchObject({
    username: 'user',
    token: 'host-token',
    os_code: '4',
  });
  expect([sdkMgr.getPerformConfig(PerformType.BlockRecharge), sdkMgr.getOrderExt]).toEqual([true, { shop: 1 }]);
  // The order is passed as JSON text, but the host receives it as an object.
  sdkMgr.sdk.purchase('{"id":1}');
  sdkMgr.sdk.restart();
  // The host has no `vibrateShort`, so the game calls its own method.
  sdkMgr.sdk.vibrateShort();
  expect(app.receivedCalls).toEqual([{ id: 1 }, 'restart']);

  const onHostData = vi.fn();
  GameHooks.Ins.updateGameClubData = onHostData;
  GameHooks.Ins.subscribe = onHostData;
  const sendFromHost = (record: unknown) => app.callJsFunc!('', [record]);
  // `Like` and `Live` belong to tasks and become pairs of task type and count. `Else` has no task
  // and is dropped.
  const data = { Like: { key: 3 }, Live: { key: 12 }, Else: { key: 9 } };
  sendFromHost({ type: 'GameClub', subType: 'updateData', result: 'success', data });
  sendFromHost({ type: 'GameClub', subType: 'enter', result: 'fail', data: { code: 5, msg: 'no' } });
  sendFromHost({ type: 'requestSubscribeMessage', data: { appId: 'a' } });
  sendFromHost({ type: 'showMsg', data: 'hello' });
  // A `GameClub` record without a `subType` matches neither branch, so it causes no update and no
  // tip.
  for (const invalidMessage of [null, {}, { type: 'GameClub' }]) sendFromHost(invalidMessage);
  // The outer list holds the calls, the next one the arguments of a call. The first call has a
  // single argument, a list of two pairs.
  expect(onHostData.mock.calls).toEqual([
    [
      [
        [TaskSubType.ActivityGameCommunityLike, 3],
        [TaskSubType.LiveStateDuration, 12],
      ],
    ],
    [{ appId: 'a' }],
  ]);
  expect(shownTips).toEqual(['打开游戏圈失败, 5:no', 'hello']);
});

test('reports thrown errors, each once per place in the code', () => {
  const errorListeners = new Map<string, (event: object) => void>();
  // Keeps the listeners by event type, so that the test can trigger them without a browser.
  vi.stubGlobal('addEventListener', (type: string, listener: () => void) => errorListeners.set(type, listener));
  const sdkMgr = createSdkMgr(CLIENT_TYPE.H5);
  sdkMgr.startWatchError();
  requestParams.length = 0;
  // Both errors are created at the same place, so their stacks share the position that identifies
  // the kind of error. Only hero 1 is reported, although the messages differ.
  for (const hero of [1, 2]) Log.error('A timer failed:', new Error(`no hero ${hero}`));
  Log.error('logged, not thrown');
  errorListeners.get('unhandledrejection')!({ reason: new Error('no answer') });
  // This event carries no error and so no stack. The position `a.js:1:2` is used in its place.
  errorListeners.get('error')!({ message: 'no script', filename: 'a.js', lineno: 1, colno: 2 });
  expect(requestParams.map((params) => params.get('title'))).toEqual([
    'Error: no hero 1',
    'Error: no answer',
    'no script',
  ]);
  // Detaches the watcher from `Log`, so that errors logged by later tests don't reach this
  // manager.
  sdkMgr.stopErrorReports();
});

test('reports each error once, and each first-time event once per player', () => {
  const sdkMgr = createSdkMgr(CLIENT_TYPE.H5);
  requestParams.length = 0;
  // Answers at once, because the next progress report is only sent after the previous one is done.
  HttpMgr.Ins.client = (address, done) => {
    requestParams.push(new URL(address).searchParams);
    done(null, '');
  };
  for (const text of ['a', 'a', 'b']) sdkMgr.customReportError('socket close', text);
  // `Challenge1_1` lies in the once-only range, so its second call is skipped. `RequirePhpLogin`
  // lies outside it and is sent each time, here and once more below.
  for (const point of [ReportType.Challenge1_1, ReportType.Challenge1_1, ReportType.RequirePhpLogin])
    sdkMgr.nodeRecord(point);
  sdkMgr.nodeRecord(ReportType.RequirePhpLogin);
  // Error reports have a `text`, progress reports a `point`, so one list shows both in the order
  // they were sent.
  expect(requestParams.map((params) => params.get('text') ?? params.get('point'))).toEqual([
    'a',
    'b',
    '2300',
    '700',
    '700',
  ]);
});
