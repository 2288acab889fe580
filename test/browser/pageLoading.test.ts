import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { services } from './GameHost';
import { enterAsNewPlayer, game, host, playInBrowser, waitForHome } from './playInBrowser';

playInBrowser();

/**
 * Bytes per second on a slow connection of 1.5 Mbit/s. The tests count bytes instead of seconds, because load times
 * vary too much on busy machines.
 */
const BYTES_PER_SECOND = 187 * 1024;

/**
 * Returns the files that were requested before the home screen was complete. Character models don't count, because they
 * load after their screens have opened.
 */
const readLoadedFiles = () =>
  game.page.evaluate<{ name: string; bytes: number }[]>(`(() => {
    const files = performance.getEntriesByType('resource').filter(({ name }) => !name.includes('/model/'));
    const end = files.find(({ name }) => name.includes('/assets/screens-'))?.startTime ?? Infinity;
    return files.flatMap(({ name, startTime, encodedBodySize: bytes }) => (startTime <= end ? { name, bytes } : []));
  })()`);

const readLoadedBytes = async () => (await readLoadedFiles()).reduce((sum, { bytes }) => sum + bytes, 0);

test.each([1, 2])(
  'pixel density %i: the terms of use need only the files that the page preloads, and the home screen needs few more',
  async (density) => {
    const links = [...readFileSync('dist/index.html', 'utf8').matchAll(/href="\.\/(content\/[^"]+)"/g)];
    const preloadedUrls = links.map(([, file]) => host.address + file);
    const { page } = game;
    const size = { width: 720, height: 1280, deviceScaleFactor: density, mobile: false };
    await (await page.context().newCDPSession(page)).send('Emulation.setDeviceMetricsOverride', size);
    await page.route(`${host.address}content/**`, (route) =>
      preloadedUrls.includes(route.request().url()) ? route.continue() : route.abort(),
    );
    // Leaves requests for the game's own script unanswered, because the terms of use must open without this script.
    await page.route(`${host.address}assets/game-*`, () => {});
    await page.goto(host.address);
    await game.waitUntilOpen('NoticeBoardPanel');
    expect(await readLoadedBytes()).toBeLessThan(1.4 * BYTES_PER_SECOND);

    await page.unrouteAll();
    // Blocks the pictures that only other screens need, because the home screen must open without them.
    await page.route(`${host.address}content/resources/page*`, (route) => route.abort());
    await page.reload();
    await game.waitUntilOpen('NoticeBoardPanel');
    await game.tap('btn_sure');
    await game.waitUntilOpen('HangUpView');
    expect(await readLoadedBytes()).toBeLessThan(3.2 * BYTES_PER_SECOND);
    expect((await readLoadedFiles()).filter(({ name }) => name.includes('/resources/page'))).toEqual([]);
  },
);

test.each(['agent.js', 'assets/index-*'])("starts again if %s can't be loaded at first", async (file) => {
  const { page } = game;
  await page.route(host.address + file, (route) => route.abort(), { times: 1 });
  await page.goto(host.address);
  await game.waitUntilOpen('NoticeBoardPanel');
});

test("the home screen works while the other screens can't be loaded, and a tap that opens one of them waits until it has loaded", async () => {
  const { page } = game;
  await page.route(`${host.address}assets/screens-*`, (route) => route.abort());
  await enterAsNewPlayer();
  const readWave = () => game.textOf('lb_wave', 'HangUpView');
  const firstWave = await readWave();
  await expect.poll(readWave, { timeout: 120_000 }).not.toBe(firstWave);
  await game.tapText('邮件');
  await game.waitUntilOpen('LoadingView');
  await page.unrouteAll();
  await game.takeScreenshot('waiting');
  await game.waitUntilOpen('MailMainPanel');
  expect(game.errors.filter((error) => !/ERR_FAILED|screens-/.test(error))).toEqual([]);
});

test('asks for a restart if a screen is missing because the server has a new release', async () => {
  const { page } = game;
  await page.route(`${host.address}assets/screens-*`, (route) => route.fulfill({ status: 404 }));
  await enterAsNewPlayer();
  await page.route(host.address, (route) => route.fulfill({ body: 'another release' }));
  await game.tapText('邮件');
  await game.waitUntilOpen('ForceUpdateView');
  await page.unrouteAll();
  await game.tap('btn_restart');
  await page.waitForEvent('load');
  await waitForHome();
  await game.tapText('邮件');
  await game.waitUntilOpen('MailMainPanel');
});

test('an open game asks for a restart when the server comes back with another page, and continues after it', async () => {
  await enterAsNewPlayer();
  const name = await game.textOf('playerName');
  await host.stop();
  await host.start(() => services.releasePage());
  await game.waitUntilOpen('ForceUpdateView');
  await game.tap('btn_restart');
  await game.page.waitForEvent('load');
  await waitForHome();
  expect(await game.textOf('playerName')).toBe(name);
});
