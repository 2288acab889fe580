import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CanyonLO } from '#config/tables/challenge';
import { DailyFortressChapterLO } from '#config/tables/stage';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { forgetSingletons } from '#extension/base/singleton';
import { toList } from '#extension/collection/List';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { readTables } from '#sandbox/tables';
import { lendModule } from '#test/harness/lendModule';
import { lendRows } from '#test/harness/lendRows';
import { type GamePlay, playGame } from '#test/harness/playGame';
import { BagView } from '../bag/BagView';
import { HangUpView } from '../hangUp/HangUpView';
import { MainView } from '../main/MainView';
import { PveEntranceConfig } from './PveEntranceConfig';

readTables();

const { Champion, SeasonArena, DailyFortress, Canyon } = Module;

describe('how a mode stands', () => {
  const chapter = { code: 1, weekNumL: toList([1, 2]), stageL: undefined, bgIcon: '', chapterName: '' };
  const takeBack: (() => void)[] = [];

  beforeEach(() => {
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    takeBack.push(lendRows(DailyFortressChapterLO.store, [[1, chapter]]));
  });
  afterEach(() => {
    for (const end of takeBack.splice(0)) end();
    forgetSingletons();
  });

  /** January 4th, 2026 is a Sunday. */
  const goTo = (day: number, hours: number, minutes = 0, seconds = 0) => {
    const time = new Date(2026, 0, day, hours, minutes, seconds).getTime() / 1000;
    TimerManager.Ins.serverOffset += time - TimerManager.Ins.getServerTime(false);
  };
  const ranked = (rank: number) => ({ getLocalRankList: () => ({ selfRank: { rank } }) });
  const wave = (stageId: number) => ({ stageInfo: { stageId } });

  const sunday = 4;
  const monday = 5;
  const wednesday = 7;
  const hour = 3600;

  test.each([
    [
      'the canyon rests on Sundays',
      Canyon,
      sunday,
      'CanyonModule',
      wave(8),
      { isOpen: false, isForceOpen: true, nextStageDt: 6 * hour },
    ],
    ['nobody has been in the canyon', Canyon, monday, 'CanyonModule', {}, { isOpen: true, tip1: '当前第1波' }],
    ['all waves are done', Canyon, monday, 'CanyonModule', wave(100_000), { tip1: `当前第${CanyonLO.store.length}波` }],
    [
      'no floor is passed',
      Champion,
      monday,
      'ChampionModule',
      { championInfo: { id: 1 } },
      { tip1: '当前已通关：第0层', tip2: '未上榜' },
    ],
    [
      'the season ends today',
      SeasonArena,
      sunday,
      'RankModule',
      ranked(3),
      { nextStageDt: 6 * hour - 1, tip2: '排名：3' },
    ],
    [
      'the season goes on',
      SeasonArena,
      monday,
      'RankModule',
      ranked(0),
      { nextStageDt: 150 * hour - 1, tip2: '未上榜' },
    ],
    [
      'a chapter is open',
      DailyFortress,
      monday,
      'DailyFortressModule',
      { cTimes: 3 },
      { nextStageDt: 6 * hour, tip2: '可挑战次数:3' },
    ],
    [
      'no chapter is open',
      DailyFortress,
      wednesday,
      'DailyFortressModule',
      { cTimes: 3 },
      { isOpen: true, tip1: '---', tip1Color: 0x797979 },
    ],
  ])('%s', (_, moduleId, day, name, module, expected) => {
    goTo(day, 18);
    lendModule(name, module);
    expect(PveEntranceConfig.ENTRANCE_CONFIG[moduleId].getOpenInfo()).toMatchObject(expected);
  });

  test('whatever is locked says what opens it, and a ranking that fails is asked for once', () => {
    let asked = 0;
    lendModule('RankModule', { getLocalRankList: () => undefined, getRankList: () => asked++ });
    const arena = PveEntranceConfig.ENTRANCE_CONFIG[SeasonArena];
    for (let i = 0; i < 3; i++) arena.getOpenInfo();
    expect(asked).toBe(1);
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => false);
    const { tips } = UnlockMgr.Ins.checkPass(SeasonArena).ext;
    expect([arena.getOpenInfo().isOpen, arena.getOpenInfo().tip1]).toEqual([false, tips]);
    expect(tips).not.toBe('');
  });
});

describe('the way to the modes', () => {
  let game: GamePlay;

  beforeEach(async () => {
    game = await playGame();
  });
  afterEach(() => game.end());

  const field = (text: string) => {
    const menu = UIMgr.Ins.getView(MainView)!.part('menu', TabBarComponent);
    return menu.tabItemNode!.children[menu.data.findIndex((entry) => entry.text === text)];
  };
  const follow = async (target: Parameters<GamePlay['tap']>[0]) => {
    game.tap(target);
    await game.settle();
    game.step(0.5);
  };
  const seen = () =>
    ['HangUpView', 'CommonEntranceView', 'SeasonArenaMainView', 'BagView'].filter((name) =>
      UIMgr.Ins.isOpenAndShowed(name),
    );

  test('appears with the first mode, leads into the list, into the mode and home', async () => {
    expect(game.find('campaign_btn').active).toBe(false);

    @RefClass
    class SeasonArenaMainView extends BagView {}
    UIMgr.Ins.getView(MainView)!.updateView();
    await follow(field('背包'));
    await follow('campaign_btn');
    expect([seen(), game.find('campaign_btn').active]).toEqual([['CommonEntranceView'], false]);
    expect(UIMgr.Ins.getView(MainView)!.part('menu', TabBarComponent).currentIndex).toBe(Module.Risk);

    await follow('card');
    expect(seen()).toEqual(['CommonEntranceView']);
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    await follow('card');
    expect(seen()).toEqual(['SeasonArenaMainView']);
    UIMgr.Ins.close(SeasonArenaMainView);
    game.step(0.5);
    expect(seen()).toEqual(['CommonEntranceView']);

    await follow(field('冒险'));
    expect([seen(), UIMgr.Ins.getView(HangUpView)!.visible]).toEqual([['HangUpView'], true]);
    expect(game.isOpen('CommonEntranceView')).toBe(false);
    expect(game.errors).toEqual([]);
  });
});
