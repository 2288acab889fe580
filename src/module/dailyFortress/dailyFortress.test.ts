/*
 * Tests the daily fortress at three levels: the choice of the button's action, the sandbox's rules
 * for challenges, sweeps and purchases, and the delay of an update during a fight. The first needs
 * only the config tables, while the others get a new harness for each test. The test of the rules
 * asks the sandbox through `otherClient` and checks its answers, and the last one feeds
 * DailyFortressModule directly.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { type FortressState, getFortressAction } from '#config/challenges/fortress';
import { DailyFortressChapterLO, DailyFortressStageLO } from '#config/tables/stage';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import * as Proto from '#proxy/DailyFortressProto';
import { grant } from '#sandbox/common/trade';
import { readTables } from '#sandbox/core/tables';
import { FortressError } from '#sandbox/errors/challenges';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unitCodeOf } from '#test/harness/fights';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { DailyFortressModule } from './DailyFortressModule';

// The cases below look up their rows without a harness, so the tables have to be read before they
// run.
readTables();

/**
 * Each case overrides only the fields it is about: `{ cTimes: 0 }` still means a Monday in section
 * 61 with nothing beaten.
 */
const MONDAY_STATE = { weekday: 1, section: 61, cTimes: 3, passed: [] };

// The cases for 'closed' and 'locked' set cTimes to 0 to pin down the order of the checks: both
// win over 'buy', so nobody is offered tries for a nightmare that can't be fought.
test.each<[string, Partial<FortressState>, chapter: number, stage: number, ReturnType<typeof getFortressAction>]>([
  ['a nightmare of today can be fought', {}, 1, 101, 'fight'],
  ['a beaten nightmare can be swept', { passed: [101] }, 1, 101, 'sweep'],
  ['without tries left, more can be bought', { passed: [101], cTimes: 0 }, 1, 101, 'buy'],
  ['a nightmare of another day is closed, even without tries left', { cTimes: 0 }, 2, 201, 'closed'],
  ['all nightmares are open on Sunday', { weekday: 7 }, 2, 201, 'fight'],
  [
    'a nightmare is locked until the player has passed its campaign stage',
    { section: 60, cTimes: 0 },
    1,
    102,
    'locked',
  ],
])('%s', (_, state, chapter, stage, expectedAction) => {
  const rows = [DailyFortressChapterLO.get(chapter)!, DailyFortressStageLO.get(stage)!] as const;
  expect(getFortressAction(...rows, { ...MONDAY_STATE, ...state })).toBe(expectedAction);
});

describe('nightmares', () => {
  let game: FeatureHarness;

  /** The game starts on a Monday. */
  beforeEach(() => {
    game = createFeatureHarness((player) => {
      advanceToStage(player, 70);
      grant(player, [[1, 2, 1000]]);
    });
    BattleMgr.Ins.init(engine.root);
  });
  afterEach(() => game.end());

  const challengeOrSweep = (stageCode: number, sweep = false) => {
    // A stage code is the chapter's code times 100 plus the number of the nightmare, so 201
    // belongs to chapter 2.
    const chapterCode = Math.floor(stageCode / 100);
    const { otherClient } = game;
    return sweep
      ? (otherClient.ask(Proto.Sweep_DailyFortress_C2S, {
          chapterCode,
          stageCode,
          times: 1,
        }) as Proto.SweepR_DailyFortress_S2C)
      : (otherClient.ask(Proto.Challenge_DailyFortress_C2S, {
          chapterCode,
          stageCode,
        }) as Proto.ChallengeR_DailyFortress_S2C);
  };

  test("a victory costs a try and a defeat doesn't; a beaten nightmare can be swept until tries have to be bought", () => {
    const { otherPlayer } = game;
    const { world } = otherPlayer;
    world.transact(() => advanceToStage(otherPlayer, 70));
    const { weekday } = DailyFortressModule.Ins.fortressState;
    // Nightmares of other days are closed, so the chapter is picked by the weekday of the game's
    // clock instead of being fixed.
    const chapter = DailyFortressChapterLO.store.getValues().find(({ weekNumL }) => weekNumL?.contains(weekday))!;
    const firstStage = chapter.code * 100 + 1;
    // This fight comes before the strong heroes are granted and is lost: all 3 tries remain, and
    // the sweep is refused because the nightmare isn't beaten yet.
    expect(challengeOrSweep(firstStage).info).toMatchObject({ cTimes: 3 });
    expect(challengeOrSweep(firstStage, true).err).toBe(FortressError.NotBeaten);
    world.transact(() => {
      grant(otherPlayer, [
        [1, 2, 1000],
        ...['shiba_flame', 'collie_star'].map((id) => [4, unitCodeOf(id) + 11, 1] as const),
      ]);
      // Relies on the granted heroes being the last two of the roster. They get level 200 and
      // positions 1 and 2, which is enough to win the next fight.
      for (const [i, hero] of heroesOf(otherPlayer).slice(-2).entries())
        Object.assign(hero, { level: 200, pos: i + 1 });
    });
    const victory = challengeOrSweep(firstStage);
    expect([victory.info?.cTimes, Array.from(victory.info?.passed ?? [])]).toEqual([2, [firstStage]]);
    expect(challengeOrSweep(firstStage).err).toBe(FortressError.AlreadyBeaten);
    // The victory left 2 tries, so the sweeps leave 1 and then 0. The default accepts an answer
    // that leaves out a count of 0.
    expect([
      challengeOrSweep(firstStage, true).info?.cTimes,
      challengeOrSweep(firstStage, true).info?.cTimes ?? 0,
    ]).toEqual([1, 0]);
    // No tries are left at this point, yet the fifth nightmare reports that it is locked: that
    // check comes before the one for tries.
    expect([challengeOrSweep(firstStage, true).err, challengeOrSweep(firstStage + 4).err]).toEqual([
      FortressError.NoTries,
      FortressError.DreamLocked,
    ]);
    const buy = (num: number, done: number) =>
      game.otherClient.ask(Proto.BuyTimes_DailyFortress_C2S, { num, done }) as Proto.BuyTimesR_DailyFortress_S2C;
    // `done` tells how many tries were already bought. The first purchase raises that number to 2,
    // so repeating it with 0 costs nothing, and buying 2 more goes past the daily limit.
    expect([buy(2, 0).info?.cTimes, buy(2, 0).clientCost, buy(2, 2).err ? 'capped' : '']).toEqual([
      2,
      undefined,
      'capped',
    ]);
  });

  test('subtracts the used try only when the player has seen the victory', async () => {
    const { Ins } = DailyFortressModule;
    const info = { cTimes: 3, buyTimes: 0 };
    Ins.updateInfo(Object.assign(new Proto.DailyFortressInfo_DailyFortress_S2C(), info));
    // With a fight registered, the update to 2 tries is held back and cTimes stays at 3 until
    // closeResult lets it through.
    BattleModule.Ins.addNewBattle({ uuid: 'a fight', battleType: Battle.EBattleTypeDailyFortress });
    Ins.updateInfo(Object.assign(new Proto.DailyFortressInfo_DailyFortress_S2C(), { ...info, cTimes: 2 }));
    expect(Ins.cTimes).toBe(3);
    BattleMgr.Ins.closeResult(BattleModule.Ins.getBattleByUUID('a fight')!);
    expect([Ins.cTimes, UIMgr.Ins.isOpen('BattleResultView')]).toEqual([2, false]);
  });
});
