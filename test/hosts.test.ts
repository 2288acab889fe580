import { afterEach, expect, test, vi } from 'vitest';
import { engine } from '#engine/frame/Engine';
import type { Component } from '#engine/scene/Component';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { WxFirstSence } from '../src/WxFirstSence';
import { GamePlay, playGame } from './harness/playGame';

let game: GamePlay;
afterEach(() => game.end());

const textOf = (name: string) => game.find(name).getComponent(Label)!.string;

test('a native package that is too old downloads what it lacks before anybody signs in', async () => {
  const updater = { jsVersion: '1', version: '1', isOnMobileData: true, download: vi.fn() };
  vi.stubGlobal('nativeBridge', { send: () => {}, onReceive: null });
  vi.stubGlobal('nativeUpdater', updater);
  game = new GamePlay();
  game.fakeAnswer = (address) => (address.includes('get_versionInfoApi') ? '{"data":{"JSVer":"2"}}' : undefined);
  await game.untilOpen('MaintainedTipsDialogView');
  game.tap('btn_confirm');
  await game.untilOpen('HotUpdateView');

  const [version, onProgress, onEnd] = updater.download.mock.lastCall!;
  onProgress(2 ** 20, 4 * 2 ** 20);
  expect([version, textOf('lb_percent'), textOf('lb_size')]).toEqual(['2', '25%', '(1.00/4.00M)']);
  onEnd('no space');
  await game.settle();
  game.tap('btn_retry');
  expect(updater.download).toHaveBeenCalledTimes(2);

  updater.version = '2';
  updater.download.mock.lastCall![2]();
  await game.enter();
});

test('an untouched game saves power until somebody touches it', async () => {
  game = await playGame(['PowerSaveTime:5']);
  game.tap('sky');
  game.step(4);
  expect(game.isOpen('PowerSaveDescView')).toBe(false);
  await game.untilOpen('PowerSaveDescView');
  expect(engine.frameRate).toBe(10);
  game.tap('lb_title');
  expect([game.isOpen('PowerSaveDescView'), engine.frameRate]).toEqual([false, 0]);
});
