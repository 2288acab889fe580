import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CanyonLO } from '#config/tables/challenge';
import { DailyFortressChapterLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { Label } from '#engine/text/Label';
import { toList } from '#extension/collection/List';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { createGameHarness, type GameHarness } from '#test/harness/createGameHarness';
import { stubModule } from '#test/harness/stubModule';
import { stubRows } from '#test/harness/stubRows';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { HangUpView } from '../hangUp/HangUpView';
import { MainView } from '../main/MainView';
import { CommonEntranceComponent } from './CommonEntranceComponent';
import { CommonEntranceView } from './CommonEntranceView';
import type { OpenInfo } from './EntranceConfigInterface';
import { PveEntranceConfig } from './PveEntranceConfig';

readTables();

const { Champion, SeasonArena, TrialBoss, DailyFortress, Canyon } = Module;

const cardOf = (moduleId: Module) =>
  UIMgr.Ins.getView(CommonEntranceView)!
    .root!.getComponentsInChildren(CommonEntranceComponent)
    .find(({ data }) => data?.moduleId === moduleId)!.node;

describe('state of a challenge mode', () => {
  const chapter = { code: 1, weekNumL: toList([1, 2]), stageL: undefined, bgIcon: '', chapterName: '' };
  let harness: ViewHarness;
  let restoreRows: () => void;

  beforeEach(() => {
    harness = createViewHarness();
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    const { store } = DailyFortressChapterLO;
    const originalRows = store.getValues().map((row) => [row.code, row] as const);
    store.setReadonly(false);
    store.clear();
    const removeChapter = stubRows(store, [[1, chapter]]);
    restoreRows = () => {
      removeChapter();
      stubRows(store, originalRows);
    };
  });
  afterEach(() => {
    restoreRows();
    harness.end();
  });

  const setServerTime = (weekday: number, hours: number, minutes = 0) => {
    // January 4th, 2026 is a Sunday.
    const time = new Date(2026, 0, 4 + weekday, hours, minutes).getTime() / 1000;
    TimerManager.Ins.serverOffset += time - TimerManager.Ins.getServerTime(false);
  };
  const canyonAtWave = (stageId: number) => ({ CanyonModule: { stageInfo: { stageId } } });
  const arenaWithRank = (rank: number) => ({ RankModule: { getLocalRankList: () => ({ selfRank: { rank } }) } });
  const championAtFirstFloor = { ChampionModule: { championInfo: { id: 1 } } };
  const fortressWithTries = { DailyFortressModule: { cTimes: 3 } };
  const [sunday, monday, wednesday] = [0, 1, 3];
  const hour = 3600;

  // biome-ignore format: one case a line
  test.each<[string, Module, number, Record<string, object>, Partial<OpenInfo>]>([
    ['the canyon is closed on Sundays', Canyon, sunday, canyonAtWave(8), { isOpen: false, isForceOpen: true, nextStageDt: 6 * hour }],
    ['the player has never entered the canyon', Canyon, monday, { CanyonModule: {} }, { isOpen: true, tip1: '当前第1波' }],
    ['all waves of the canyon are beaten', Canyon, monday, canyonAtWave(100_000), { tip1: `当前第${CanyonLO.store.length}波` }],
    ['no floor of the tower is passed', Champion, monday, championAtFirstFloor, { tip1: '当前已通关：第0层', tip2: '未上榜' }],
    ['the arena season ends today', SeasonArena, sunday, arenaWithRank(3), { nextStageDt: 6 * hour - 1, tip2: '排名：3' }],
    ['the arena season continues, and the player has no rank', SeasonArena, monday, arenaWithRank(0), { nextStageDt: 150 * hour - 1, tip2: '未上榜' }],
    ['a nightmare chapter is open', DailyFortress, monday, fortressWithTries, { nextStageDt: 6 * hour, tip2: '可挑战次数:3' }],
    ['no nightmare chapter is open', DailyFortress, wednesday, fortressWithTries, { isOpen: true, tip1: '---', tip1Color: 0x797979 }],
  ])('%s', (_, moduleId, weekday, modules, expected) => {
    setServerTime(weekday, 18);
    for (const [name, module] of Object.entries(modules)) stubModule(name, module);
    expect(PveEntranceConfig.ENTRANCE_CONFIG[moduleId].getOpenInfo()).toMatchObject(expected);
  });

  test("updates the canyon's card when the canyon opens at midnight", async () => {
    JumpMgr.Ins.hasTarget = (target) => target === Canyon;
    setServerTime(sunday, 23, 59);
    UIMgr.Ins.open(CommonEntranceView, UILayerType.FullScreen);
    await harness.waitUntilIdle();
    const card = cardOf(Canyon);
    const cardState = () => [card.find('tip1_lb')!.getComponent(Label)!.string, card.find('rest')!.active];
    harness.step(9);
    expect(cardState()).toEqual([expect.stringMatching(/^距离开启还剩：00:00:5\d$/), true]);
    harness.step(51);
    expect(cardState()).toEqual(['当前第1波', false]);
  });

  test('a locked mode says what unlocks it, and a failed ranking is requested only once', () => {
    let requestCount = 0;
    stubModule('RankModule', { getLocalRankList: () => undefined, getRankList: () => requestCount++ });
    const arena = PveEntranceConfig.ENTRANCE_CONFIG[SeasonArena];
    for (let i = 0; i < 3; i++) arena.getOpenInfo();
    expect(requestCount).toBe(1);
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => false);
    const { tips } = UnlockMgr.Ins.checkPass(SeasonArena).ext;
    expect([arena.getOpenInfo().isOpen, arena.getOpenInfo().tip1]).toEqual([false, tips]);
    expect(tips).not.toBe('');
  });
});

describe('opening and leaving challenge modes', () => {
  let game: GameHarness;

  beforeEach(async () => {
    game = await createGameHarness();
  });
  afterEach(() => game.end());

  const menuTab = (text: string) => {
    const menu = UIMgr.Ins.getView(MainView)!.component('menu', TabBarComponent);
    return menu.tabItemNode!.children[menu.data.findIndex((entry) => entry.text === text)];
  };
  const tapAndLoad = async (target: Parameters<GameHarness['tap']>[0]) => {
    game.tap(target);
    await game.waitForLoading();
    game.step(0.5);
  };
  const modes: [Module, screen: string, back: string][] = [
    [Champion, 'ChampionView', 'btn_close'],
    [SeasonArena, 'SeasonArenaMainView', 'back_btn'],
    [TrialBoss, 'TrialBossMainView', 'btn_close'],
    [DailyFortress, 'DailyFortressMainView', 'btn_close'],
    [Canyon, 'CanyonMainView', 'back_btn'],
  ];
  const visibleScreens = () =>
    ['HangUpView', 'CommonEntranceView', 'BagView', ...modes.map(([, screen]) => screen)].filter((name) =>
      UIMgr.Ins.isOpenAndShowed(name),
    );

  test('leads to the list, from there to a mode, and back home', async () => {
    await tapAndLoad(menuTab('背包'));
    await tapAndLoad('campaign_btn');
    expect([visibleScreens(), game.find('campaign_btn').active]).toEqual([['CommonEntranceView'], false]);
    expect(UIMgr.Ins.getView(MainView)!.component('menu', TabBarComponent).currentIndex).toBe(Module.Risk);

    await tapAndLoad(cardOf(SeasonArena));
    expect(visibleScreens()).toEqual(['CommonEntranceView']);
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, () => true);
    for (const [mode, screen, closeButton] of modes) {
      await tapAndLoad(cardOf(mode));
      expect(visibleScreens()).toEqual([screen]);
      await tapAndLoad(UIMgr.Ins.getView(screen)!.node(closeButton));
      expect([visibleScreens(), game.isOpen(screen)]).toEqual([['CommonEntranceView'], false]);
    }

    await tapAndLoad(menuTab('冒险'));
    expect([visibleScreens(), UIMgr.Ins.getView(HangUpView)!.visible]).toEqual([['HangUpView'], true]);
    expect(game.isOpen('CommonEntranceView')).toBe(false);
    // If the player jumped directly to a mode, leaving it doesn't open the list.
    for (const [mode, screen, closeButton] of modes) {
      JumpMgr.Ins.jumpTo(mode);
      await game.waitForLoading();
      game.step(0.5);
      await tapAndLoad(UIMgr.Ins.getView(screen)!.node(closeButton));
      expect(visibleScreens()).toEqual(['HangUpView']);
    }
    expect(game.errors).toEqual([]);
  });
});
