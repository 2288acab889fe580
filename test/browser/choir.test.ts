import { expect, test } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  advanceGame,
  END_VIEW,
  enterInWeekOfGame,
  openGame,
  readGameData,
  readResult,
  startGame,
  viewMemberCode,
} from './miniGames';
import { game, HALF_RESOLUTION, playInBrowser } from './playInBrowser';

playInBrowser(60, HALF_RESOLUTION);

const CHOIR_VIEW = 'FlyMoonView';

/** Delay in seconds between playing and hearing a sound, as with wireless headphones. */
const LATENCY = 0.2;

/**
 * Makes the page and its sound use the same clock as soon as the tune starts. Only `pass` advances this clock, so no
 * note is late on a busy machine.
 */
const SHARED_CLOCK_SCRIPT = `{
  const nodes = AudioBufferSourceNode.prototype;
  const { start } = nodes;
  nodes.start = function (...when) {
    const { loop, buffer, context } = this;
    if (!loop || Math.floor(buffer.duration) !== 64) return start.apply(this, when);
    nodes.start = start;
    const { now } = Date;
    const [date, time] = [now(), context.currentTime];
    let passed = 0;
    Date.now = () => date + passed;
    Object.defineProperties(context, {
      currentTime: { get: () => time + (Date.now() - date) / 1000 },
      outputLatency: { value: ${LATENCY} },
    });
    window.tune = {
      buffer,
      pass: (seconds) => (passed += 1000 * seconds),
      heard: () => passed / 1000 - ${LATENCY},
      letGo() {
        const lead = Date.now() - now();
        Date.now = () => now() + lead;
      },
    };
    start.apply(this, when);
  };
}`;

/** Calculates from the sound itself when each note is heard. */
const READ_NOTES_SCRIPT = `{
  const { buffer } = tune;
  const samples = buffer.getChannelData(0);
  const loudness = (from) => {
    let sum = 0;
    for (let i = from; i < from + 441; i++) sum += Math.abs(samples[i] - samples[i - 1]);
    return sum;
  };
  /** Where it becomes louder most quickly, around a moment of the tune. */
  const onset = (seconds) => {
    let [best, most] = [0, 0];
    for (let i = -80; i < 80; i++) {
      const place = Math.max(442, Math.round((seconds + i / 1000) * buffer.sampleRate));
      const rise = loudness(place) - loudness(place - 441);
      if (rise > most) [best, most] = [place, rise];
    }
    return best / buffer.sampleRate;
  };
  const first = samples.findIndex((sample) => Math.abs(sample) > 0.05) / buffer.sampleRate;
  tune.notes = ${viewMemberCode(CHOIR_VIEW, 'game')}.notes.map(({ beat, voice }) => ({ voice, at: onset(first + beat) }));
}`;

/**
 * Presses the right button exactly when each note is heard. The page runs only ten frames per second, so `pointer.lag`
 * tells the page how long ago each touch was.
 */
const playNotesUntil = (isDone: string) => `for (let i = 0; i < 1000 && !(${viewMemberCode(CHOIR_VIEW, isDone)}); i++) {
  tune.pass(0.1);
  while (tune.notes[0]?.at <= tune.heard()) {
    const { voice, at } = tune.notes.shift();
    const { x, y, width, height } = ${viewMemberCode(CHOIR_VIEW, 'root')}.find('btn_' + voice).worldRect();
    pointer.lag = (tune.heard() - at) * 1000;
    pointer.down(x + width / 2, y + height / 2, 9);
    pointer.up(x + width / 2, y + height / 2, 9);
  }
  ${viewMemberCode(CHOIR_VIEW, 'onUpdate(0.1)')};
}`;

/** Loads the tune in advance, because a busy machine may need longer for it than the game waits. */
async function preloadTune(): Promise<void> {
  await game.page.evaluate(viewMemberCode(CHOIR_VIEW, "_bgm.load('resources/audio/bgm/moon')"));
  await game.page.evaluate(viewMemberCode(CHOIR_VIEW, '_bgm.play()'));
  await game.page.waitForFunction(`${viewMemberCode(CHOIR_VIEW, '_bgm.audiblePosition')} !== null`);
  await game.page.evaluate(viewMemberCode(CHOIR_VIEW, '_bgm.clear()'));
}

test('choir game: pressing the button of every note gives the full score, pressing nothing gives none', async () => {
  await enterInWeekOfGame(Code.FairyFlying);
  await openGame(Code.FairyFlying, CHOIR_VIEW);
  await preloadTune();
  await game.page.evaluate(SHARED_CLOCK_SCRIPT);
  await startGame(CHOIR_VIEW);
  await game.page.waitForFunction('window.tune');
  await game.page.evaluate(READ_NOTES_SCRIPT);
  await game.page.evaluate(playNotesUntil('game.combo > 30'));
  await game.takeScreenshot('choir');
  await game.page.evaluate(playNotesUntil('_is_send'));
  await game.page.evaluate('tune.letGo()');
  expect(await readResult()).toBe(37_800);
  await game.takeScreenshot('choir-won');
  await game.tap('again_btn', END_VIEW);
  await game.waitUntilClosed(END_VIEW);
  await game.page.waitForFunction(viewMemberCode(CHOIR_VIEW, '_is_gaming'));
  // Without a tune, the game uses its own clock, which `advanceGame` can move.
  await game.page.evaluate(viewMemberCode(CHOIR_VIEW, '_bgm.clear()'));
  await advanceGame(CHOIR_VIEW, 75);
  expect(await readResult()).toBe(0);
  expect([await readGameData(Code.FairyFlying), game.errors]).toMatchObject([{ times: 1, best: 37_800 }, []]);
});
