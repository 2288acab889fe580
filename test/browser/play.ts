import type { Browser, BrowserContext } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import type { Triple } from '#sandbox/trade';
import { openBrowser } from '#tools/browser';
import { GameHost } from './GameHost';
import { GamePage } from './GamePage';

export let host: GameHost;
export let game: GamePage;

/** Gives each test of a file servers, a profile and a page of its own. Players stand at least at the stage. */
export function playInBrowser(stage?: number): void {
  let browser: Browser;
  let profile: BrowserContext;

  beforeAll(async () => {
    browser = (await openBrowser())!;
  });
  afterAll(() => browser.close());

  beforeEach(async () => {
    host = new GameHost(['DebugOpen:1'], stage);
    await host.start();
    profile = await browser.newContext({ viewport: { width: 720, height: 1280 } });
    game = new GamePage(await profile.newPage());
  });

  afterEach(async () => {
    await profile.close();
    await host.stop();
  });
}

/** A new player's way to the home screen. */
export async function enter(): Promise<void> {
  await game.page.goto(host.address);
  await game.untilOpen('NoticeBoardPanel');
  await game.tap('btn_sure');
  await game.untilOpen('HangUpView');
  await game.untilGone('LoginView');
}

/** The same player again, after a reload of the page. */
export async function reload(): Promise<void> {
  await game.page.reload();
  await game.untilOpen('HangUpView');
  await game.untilGone('LoginView');
}

/** A new player who has been given something. */
export async function enterWith(...things: Triple[]): Promise<void> {
  await enter();
  const [id] = /\d+/.exec(await game.textOf('playerName'))!;
  host.give(Number(id), ...things);
  await reload();
}
