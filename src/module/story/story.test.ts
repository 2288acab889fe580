/*
 * Plays stories from the request to the callback and checks what the player sees on the way:
 * lines, arrow, answers and the view itself. The tests alternate between waiting for files and
 * stepping the time, because a story needs both to move on. Nodes are looked up by the names that
 * the layout gives them, so renaming a node there breaks the tests here. Each test gets a fresh
 * harness and a fresh list of errors.
 */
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

const VILLAGE_STORY_ID = 10001;
let harness: ViewHarness;
let errors: readonly string[];

beforeEach(() => {
  harness = createViewHarness();
  errors = collectErrors();
});

afterEach(() => {
  harness.end();
  Log.setSink(null);
});

/** Requests a story, and counts how often its callback is called. */
function requestStory(storyId = VILLAGE_STORY_ID) {
  const callbackCalls = { ends: 0 };
  StoryMgr.Ins.play(storyId, () => callbackCalls.ends++);
  return callbackCalls;
}

/**
 * A node that doesn't exist counts as inactive, so this can be asked before the view has been
 * loaded.
 */
const isNodeActive = (name: string) => engine.root.find(name)?.activeInHierarchy === true;
/**
 * The search starts at `lb_root` because the speech bubbles of the characters also contain a label
 * called `lb_content`.
 */
const getShownLine = () => harness.find('lb_root').find('lb_content')!.getComponent(Label)!.string;

/** Makes the loading of all files fail whose URL contains `part`. */
function failLoading(part: string): void {
  // The original loaders are kept here, as the replacements below pass all other URLs on to them.
  // Since `find` is async, a failure reaches the caller as a rejected promise and not as an
  // exception.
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
async function waitForFirstLine(): Promise<void> {
  // Gives up after 100 steps, which are 10 seconds of story time, without reporting an error. The
  // caller's next expectation has to notice that no line is there.
  for (let i = 0; i < 100 && !isNodeActive('lb_root'); i++) {
    await harness.waitForLoading();
    harness.step(0.1);
  }
}

test.each([
  ['if all files can be loaded', 'nothing', 'btn_answer1', '勇气我有！\n就是腿短，装不下。'],
  ['even if no character can be loaded', 'model/', 'btn_answer2', '那我现在\n就是大元帅了！'],
])('the player can tap through a whole story %s', async (_, failingFiles, answer, consequence) => {
  failLoading(failingFiles);
  const callbackCalls = requestStory();
  const lines: string[] = [];
  // The limit of 90 steps ends the loop if the story gets stuck; the count of callback calls below
  // then fails.
  for (let seconds = 0; callbackCalls.ends === 0 && seconds < 90; seconds++) {
    await harness.waitForLoading();
    harness.step(1);
    const hasChoices = isNodeActive('answers');
    // Without answers or an arrow the line is still being written. A tap would only complete it,
    // and the line would be recorded twice.
    if (!hasChoices && !isNodeActive('arrow_img')) continue;
    // The line must be read before the tap, which may replace it.
    lines.push(getShownLine());
    harness.tap(hasChoices ? answer : 'touch');
  }
  expect(lines).toContain(consequence);
  expect([lines.length, callbackCalls.ends, UIMgr.Ins.isOpen(StoryView)]).toEqual([12, 1, false]);
  // Models that can't be loaded are reported with this text. These errors are expected in the
  // second case; any other error fails the test.
  expect(errors.filter((error) => !error.includes('加载spine'))).toEqual([]);
});

test('the first tap shows the whole line, the next one continues', async () => {
  requestStory();
  await waitForFirstLine();
  const partialLine = getShownLine();
  harness.tap('touch');
  const fullLine = getShownLine();
  expect(fullLine.length).toBeGreaterThan(partialLine.length);
  harness.step(0.5);
  expect([getShownLine(), isNodeActive('arrow_img')]).toEqual([fullLine, true]);
  harness.tap('touch');
  // The next line is being written from its beginning, so only its first few letters are visible
  // and the arrow is gone.
  expect([getShownLine().length < 4, isNodeActive('arrow_img')]).toEqual([true, false]);
});

test('the first speaker stands in the normal position after the previous story was skipped at once', async () => {
  requestStory();
  // This second request waits for the first story to end. It is the one that plays after the view
  // is closed below.
  requestStory();
  // The loop stops at the first step that shows a line, so the story is closed before its speaker
  // has had time to settle.
  while (!isNodeActive('lb_root')) {
    await harness.waitForLoading();
    harness.step();
  }
  UIMgr.Ins.close(StoryView);
  await waitForFirstLine();
  harness.step(0.5);
  expect(harness.find('mode_parent').x).toBe(-208);
});

test.each<[how: string, end: () => void, storyId?: number]>([
  ['is skipped', () => harness.tap('btn_skip')],
  ['is closed', () => UIMgr.Ins.closeAllViewAndPanel()],
  ['is stopped', () => StoryMgr.Ins.stop()],
  ['is unknown', () => {}, 99],
  ['is none', () => {}, 0],
])('calls the callback once if a story %s, and plays the next story', async (_, end, storyId) => {
  const callbackCalls = requestStory(storyId);
  // The cases with an id of their own never show a line, so there is nothing to wait for.
  if (storyId === undefined) await waitForFirstLine();
  end();
  await harness.waitUntilIdle();
  await harness.waitUntilIdle();
  expect([callbackCalls.ends, UIMgr.Ins.isOpen(StoryView)]).toEqual([1, false]);
  requestStory();
  await waitForFirstLine();
  expect(isNodeActive('lb_root')).toBe(true);
  // The first callback must not be called again when the next story plays.
  expect(callbackCalls.ends).toBe(1);
});

test.each(['stories/data', 'layouts'])('calls the callback if %s can not be loaded', async (failingFiles) => {
  failLoading(failingFiles);
  // With two requests, the test also shows that a failed story doesn't block the one behind it.
  const callbackCalls = [requestStory(), requestStory()];
  for (let i = 0; i < 4; i++) await harness.waitUntilIdle();
  expect(callbackCalls).toEqual([{ ends: 1 }, { ends: 1 }]);
});

test('a story begins half a second after the request; of several requests, only the last one counts', async () => {
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: 99 });
  await harness.waitForLoading();
  harness.step(0.3);
  // The second request replaces the waiting id but doesn't restart the delay of 0.5 seconds. After
  // 0.3 + 0.1 = 0.4 seconds nothing has begun; after another 0.2 the story is running.
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: VILLAGE_STORY_ID });
  harness.step(0.1);
  expect(isNodeActive('role')).toBe(false);
  harness.step(0.2);
  await harness.waitForLoading();
  expect([isNodeActive('role'), errors]).toEqual([true, []]);
  // If another story is requested, it replaces the running one and begins with a black screen.
  await waitForFirstLine();
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: VILLAGE_STORY_ID });
  harness.step(0.6);
  expect([isNodeActive('lb_root'), harness.find('story_layer').renderable]).toEqual([false, false]);
  await waitForFirstLine();
  expect(isNodeActive('lb_root')).toBe(true);
  // A story never begins if its view is closed during the delay.
  UIMgr.Ins.close(StoryView);
  UIMgr.Ins.open(StoryView, UILayerType.Story, { storyID: VILLAGE_STORY_ID });
  // Closing sets the waiting id back to 0, so no story is left for the delay to start.
  UIMgr.Ins.close(StoryView);
  harness.step(1);
  await harness.waitForLoading();
  expect(isNodeActive('role')).toBe(false);
});
