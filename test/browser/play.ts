import type { Browser } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import type { Triple } from '#sandbox/common/trade';
import { openBrowser } from '#tools/browser';
import { GameHost } from './GameHost';
import { GamePage } from './GamePage';

export let host: GameHost;
export let game: GamePage;

let browser: Browser;

/** For whoever needn't see all of it sharply: that takes a quarter of the time to draw. */
export const BLURRED = 0.5;

/**
 * Without a graphics card a drawn frame costs more than all else that the page does. Nobody looks at those between two pictures,
 * so one every two seconds is drawn. The game goes on at its full rate.
 */
export const DRAW_SELDOM = `{
  let engine;
  const set = (value) => {
    if (engine) return;
    engine = value;
    const { draw } = engine;
    let next = 0;
    engine.draw = () => {
      if (performance.now() < next) return;
      draw();
      next = performance.now() + 2000;
    };
    engine.drawNow = draw;
  };
  Object.defineProperty(window, 'engine', { get: () => engine, set });
}`;

/** Gives each test of a file servers, a profile and a page of its own. Players stand at least at the stage. */
export function playInBrowser(
  stage?: number,
  sharpness = 1,
  options?: ConstructorParameters<typeof GameHost>[2],
): void {
  beforeAll(async () => {
    browser = (await openBrowser())!;
  });
  afterAll(() => browser.close());

  beforeEach(async () => {
    host = new GameHost(['DebugOpen:1'], stage, options);
    await host.start();
    game = await openProfile(sharpness);
  });

  afterEach(async ({ task }) => {
    for (const [i, profile] of browser.contexts().entries()) {
      if (task.result?.state === 'fail') await new GamePage(profile.pages()[0]!).picture(`failed${i}`);
      await profile.close();
    }
    await host.stop();
  });
}

async function openProfile(deviceScaleFactor: number): Promise<GamePage> {
  const profile = await browser.newContext({ viewport: { width: 720, height: 1280 }, deviceScaleFactor });
  await profile.addInitScript(DRAW_SELDOM);
  return new GamePage(await profile.newPage());
}

/** A new player's way to the home screen. Whatever `prepare` does for him, he finds there. */
export async function enter(prepare: GameHost['onNewPlayer'] = () => {}, player = game): Promise<void> {
  host.onNewPlayer = prepare;
  await player.page.goto(host.address);
  await player.untilOpen('NoticeBoardPanel');
  await player.tap('btn_sure');
  await untilHome(player);
}

/** The home screen stands, and nothing lies over it any more. */
export async function untilHome(player = game): Promise<void> {
  await player.untilOpen('HangUpView');
  await player.untilGone('LoginView');
}

/** Somebody else in a browser of his own, on the same server: a new player at the home screen. */
export async function enterAnother(prepare?: GameHost['onNewPlayer']): Promise<GamePage> {
  const another = await openProfile(BLURRED);
  await enter(prepare, another);
  return another;
}

/** The same player again, after a reload of the page. */
export async function reload(): Promise<void> {
  await game.page.reload();
  await untilHome();
}

/** A new player who has been given something. */
export const enterWith = (...things: Triple[]): Promise<void> => enter((id) => host.give(id, ...things));

/** As a link does: the train stops at its wagon, which may be out of sight. */
export const openActivity = (code: number, player = game): Promise<void> =>
  player.page.evaluate(`ClassUtils.getClass('ActivityModule').Ins.openViewByCode(${code})`);

/** Enters a gift code and waits for the mail that it brings. */
export async function redeem(code: string): Promise<void> {
  await game.tap('btn_head', 'HangUpView');
  await game.tap('btn_giftCode', 'PlayerInfoPanel');
  await game.tap('editBox', 'ActView14');
  await game.page.keyboard.type(code);
  await game.page.keyboard.press('Enter');
  await game.tap('btn_ope', 'ActView14');
  await game.page.waitForFunction(
    `ClassUtils.getClass('MailModule').Ins.getMailList().some(({ key }) => key === ${Mail.EMailTypePlatformGift})`,
  );
}
