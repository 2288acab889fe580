import { expect, test } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, openActivity, playInBrowser } from './playInBrowser';

const [CARDS_VIEW, GEAR_VIEW] = ['ActView92_new', 'HeroEquipMainView'];

playInBrowser(141, HALF_RESOLUTION);

async function openGear(): Promise<void> {
  await game.tapText('装备');
  await game.waitUntilOpen(GEAR_VIEW);
  await game.page.waitForFunction("ClassUtils.getClass('ResourceManager').sInstance.pendingCount === 0");
}

/** Screenshot of the four pieces of gear that the selected hero wears. */
const screenshotGear = () => game.takeScreenshot('pieces', { x: 30, y: 690, width: 660, height: 110 });

test('item pictures look the same after they were hidden for a while', async () => {
  const { clock } = game.page;
  await clock.install();
  await enterAsNewPlayer();
  // Opens this view first, because its small pictures are on the same texture page as the pictures of the gear.
  await openActivity(Code.WholeLifeCard);
  await game.waitUntilTextShown('每日', CARDS_VIEW);
  await game.takeScreenshot('cards');
  await game.goHome();
  await openGear();
  const oldScreenshot = await screenshotGear();

  await game.tapText('冒险');
  await game.waitUntilClosed(GEAR_VIEW);
  // Moves the clock forward until textures that aren't visible have been removed from the graphics card.
  await clock.fastForward(75_000);
  await clock.runFor(100);
  await game.takeScreenshot('home');
  await openGear();
  await expect.poll(async () => oldScreenshot.equals(await screenshotGear())).toBe(true);
});

test('pictures come back after the graphics card has lost them, however many are visible', async () => {
  const { page } = game;
  await page.goto(host.address);
  await game.waitUntilOpen('NoticeBoardPanel');
  const faceImage = await game.takeScreenshot('face', { x: 440, y: 870, width: 60, height: 60 });
  await page.route('**/face*', (route) => route.fulfill({ body: faceImage }));
  // Shows 20 pictures, each with its own texture. Some graphics cards can use only 16 textures at once.
  await page.evaluate(`(() => {
    window.faces = Array.from({ length: 20 }, (_, i) => {
      const node = new engine.root.constructor();
      engine.root.addChild(node);
      node.setPosition(36 * i - 342, 0);
      node.setSize(36, 36);
      return node.addComponent(ClassUtils.getClass('GameSprite'), { source: '${host.address}face' + i });
    });
  })()`);
  await page.waitForFunction('faces.every(({ spriteFrame }) => spriteFrame)');
  const screenshotFaces = () => game.takeScreenshot('faces', { x: 0, y: 630, width: 720, height: 20 });
  const oldScreenshot = await screenshotFaces();
  for (const [change, event] of Object.entries({ lose: 'lost', restore: 'restored' })) {
    await page.evaluate(`new Promise((done) => {
      const canvas = document.querySelector('canvas');
      canvas.addEventListener('webglcontext${event}', done, { once: true });
      window.card ??= canvas.getContext('webgl2').getExtension('WEBGL_lose_context');
      card.${change}Context();
    })`);
  }
  expect(oldScreenshot.equals(await screenshotFaces())).toBe(true);
});
