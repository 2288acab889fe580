import { afterEach, expect, test, vi } from 'vitest';
import { GameHooks } from '#core/agent/GameHooks';
import { UIMgr } from '#core/manager/UIMgr';
import { CLIENT_TYPE } from '#define/Client';
import { assets } from '#engine/assets/AssetStore';
import { Bundle } from '#engine/assets/Bundle';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { GroupOpacity } from '#engine/render/GroupOpacity';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { LoginView } from '#module/app/login/LoginView';
import { isPaymentAllowed } from '#module/common/offer/isPaymentAllowed';
import { WxFirstSence } from '../src/WxFirstSence';
import { createGameHarness, GameHarness } from './harness/createGameHarness';
import { ViewHarness } from './harness/ViewHarness';

let harness: ViewHarness;
afterEach(() => {
  vi.restoreAllMocks();
  Log.setSink(null);
  harness.end();
});

const textOf = (name: string) => harness.find(name).getComponent(Label)!.string;

test('a native package that is too old downloads the new version before the login', async () => {
  const updater = { jsVersion: '1', version: '1', isOnMobileData: true, download: vi.fn() };
  vi.stubGlobal('nativeBridge', { send: () => {}, onReceive: null });
  vi.stubGlobal('nativeUpdater', updater);
  const game = new GameHarness();
  harness = game;
  game.fakeAnswer = (url) => (url.includes('get_versionInfoApi') ? '{"data":{"JSVer":"2"}}' : undefined);
  await game.waitUntilOpen('MaintainedTipsDialogView');
  game.tap('btn_confirm');
  await game.waitUntilOpen('HotUpdateView');

  const [version, onProgress, onEnd] = updater.download.mock.lastCall!;
  onProgress(2 ** 20, 4 * 2 ** 20);
  expect([version, textOf('lb_percent'), textOf('lb_size')]).toEqual(['2', '25%', '(1.00/4.00M)']);
  onEnd('no space');
  await game.waitForLoading();
  game.tap('btn_retry');
  expect(updater.download).toHaveBeenCalledTimes(2);

  updater.version = '2';
  game.fakeAnswer = () => undefined;
  updater.download.mock.lastCall![2]();
  await game.waitUntilOpen('NoticeBoardPanel');
});

test('a game without touches saves power until the next touch', async () => {
  const game = await createGameHarness(['PowerSaveTime:5']);
  harness = game;
  game.tap('sky');
  game.step(4);
  expect(game.isOpen('PowerSaveDescView')).toBe(false);
  await game.waitUntilOpen('PowerSaveDescView');
  const { opacity } = GroupOpacity.of(engine.root.find('lb_title')!.parent!);
  expect([opacity < 100, engine.frameRate], 'the screen fades at the full frame rate').toEqual([true, 0]);
  game.step(0.5);
  expect(engine.frameRate).toBe(10);
  game.tap('lb_title');
  expect([game.isOpen('PowerSaveDescView'), engine.frameRate]).toEqual([false, 0]);
});

test('the first scene of a mini-game host stays visible until the client has something to show', async () => {
  harness = new ViewHarness();
  Log.setSink(() => {});
  const loadBundle = assets.loadBundle.bind(assets);
  const mainBundle = new Bundle('main', { pages: [], pictures: {}, files: {}, layouts: '' }, assets.files);
  const bundleResponses = [() => Promise.reject(new Error('offline')), async () => mainBundle];
  vi.spyOn(assets, 'loadBundle').mockImplementation((name) =>
    name === 'main' ? bundleResponses.shift()!() : loadBundle(name),
  );
  const [canvas, firstScene] = [new Node('Canvas'), new Node('first')];
  canvas.setSize(engine.root.width, engine.root.height);
  engine.root.addChild(canvas);
  canvas.addChild(firstScene);
  firstScene.addComponent(WxFirstSence);
  await harness.waitForLoading();
  harness.step(1);
  expect(firstScene.parent).toBe(canvas);
  harness.step(2);
  await harness.waitForLoading();
  expect([UIMgr.Ins.isOpen(LoginView), firstScene.parent]).toEqual([true, null]);
  await new Promise<void>((done) => GameHooks.Ins.loadFeatures(done));
  expect(GameHooks.Ins.proxyLauncher, 'the features are loaded').toBeDefined();
});

test.each([
  ['qq_xyx', '平台账号'],
  ['unknown host', '本设备'],
])('a new player is asked to agree to the terms of the host: %s', async (name, expectedText) => {
  const game = new GameHarness([`UserAndPrivacy:${name}`]);
  harness = game;
  await game.waitUntilOpen('NoticeBoardPanel');
  const texts = game
    .find('ScrollListView')
    .getComponentsInChildren(Label)
    .map(({ string }) => string);
  expect(texts.join()).toContain(expectedText);
  await game.enter();
});

test('the client starts on an unknown host, and sells nothing there', async () => {
  const game = new GameHarness();
  harness = game;
  vi.stubGlobal('agent', { ...globalThis.agent, clientType: CLIENT_TYPE.iOS });
  game.openPage();
  await game.enter();
  expect(isPaymentAllowed()).toBe(false);
});

test('the client uses the version that the host names, even one that the build does not know', async () => {
  const url = 'http://local/game_api';
  vi.stubGlobal('remoAgent', { data: { JSVer: '7', http_server: url } });
  harness = await createGameHarness();
  expect(assets.versionMap).toBe('version.7.json');
});
