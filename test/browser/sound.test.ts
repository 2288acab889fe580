import { expect, test } from 'vitest';
import { AudioConfig as Sound } from '#define/AudioConfig';
import { AudioRecorder } from './AudioRecorder';
import { enterWithItems, game, playInBrowser, useNormalSpeed } from './playInBrowser';

const RECRUITING_ITEM = 30000116;

playInBrowser(60);

test('a duel, an upgrade and ten draws play their own sounds, which together never exceed full volume', async () => {
  await useNormalSpeed();
  const recorder = await AudioRecorder.install(game.page);
  // Gives the player no food. The food that new players have is enough for a few levels, and with more food the panel
  // for the next rank would open.
  await enterWithItems([3, RECRUITING_ITEM, 10]);
  const playedSounds: string[] = [];
  const expectSounds = async (...sounds: Sound[]) => {
    const haveAllPlayed = async () => {
      playedSounds.push(...(await recorder.takeNewSounds()));
      return sounds.every((sound) => playedSounds.includes(sound));
    };
    await expect.poll(haveAllPlayed, { timeout: 60_000 }).toBe(true);
    playedSounds.length = 0;
  };

  await game.tapSideButton('RANK');
  await game.tapItem(0, 'content', 'CommonRankAndRewardPanel');
  await game.tap('btn_fight', 'OtherPlayerInfoPanel');
  await expectSounds(Sound.Battle_Start, Sound.Cast, Sound.Fall, Sound.Battle_Fail);
  await game.waitUntilOpen('BattleResultView');
  await game.goHome();

  await game.tapText('狗将');
  await game.tapText('阿黄元帅');
  await game.tap('upLevelBtn', 'SummonerMainPanel');
  await expectSounds(Sound.Equip);
  await game.tap('btn_close', 'SummonerMainPanel');

  await game.tapText('冒险');
  await game.tap('Gacha', 'HangUpView');
  await game.tap('btn_10', 'GashaponMainView');
  await expectSounds(Sound.Rare);

  expect(await recorder.measurePeakVolume()).toBeLessThan(1);
  expect(game.errors).toEqual([]);
});
