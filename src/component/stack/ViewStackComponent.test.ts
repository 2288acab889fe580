/*
 * Checks in which order `ViewStackComponent` loads, opens, updates, closes and destroys its pages.
 * The pages write their hook calls to the shared `hookCalls`, and each test compares and empties
 * that list step by step. Layouts come from a file source in memory, which `isOffline` can make
 * fail. Loading has to be awaited, and fades and retries advance only when the harness steps.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { assets } from '#engine/assets/AssetStore';
import { NetworkError } from '#engine/assets/download';
import type { FileSource } from '#engine/assets/FileSource';
import { Log } from '#engine/base/Log';
import { component, node } from '#engine/layout/kit';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { ViewStackComponent } from './ViewStackComponent';

const hookCalls: string[] = [];
/**
 * Empties the list as it reads it, so that each check sees only the calls since the previous one.
 */
const takeHookCalls = () => hookCalls.splice(0).join(', ');

class Page extends BaseView<string> {
  override skinName = 'test/page';
  override initRunData = (data: string) => void hookCalls.push(`run ${data}`);
  override addEvents = () => void hookCalls.push(`add ${this.name}`);
  override updateView = (data: string) => void hookCalls.push(`update ${data}`);
  override onClose = () => void hookCalls.push(`close ${this.name}`);
  override onDestroy = () => void hookCalls.push(`destroy ${this.name}`);
}
class First extends Page {}
class Second extends Page {}
class Lost extends Page {
  override skinName = 'test/gone';
}

/** Whether all downloads fail. */
let isOffline = false;
/**
 * Answers any address that doesn't end with `index.json` with the layouts. These contain `page`
 * but not `gone`, so `Lost` can't load.
 */
const files: FileSource = {
  async bytes(url) {
    if (isOffline) throw new NetworkError(url);
    const index = { pages: [], pictures: {}, files: {}, layouts: 'layouts.json' };
    const layouts = { page: { name: 'root', size: [10, 10] } };
    return new TextEncoder().encode(JSON.stringify(url.endsWith('index.json') ? index : layouts));
  },
  image: async () => Promise.reject(new Error('no pictures here')),
};

let harness: ViewHarness;
let stack: ViewStackComponent;

beforeEach(() => {
  harness = createViewHarness();
  assets.files = files;
  isOffline = false;
  stack = harness
    .add(node('pages', { size: [300, 400], components: [component('ViewStackComponent')] }))
    .getComponent(ViewStackComponent)!;
  // Drops calls left over from the previous test, whose pages may be destroyed after its last
  // check.
  takeHookCalls();
});
afterEach(() => {
  Log.setSink(null);
  harness.end();
});

test('shows one page at a time and keeps the others for later', async () => {
  stack.open(First, 'a');
  await harness.waitForLoading();
  expect(takeHookCalls()).toBe('run a, add First, update a');
  // The layout is 10 pixels wide, but the root is fitted to the stack, which is 300 wide.
  expect([stack.isOpen(First), stack.getCurView()?.root?.width]).toEqual([true, 300]);
  stack.open(First, 'b');
  expect(takeHookCalls()).toBe('run b, update b');

  const first = stack.getCurView();
  stack.open(Second, 'c');
  // The first page stays current until the second has loaded.
  expect(stack.isOpen(First)).toBe(true);
  await harness.waitForLoading();
  expect(takeHookCalls()).toBe('close First, run c, add Second, update c');
  // Longer than the transition, after which the previous page has to be hidden.
  harness.step(0.2);
  expect(first?.root?.active).toBe(false);
  stack.open(First, 'd');
  // The page is kept in memory, so it opens at once, without waiting for loading.
  expect(takeHookCalls()).toBe('close Second, run d, add First, update d');
  expect(stack.getCurView()).toBe(first);
  // Closes the page while the transition from the second one is still running.
  stack.close(First);
  harness.step(0.2);
  expect(
    stack.node.children.filter(({ active }) => active),
    'closing a page also hides the page that was open before it',
  ).toEqual([]);
});

test('opens the page requested last, and keeps the current page if the new one has no layout', async () => {
  stack.open(First, 'a');
  stack.open(Second, 'b');
  await harness.waitForLoading();
  // Opening the second page stops the load of the first, so none of the first page's hooks run.
  expect(takeHookCalls()).toBe('run b, add Second, update b');
  const errors: string[] = [];
  Log.setSink((_, values) => errors.push(values.join(' ')));
  stack.open(Lost);
  await harness.waitForLoading();
  expect(errors).toEqual(["Lost can't open: There is no layout test/gone"]);
  expect(stack.isOpen(Second)).toBe(true);
});

test("a page that can't be downloaded opens later, unless another one is selected", async () => {
  Log.setSink(() => {});
  const failed: string[] = [];
  UIMgr.Ins.addListener(UIEventType.LoadFail, (_: UIEventType, [name]: [string]) => failed.push(name));
  isOffline = true;
  for (const page of [First, Second]) {
    stack.open(page, 'a');
    await harness.waitForLoading();
  }
  expect([failed, takeHookCalls()]).toEqual([['First', 'Second'], '']);
  isOffline = false;
  // Lets enough time pass for the retries. The one for `First` does nothing, because opening
  // `Second` has changed `loadId`.
  harness.step(5);
  await harness.waitForLoading();
  expect(takeHookCalls()).toBe('run a, add Second, update a');
});

test('the page closes together with its stack, or by itself', async () => {
  stack.open(First, 'a');
  await harness.waitForLoading();
  stack.getCurView()?.close();
  expect([takeHookCalls(), stack.getCurView()]).toEqual(['run a, add First, update a, close First', null]);
  stack.open(First, 'b');
  takeHookCalls();
  // Deactivating the stack closes its page but keeps it in memory. Only destroying the stack
  // destroys the page.
  stack.node.active = false;
  expect(takeHookCalls()).toBe('close First');
  stack.node.destroy();
  harness.step();
  expect(takeHookCalls()).toBe('destroy First');
});
