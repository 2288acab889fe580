import type { Page } from 'playwright-core';
import { DOUBLE_TAP } from '#engine/input/Touch';
import type { Rect } from '#engine/scene/Place';

// The switch `DebugOpen` puts `UIMgr` and `ClassUtils` into the page's console; the code below runs there.

const isOpen = (viewName: string) => `
  typeof UIMgr !== 'undefined' && ClassUtils.getClass('${viewName}') !== undefined &&
  UIMgr.isOpen(ClassUtils.getClass('${viewName}')) &&
  !UIMgr.getView(ClassUtils.getClass('${viewName}')).isPlayAnimation`;

const root = `(() => {
  let root = UIMgr.getLayer(0);
  while (root.parent) root = root.parent;
  return root;
})()`;

/** Nothing while the page still loads. */
const within = (viewName?: string) =>
  `(typeof UIMgr === 'undefined' ? null : ${viewName ? `UIMgr.getView('${viewName}')?.root` : root})`;

/** The middle of the node that the expression finds, once it shows. */
const middleOf = (node: string) => `(() => {
  const node = ${node};
  // Somebody who has only just seen it doesn't tap yet.
  if (!node?.activeInHierarchy || pointer.isDeaf(node)) return null;
  // What is about to come in isn't in its place yet.
  for (let each = node; each; each = each.parent) if (each.opacity === 0) return null;
  const { x, y, width, height } = node.worldRect();
  return { x: 360 + x + width / 2, y: 640 - y - height / 2 };
})()`;

/** Names that several rows use follow that of the row: "rival5 challenge_Btn". */
const named = (nodeName: string, viewName?: string) =>
  [within(viewName), ...nodeName.split(' ').map((name) => `find('${name}')`)].join('?.');

const labelled = (text: string, viewName?: string) => `
  ${within(viewName)}?.getComponentsInChildren(ClassUtils.getClass('Label'))
    ?.find(({ string, node }) => node.activeInHierarchy && string.replaceAll(' ', '') === '${text}')?.node`;

/** How far a cloud comes within two frames, on a busy machine too. */
const DRIFT = 4;

/** Milliseconds from one tap to the next: one that comes sooner is a slip of the finger. */
const READING = 1000 * DOUBLE_TAP + 50;

/** The game on a page of its design size. */
export class GamePage {
  /** All that the page has complained of. */
  readonly errors: string[] = [];
  private lastTap = 0;

  constructor(readonly page: Page) {
    // A busy machine draws few frames a second.
    page.setDefaultTimeout(60_000);
    page.on('console', (message) => message.type() === 'error' && this.errors.push(message.text()));
    page.on('pageerror', (error) => this.errors.push(String(error)));
  }

  /** The view has opened and stands still. */
  async untilOpen(viewName: string): Promise<void> {
    await this.page.waitForFunction(isOpen(viewName));
  }

  /** It has closed; while it opens it isn't gone. */
  async untilGone(viewName: string): Promise<void> {
    const view = `ClassUtils.getClass('${viewName}')`;
    await this.page.waitForFunction(`typeof UIMgr === 'undefined' || !${view} || !UIMgr.isOpen(${view})`);
  }

  /** Closes the news that new players come home to, and whatever else covers the home screen. */
  async goHome(): Promise<void> {
    await this.page.evaluate('UIMgr.closeAllViewAndPanel()');
  }

  /** Taps the node as soon as it shows. Names that several views use need the view's, which may still have to open. */
  async tap(nodeName: string, viewName?: string): Promise<void> {
    await this.tapMiddle(middleOf(named(nodeName, viewName)));
  }

  /** Taps what bears that caption. */
  async tapText(text: string, viewName?: string): Promise<void> {
    await this.tapMiddle(middleOf(labelled(text, viewName)));
  }

  /** Those words show. */
  async untilSaid(text: string, viewName?: string): Promise<void> {
    await this.page.waitForFunction(labelled(text, viewName));
  }

  /** Taps an entry of a list, or a part of it. */
  async tapItem(index: number, listName: string, viewName: string, part?: string): Promise<void> {
    const list = `${within(viewName)}?.find('${listName}')?.getComponent(ClassUtils.getClass('ScrollerListComponent'))`;
    await this.tapMiddle(middleOf(`${list}?.getItemByIndex(${index})${part ? `?.find('${part}')` : ''}`));
  }

  /** What an open panel of success has to say is heard to its end. */
  async celebrate(viewName: string): Promise<void> {
    await this.untilOpen(viewName);
    const view = `UIMgr.getView(ClassUtils.getClass('${viewName}'))`;
    await this.page.waitForFunction(`${view}.isClickMaskerToClose && !pointer.isDeaf(${view}.root)`);
    await this.page.mouse.click(30, 1250, { delay: 50 });
    await this.untilGone(viewName);
  }

  /** Looks at what there was to get, and puts it away. */
  async takeReward(): Promise<void> {
    await this.tap('sure_btn', 'CommonRewardView');
    await this.untilGone('CommonRewardView');
  }

  /** Until `findLine`. Being offline alone leaves an open line as it is. */
  async loseLine(): Promise<void> {
    await this.page.context().setOffline(true);
    await this.page.evaluate("ClassUtils.getClass('SocketMgr').Ins.line.socket.close()");
    await this.untilOpen('NetRecontentView');
  }

  async findLine(): Promise<void> {
    await this.page.context().setOffline(false);
    await this.untilGone('NetRecontentView');
  }

  async textOf(nodeName: string, viewName?: string): Promise<string> {
    return this.page.evaluate(`${named(nodeName, viewName)}.getComponent(ClassUtils.getClass('Label')).string`);
  }

  /** The screen or a part of it, kept in ".cache/screens" for people to look at. */
  async picture(name: string, clip?: Rect): Promise<Buffer> {
    await this.page.evaluate("typeof engine !== 'undefined' && engine?.drawNow()");
    return this.page.screenshot({ path: `.cache/screens/${name}.png`, clip });
  }

  /** Waits until it rests over whole frames: a layout may still have to move it. What only drifts can be tapped. */
  private async tapMiddle(middle: string): Promise<void> {
    let last = { x: Number.NaN, y: Number.NaN };
    for (let isMoving = true; isMoving; ) {
      const found = await this.page.waitForFunction<{ x: number; y: number } | null>(middle);
      const now = (await found.jsonValue())!;
      isMoving = !(Math.hypot(now.x - last.x, now.y - last.y) < DRIFT);
      last = now;
      await this.page.evaluate('new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))');
    }
    await this.page.waitForTimeout(Math.max(0, this.lastTap + READING - Date.now()));
    await this.page.mouse.click(last.x, last.y, { delay: 50 });
    this.lastTap = Date.now();
  }
}
