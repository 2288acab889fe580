import type { Page } from 'playwright-core';

// The switch `DebugOpen` puts `UIMgr` and `ClassUtils` into the page's console; the code below runs there.

const isOpen = (viewName: string) => `
  typeof UIMgr !== 'undefined' && ClassUtils.getClass('${viewName}') !== undefined &&
  UIMgr.isOpen(ClassUtils.getClass('${viewName}')) &&
  !UIMgr.getView(ClassUtils.getClass('${viewName}')).isPlayAnimation`;

const middleOf = (nodeName: string) => `(() => {
  let root = UIMgr.getLayer(0);
  while (root.parent) root = root.parent;
  const { x, y, width, height } = root.find('${nodeName}').worldRect();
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

  async tap(nodeName: string): Promise<void> {
    const { x, y } = await this.page.evaluate<{ x: number; y: number }>(middleOf(nodeName));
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
