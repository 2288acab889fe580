import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameMgr } from '#core/game/GameMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { TapFeedback } from '#core/tip/TapFeedback';
import { assets } from '#engine/assets/AssetStore';
import { ClassUtils, RefClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { TouchEvent } from '#engine/input/Touch';
import { node } from '#engine/layout/kit';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';
import { View } from '#extension/view/View';
import '#extension/component/RoleSpine';
import '#module/app/login/LoadingView';
import { createViewHarness, type ViewHarness } from './harness/ViewHarness';

const { FullScreen } = UILayerType;

let play: ViewHarness;
const heard: string[] = [];

beforeEach(() => {
  play = createViewHarness();
  for (const type of [UIEventType.Open, UIEventType.LoadFail, UIEventType.OpenFail] as const) {
    UIMgr.Ins.addListener(type, (_: UIEventType, [name]: [string]) => heard.push(`${UIEventType[type]} ${name}`));
  }
});

afterEach(() => {
  play.end();
  Log.setSink(null);
  heard.length = 0;
});

/**
 * Announces a view whose file can't be loaded at first. A call of the result loads the file, or lets the loading fail
 * with the given error.
 */
function announce(name: string): (error?: Error) => void {
  const ends: ((error?: Error) => void)[] = [];
  const load = () =>
    new Promise<void>((done, fail) => {
      ends.push((error) => {
        if (error) return fail(error);
        class Late extends View<string> {
          override skinName = 'resources/prefabs/view/common/blockTouchView';
          override updateView = (data: string) => void heard.push(`${name} shows ${data}`);
        }
        if (!ClassUtils.getClass(name)) RefClass(Object.defineProperty(Late, 'name', { value: name }));
        done();
      });
    });
  ClassUtils.announce(`./module/late/${name}.ts`, load);
  return (error) => {
    for (const end of ends.splice(0)) end(error);
  };
}

test('a page that loads slowly shows a loading view, which a tap closes', async () => {
  vi.spyOn(GameMgr.Ins, 'inGame', 'get').mockReturnValue(true);
  TapFeedback.create();
  // Removes the loading view from the cache, as if it had never been open.
  assets.sweep(0);
  const isCovered = () => UIMgr.Ins.isOpen('LoadingView');
  /**
   * Steps frames until a condition is met. `waitForLoading` can't be used: it stops the clock as long as the announced
   * page is loading.
   */
  const until = async (isSo: () => boolean) => {
    for (let i = 0; i < 3000 && !isSo(); i++) {
      play.step();
      await play.rest();
    }
    expect(isSo()).toBe(true);
  };
  const knock = (name: string) => {
    const door = play.add(node('door', { size: [100, 100] }));
    door.on(TouchEvent.Tap, () => JumpMgr.Ins.jumpTo(name));
    play.tap(door);
    door.active = false;
    play.step(4.5);
  };

  const forget = announce('GoneView');
  knock('GoneView');
  play.step(0.6);
  expect(UIMgr.Ins.loadingCount, 'the page and the loading view').toBe(2);
  UIMgr.Ins.close('GoneView');
  play.step();
  expect(UIMgr.Ins.loadingCount, 'nothing is loading any more').toBe(0);
  forget();

  for (const [name, isTappedAway] of [['SlowView', false] as const, ['SlowerView', true] as const]) {
    const arrive = announce(name);
    knock(name);
    expect(UIMgr.Ins.loadingCount, 'only the page is loading').toBe(1);
    await until(isCovered);
    if (isTappedAway) {
      play.tap(UIMgr.Ins.getView('LoadingView')!.root!);
      play.step(7);
      expect([isCovered(), UIMgr.Ins.loadingCount], 'the loading view does not open again').toEqual([false, 1]);
    }
    arrive();
    await until(() => !isCovered() && UIMgr.Ins.isOpen(name));
    UIMgr.Ins.close(name);
    play.step(1);
  }
});

test('a folder "onDemand" loads completely when one of its views opens', async () => {
  const files = import.meta.glob(['./onDemand/**/*.ts', '!**/*.layout.ts'], { query: '?folder' });
  for (const [file, load] of Object.entries(files)) ClassUtils.announce(file, load);
  expect(['BoardGameView', 'BoardGamePiece'].map((name) => ClassUtils.getClass(name))).toEqual([undefined, undefined]);
  expect(JumpMgr.Ins.hasTarget('BoardGameView')).toBe(true);
  expect(JumpMgr.Ins.jumpTo('BoardGameView')).toBe(true);
  // A paw is shown beside the finger while a view is loading.
  expect(UIMgr.Ins.loadingCount).toBe(1);
  await play.waitForLoading();
  expect([heard, UIMgr.Ins.loadingCount]).toEqual([['Open BoardGameView'], 0]);
  const piece = ClassUtils.getClass<never>('BoardGamePiece')!;
  expect(play.find('piece').getComponent(piece)).toBeInstanceOf(piece);
});

test('a view whose file is loading opens once with the newest data, and never if it is closed meanwhile', async () => {
  const arrive = announce('LateView');
  for (const data of ['a', 'b']) JumpMgr.Ins.jumpTo('LateView', data);
  UIMgr.Ins.closeAllViewAndPanel();
  arrive();
  await play.waitForLoading();
  expect([heard.splice(0), UIMgr.Ins.loadingCount]).toEqual([['OpenFail LateView'], 0]);

  const arriveToo = announce('LateToo');
  for (const data of ['a', 'b']) JumpMgr.Ins.jumpTo('LateToo', data);
  arriveToo();
  await play.waitForLoading();
  expect(heard).toEqual(['LateToo shows b', 'Open LateToo']);
});

test('a file that cannot be loaded is reported, and the next tap loads it again', async () => {
  const arrive = announce('LostView');
  const lines: string[] = [];
  Log.setSink((_, values) => lines.push(values.join(' ')));
  JumpMgr.Ins.jumpTo('LostView', 'a');
  arrive(new Error('no line'));
  await play.waitForLoading();
  expect(heard.splice(0)).toEqual(['LoadFail LostView', 'OpenFail LostView']);
  expect([lines, UIMgr.Ins.loadingCount]).toEqual([["LostView can't open: no line"], 0]);
  JumpMgr.Ins.jumpTo('LostView', 'b');
  arrive();
  await play.waitForLoading();
  expect(heard).toEqual(['LostView shows b', 'Open LostView']);
});

test('of two main screens the one requested last is shown, even if the file of the other arrives later', async () => {
  const [first, second] = [announce('LateMainView'), announce('SoonMainView')];
  UIMgr.Ins.openByName('LateMainView', FullScreen, 'a');
  UIMgr.Ins.openByName('SoonMainView', FullScreen, 'b');
  second();
  while (!UIMgr.Ins.isOpen('SoonMainView')) await play.rest();
  first();
  await play.waitForLoading();
  play.step(1);
  expect(['LateMainView', 'SoonMainView'].map((name) => UIMgr.Ins.isOpenAndShowed(name))).toEqual([false, true]);
});
