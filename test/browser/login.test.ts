import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { enterAsNewPlayer, game, host, playInBrowser } from './playInBrowser';

playInBrowser();

test('a new player reaches the home screen with one tap, and a returning player without a tap', async () => {
  await enterAsNewPlayer();
  const name = await game.textOf('playerName');
  await game.takeScreenshot('home');
  await game.page.reload();
  await game.waitUntilOpen('HangUpView');
  expect(await game.textOf('playerName')).toBe(name);
  expect(game.errors).toEqual([]);
});

test.each([
  ['a browser that is too old', 'delete Array.prototype.toReversed'],
  ['a browser without WebGL', 'HTMLCanvasElement.prototype.getContext = () => null'],
])('%s shows a message with the reason', async (_, breakingScript) => {
  const { page } = game;
  await page.addInitScript(breakingScript);
  await page.goto(host.address);
  await page.getByText('浏览器太旧，或者没有打开WebGL。').waitFor();
  await page.screenshot({ path: '.cache/screens/refusal.png' });
  expect(await page.locator('.step').first().isVisible()).toBe(false);
});

test('reports a broken table file, and a tap loads it again', async () => {
  await game.page.route('**/config/config_*.bin', (route) => route.fulfill({ body: 'no tables' }));
  await game.page.goto(host.address);
  await game.waitUntilOpen('NoticeBoardPanel');
  await game.tap('btn_sure');
  await expect.poll(() => game.textOf('tipText')).toBe('加载游戏配置失败，点击屏幕重试');
  await game.page.unrouteAll();
  await game.tap('sky');
  await game.waitUntilOpen('HangUpView');
});

test('reconnects after the server was down for ten seconds, and a restart waits for the network', async () => {
  await enterAsNewPlayer();
  const name = await game.textOf('playerName');
  await host.stop();
  await game.waitUntilOpen('NetRecontentView');
  await game.page.waitForTimeout(10_000);
  await host.start();
  await game.waitUntilClosed('NetRecontentView');

  await host.stop();
  await game.waitUntilOpen('NetRecontentView');
  await game.page.evaluate(`UIMgr.getView(ClassUtils.getClass('NetRecontentView')).showDialog()`);
  await game.takeScreenshot('reconnection');
  await game.tap('btn_confirm');
  await game.page.waitForTimeout(1000);
  const reload = game.page.waitForEvent('load');
  await host.start();
  await reload;
  await game.waitUntilOpen('HangUpView');
  expect(await game.textOf('playerName')).toBe(name);
});

test('the login screen needs less than 400 KB of compressed script', () => {
  const page = readFileSync('dist/index.html', 'utf8');
  const scripts = [...page.matchAll(/"\.\/(assets\/[^"]+\.js)"/g)].map(([, file]) => readFileSync(`dist/${file}`));
  expect(scripts.length).toBeGreaterThan(0);
  expect(scripts.reduce((sum, script) => sum + gzipSync(script).length, 0)).toBeLessThan(400 * 1024);
});
