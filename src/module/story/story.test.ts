import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { readTables } from '#sandbox/core/tables';
import { collectErrors } from '#test/harness/collectErrors';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { StoryMgr } from './StoryMgr';
import { StoryView } from './StoryView';
import '../../game';
import '../../screens';

readTables();

const village = 10001;
let play: ViewHarness;
let errors: readonly string[];

beforeEach(() => {
  play = createViewHarness();
  errors = collectErrors();
});

afterEach(() => {
  play.end();
  Log.setSink(null);
});

/** Requests a story, and counts how often its callback is called. */
function order(storyId = village) {
  const heard = { ends: 0 };
  StoryMgr.Ins.play(storyId, () => heard.ends++);
  return heard;
}

const isOn = (name: string) => engine.root.find(name)?.activeInHierarchy === true;
const said = () => play.find('lb_root').find('lb_content')!.getComponent(Label)!.string;

/** Makes the loading of all files fail whose URL contains `part`. */
function lose(part: string): void {
  const { files } = assets;
  const find = async (url: string) => {
    if (url.includes(part)) throw new Error(`${url} is lost`);
    return url;
  };
  assets.files = {
    bytes: (url) => find(url).then((found) => files.bytes(found)),
    image: (url) => find(url).then((found) => files.image(found)),
  };
}

/** Lets time pass until the first dialogue line is shown. */
async function hearFirstLine(): Promise<void> {
  for (let i = 0; i < 100 && !isOn('lb_root'); i++) {
    await play.waitForLoading();
    play.step(0.1);
  }
}

test.each([
  ['if all files can be loaded', 'nothing', 'btn_answer1', '勇气我有！\n就是腿短，装不下。'],
  ['even if no character can be loaded', 'model/', 'btn_answer2', '那我现在\n就是大元帅了！'],
])('the player can tap through a whole story %s', async (_, lost, answer, consequence) => {
  lose(lost);
  const heard = order();
  const lines: string[] = [];
  for (let seconds = 0; heard.ends === 0 && seconds < 90; seconds++) {
    await play.waitForLoading();
    play.step(1);
    const isAsked = isOn('answers');
    if (!isAsked && !isOn('arrow_img')) continue;
    lines.push(said());
    play.tap(isAsked ? answer : 'touch');
  }
  expect(lines).toContain(consequence);
  expect([lines.length, heard.ends, UIMgr.Ins.isOpen(StoryView)]).toEqual([12, 1, false]);
  expect(errors.filter((error) => !error.includes('加载spine'))).toEqual([]);
});

test('the first tap shows the whole line, the next one continues', async () => {
  order();
  await hearFirstLine();
  const first = said();
  play.tap('touch');
  const whole = said();
  expect(whole.length).toBeGreaterThan(first.length);
  play.step(0.5);
  expect([said(), isOn('arrow_img')]).toEqual([whole, true]);
  play.tap('touch');
  expect([said().length < 4, isOn('arrow_img')]).toEqual([true, false]);
});

test('the first speaker stands in the normal position after the previous story was skipped at once', async () => {
  order();
  order();
  while (!isOn('lb_root')) {
    await play.waitForLoading();
    play.step();
  }
  UIMgr.Ins.close(StoryView);
  await hearFirstLine();
  play.step(0.5);
  expect(play.find('mode_parent').x).toBe(-208);
});

test.each<[how: string, end: () => void, storyId?: number]>([
  ['is skipped', () => play.tap('btn_skip')],
  ['is closed', () => UIMgr.Ins.closeAllViewAndPanel()],
  ['is stopped', () => StoryMgr.Ins.stop()],
  ['is unknown', () => {}, 99],
  ['is none', () => {}, 0],
])('calls the callback once if a story %s, and plays the next story', async (_, end, storyId) => {
  const heard = order(storyId);
  if (storyId === undefined) await hearFirstLine();
  end();
  await play.waitUntilIdle();
  await play.waitUntilIdle();
  expect([heard.ends, UIMgr.Ins.isOpen(StoryView)]).toEqual([1, false]);
  order();
  await hearFirstLine();
  expect(isOn('lb_root')).toBe(true);
  expect(heard.ends).toBe(1);
});

test.each(['stories/data', 'layouts'])('calls the callback if %s can not be loaded', async (lost) => {
  lose(lost);
  const heard = [order(), order()];
  for (let i = 0; i < 4; i++) await play.waitUntilIdle();
  expect(heard).toEqual([{ ends: 1 }, { ends: 1 }]);
});

test('a story begins half a second after the request; of several requests, only the last one counts', async () => {
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: 99 });
  await play.waitForLoading();
  play.step(0.3);
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: village });
  play.step(0.1);
  expect(isOn('role')).toBe(false);
  play.step(0.2);
  await play.waitForLoading();
  expect([isOn('role'), errors]).toEqual([true, []]);
  // If another story is requested, it replaces the running one and begins with a black screen.
  await hearFirstLine();
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: village });
  play.step(0.6);
  expect([isOn('lb_root'), play.find('story_layer').renderable]).toEqual([false, false]);
  await hearFirstLine();
  expect(isOn('lb_root')).toBe(true);
  // A story never begins if its view is closed during the delay.
  UIMgr.Ins.close(StoryView);
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: village });
  UIMgr.Ins.close(StoryView);
  play.step(1);
  await play.waitForLoading();
  expect(isOn('role')).toBe(false);
});
