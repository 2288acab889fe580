import type { Page } from 'playwright-core';

// The switch `DebugOpen` puts `UIMgr` and `ClassUtils` into the page's console; the code below runs there.

const isOpen = (viewName: string) => `
  typeof UIMgr !== 'undefined' && ClassUtils.getClass('${viewName}') !== undefined &&
  UIMgr.isOpen(ClassUtils.getClass('${viewName}')) &&
  !UIMgr.getView(ClassUtils.getClass('${viewName}')).isPlayAnimation`;

const middleOf = (nodeName: string) => `(() => {
  let root = UIMgr.getLayer(0);
  while (root.parent) root = root.parent;
  const node = root.find('${nodeName}');
  if (!node?.activeInHierarchy) return null;
  const { x, y, width, height } = node.worldRect();
  return { x: 360 + x + width / 2, y: 640 - y - height / 2 };
})()`;

/** The game on a page of its design size. */
export class GamePage {
  /** All that the page has complained of. */
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on('console', (message) => message.type() === 'error' && this.errors.push(message.text()));
    page.on('pageerror', (error) => this.errors.push(String(error)));
  }

  /** The view has opened and stands still. */
  async untilOpen(viewName: string): Promise<void> {
    await this.page.waitForFunction(isOpen(viewName));
  }

  async untilGone(viewName: string): Promise<void> {
    await this.page.waitForFunction(`!(${isOpen(viewName)})`);
  }

  /** Taps the node as soon as it shows. */
  async tap(nodeName: string): Promise<void> {
    const middle = await this.page.waitForFunction<{ x: number; y: number } | null>(middleOf(nodeName));
    const { x, y } = (await middle.jsonValue())!;
    await this.page.mouse.click(x, y, { delay: 50 });
  }

  async textOf(nodeName: string): Promise<string> {
    return this.page.evaluate(`(() => {
      let root = UIMgr.getLayer(0);
      while (root.parent) root = root.parent;
      return root.find('${nodeName}').getComponent(ClassUtils.getClass('Label')).string;
    })()`);
  }

  /** Kept in ".cache/screens", for people to look at. */
  async picture(name: string): Promise<void> {
    await this.page.screenshot({ path: `.cache/screens/${name}.png` });
  }
}
