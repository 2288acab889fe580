import sharp from 'sharp';
import { expect, test } from 'vitest';
import type { Rect } from '#engine/scene/BaseNode';
import { findFirefox } from '#tools/browser';
import { FirefoxPage } from './FirefoxPage';
import { GameHost } from './GameHost';

const firefoxPath = findFirefox();
const EMOJI = '🐸';

/**
 * Returns the colour contrast of a chat message on the screen, or 0 while the message moves. An empty bubble has almost
 * no contrast.
 */
async function contrastOf(messageText: string, game: FirefoxPage): Promise<number> {
  const findMessage = () =>
    game.waitFor<Rect>(`
      UIMgr.getView('ChatMainPanel').root.getComponentsInChildren(ClassUtils.getClass('RichText'))
        .find(({ string }) => string.includes('${messageText}'))?.node.worldRect()`);
  const { x, y, width, height } = await findMessage();
  const picture = await game.takeScreenshot('firefox', { x: 360 + x, y: 640 - y - height, width, height });
  if ((await findMessage()).y !== y) return 0;
  const { channels } = await sharp(picture).stats();
  return channels[0].stdev;
}

test.skipIf(!firefoxPath)(
  'a new player in Firefox reaches the home screen, attacks enemies with a tap, and sends an emoji',
  async () => {
    const host = new GameHost(['DebugOpen:1'], 15);
    await host.start();
    const game = await FirefoxPage.start(firefoxPath!);
    try {
      await game.goto(host.address);
      await game.tap('btn_sure', 'NoticeBoardPanel');
      await game.waitUntilOpen('HangUpView');
      await game.waitUntilClosed('LoginView');
      await game.goHome();
      await game.tap('battle_layer', 'HangUpView');
      await game.waitFor("!ClassUtils.getClass('HangUpModule').Ins.isClickTimeout()");

      await game.tap('gp_chat');
      await game.tap('editBox_input', 'ChatMainPanel');
      await game.type(EMOJI);
      await game.tap('btn_send', 'ChatMainPanel');
      await expect.poll(() => contrastOf(EMOJI, game)).toBeGreaterThan(30);
    } finally {
      await game.close();
      await host.stop();
    }
  },
);
