import { expect, test } from 'vitest';
import { AudioConfig as Sound } from '#define/AudioConfig';
import { AudioRecorder } from './AudioRecorder';
import { enterWithItems, game, playInBrowser, useNormalSpeed } from './play';

const CALL = 30000116;

playInBrowser(60);

test('a duel, an upgrade and ten draws play their own sounds, which together never exceed full volume', async () => {
  await useNormalSpeed();
  const ear = await AudioRecorder.at(game.page);
  // The player has food for a few levels. More food would fill the rank and open the panel for the next one.
  await enterWithItems([3, CALL, 10]);
  const heard: string[] = [];
  const hear = async (...sounds: Sound[]) => {
    const isHeard = async () => {
      heard.push(...(await ear.listen()));
      return sounds.every((sound) => heard.includes(sound));
    };
    await expect.poll(isHeard, { timeout: 60_000 }).toBe(true);
    heard.length = 0;
  };

  await game.tapEntry('RANK');
  await game.tapItem(0, 'content', 'CommonRankAndRewardPanel');
  await game.tap('btn_fight', 'OtherPlayerInfoPanel');
  await hear(Sound.Battle_Start, Sound.Cast, Sound.Fall, Sound.Battle_Fail);
  await game.untilOpen('BattleResultView');
  await game.goHome();

  await game.tapText('狗将');
  await game.tapText('阿黄元帅');
  await game.tap('upLevelBtn', 'SummonerMainPanel');
  await hear(Sound.Equip);
  await game.tap('btn_close', 'SummonerMainPanel');

  await game.tapText('冒险');
  await game.tap('Gacha', 'HangUpView');
  await game.tap('btn_10', 'GashaponMainView');
  await hear(Sound.Rare);

  expect(await ear.peak()).toBeLessThan(1);
  expect(game.errors).toEqual([]);
});
