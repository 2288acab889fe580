/*
 * Drives the version request through a fake HTTP client that stores each callback, so a test
 * decides when and in which order answers arrive. A helper builds fresh singletons from stubbed
 * launch settings and sends login stages and the ready event into one list. The tests compare that
 * list, the requested addresses and the resulting settings.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Log } from '#engine/base/Log';
import { clearSingletons } from '#extension/base/singleton';
import type { HttpCallback } from '#extension/http/HttpClient';
import { HttpMgr } from '#extension/http/HttpMgr';
import { AgentConfig } from './AgentConfig';
import { AgentEventType } from './AgentEventType';
import { AgentMgr } from './AgentMgr';
import { GameHooks } from './GameHooks';
import { HostType } from './HostType';
import type { AgentParamType } from './LaunchSettings';
import { LoginStageType } from './LoginStageType';

let pendingCallbacks: HttpCallback[];
let requestedUrls: string[];
let receivedEvents: unknown[];

beforeEach(() => {
  [pendingCallbacks, requestedUrls, receivedEvents] = [[], [], []];
  Log.setSink(() => {});
});

afterEach(() => {
  clearSingletons();
  vi.unstubAllGlobals();
  Log.setSink(null);
});

/**
 * The globals must be stubbed before `AgentConfig.Ins` is first read, because its constructor
 * already copies the launch settings. The hooks and the listener must be in place before `init`,
 * which finishes synchronously if `remoAgent` is given.
 */
function createConfig(agent: AgentParamType | undefined, remoAgent?: object): AgentConfig {
  clearSingletons();
  vi.stubGlobal('agent', agent);
  vi.stubGlobal('remoAgent', remoAgent);
  HttpMgr.Ins.client = (address, callback) => {
    requestedUrls.push(address);
    pendingCallbacks.push(callback);
  };
  GameHooks.Ins.setLoginStage = (stage) => receivedEvents.push(stage);
  AgentMgr.Ins.addListener(AgentEventType.AgentConfigAllLoadDone, () => receivedEvents.push('ready'));
  AgentConfig.Ins.init();
  return AgentConfig.Ins;
}

const SETTINGS = { HttpSerever: 'http://center/game_api?old=game_api', AgentCode: 'local' };
const DATA = { http_server: 'http://a', http_server_shenhe: 'http://b', res_host: 'http://c' };

test('the version request contains package and platform, and only the newest answer counts', () => {
  const config = createConfig({ ...SETTINGS, PtId: 7, getAgentCode: 'other', JSVer: '3' });
  // Only the first `game_api` in the address is replaced, so the one in the query stays. The
  // platform is `other`, because `getAgentCode` takes precedence over `AgentCode`.
  expect(requestedUrls).toEqual(['http://center/get_versionInfoApi?old=game_api&platform=other&code=3&pt_id=7']);
  // The second request makes the first callback outdated, so its answer must change nothing.
  config.init();
  pendingCallbacks[0](null, JSON.stringify({ data: DATA }));
  expect(config.loadAgentSucc).toBe(false);
  pendingCallbacks[1](null, JSON.stringify({ data: { ...DATA, JSVer: '4', configVer: '5' } }));
  expect([receivedEvents, config.loadAgentSucc, config.resourceVer, config.configVer]).toEqual([
    ['ready'],
    true,
    '4',
    '5',
  ]);
  expect(config.getHost(HostType.Login)).toBe('http://a');

  expect(createConfig(SETTINGS).PtId).toBe('1');
  expect(createConfig(undefined).loadAgentSucc).toBe(false);
  // The list still holds just the first event: without launch settings no request starts, and the
  // request of the config before it is never answered.
  expect(receivedEvents).toEqual(['ready']);
});

test.each([
  ['', ['ready']],
  ['5', ['download 5']],
])('a native app with resources of version 4 receives version "%s"', (JSVer, expected) => {
  vi.stubGlobal('nativeBridge', { send: () => {}, onReceive: null });
  createConfig({ ...SETTINGS, resourceVer: '4' });
  // `push` returns the new length, so the hook reports that an update has started, and no ready
  // event may follow.
  GameHooks.Ins.startHotUpdate = (version) => receivedEvents.push(`download ${version}`) > 0;
  pendingCallbacks[0](null, JSON.stringify({ data: { ...DATA, JSVer } }));
  expect(receivedEvents).toEqual(expected);
});

test('retries a failed version request three times, and then reports the failure through the login stage', () => {
  createConfig(SETTINGS);
  // Each failure sends the next request synchronously, so `pop` takes the newest callback. The
  // four answers use up the first request and three retries.
  for (const text of [undefined, 'no JSON', '{"data":""}', '{"data":[]}'])
    pendingCallbacks.pop()!(text === undefined ? new Error('offline') : null, text);
  expect([requestedUrls.length, receivedEvents]).toEqual([4, [LoginStageType.LoadAgentConfigFaild]]);

  createConfig(SETTINGS);
  for (let i = 0; i < 3; i++) pendingCallbacks.pop()!(new Error('offline'));
  pendingCallbacks.pop()!(null, JSON.stringify({ data: DATA }));
  expect(receivedEvents.at(-1)).toBe('ready');
});

test('switches from the server override those of the page, and a damaged switch does not affect the switches before it', () => {
  const entries = [
    'FrameRate:[1,2]',
    'LogoImg:',
    'LoginBg:http://x',
    'isShenhe:1abc',
    'KefuInfo0:abc',
    'ResChange:0x1f',
  ];
  // Spreading the array gives the entries the keys 0 to 5, ahead of `a`, `b` and `c`. `OpenGM`
  // must stay unset, although `a` carries it inside `__proto__` and `c` follows the entry without
  // a colon.
  const checkConfig = JSON.stringify({ ...entries, a: '__proto__:{"OpenGM":1}', b: 'DebugOpen', c: 'OpenGM:1' });
  const config = createConfig(
    { ...SETTINGS, checkConfig: { LogoImg: 'old', Coupon: 5 } },
    { data: { ...DATA, checkConfig } },
  );
  expect(requestedUrls).toEqual([]);
  expect(config.checkConfig.OpenGM).toBeUndefined();
  expect({ ...config.checkConfig }).toMatchObject({
    Coupon: 5,
    FrameRate: [1, 2],
    LogoImg: '',
    LoginBg: 'http://x',
    isShenhe: 1,
    KefuInfo0: 'abc',
    ResChange: 31,
  });
  expect(receivedEvents).toEqual(['ready']);
  // `isShenhe` was read as 1 from `1abc`, which selects `http_server_shenhe`.
  expect(config.getHost(HostType.Recharge), 'while the package is reviewed').toBe('http://b');
});
