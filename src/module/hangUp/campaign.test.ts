/*
 * Plays the campaign in simulated time against the sandbox server and checks how far the player
 * gets, also across lost connections, absences and reloads. Every test gets a fresh harness with
 * running fights, moves time forward in small steps and then compares progress or fight ids. Some
 * tests change the server's state directly, or enter the game anew; after entering, they have to
 * start the fights again. The expected numbers depend on the balance of the first stages, so a
 * change to the tables can break them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HangUpLO } from '#config/tables/stage';
import { LoginGameProxy } from '#core/agent/LoginGameProxy';
import type { GameData } from '#core/game/gameData';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { engine } from '#engine/frame/Engine';
import {
  EBattleType_Battle_Enum,
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
} from '#proxy/BattleProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { progressOf } from '#sandbox/common/taskProgress';
import { simulateAbsence } from '#sandbox/features/campaign/absence';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { isExtra, omitOptionalFields } from '#test/harness/omitOptionalFields';
import { stubRows } from '#test/harness/stubRows';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { CommonModule } from '../common/CommonModule';
import { WalletModule } from '../wallet/WalletModule';
import { HangUpModule, HangUpModuleEventType } from './HangUpModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { HangUpView } from './HangUpView';

let game: FeatureHarness;

beforeEach(() => {
  game = createFeatureHarness();
  startFights();
});
afterEach(() => game.end());

/** Starts the fights, as the home screen does when it is first shown. */
function startFights(): void {
  BattleMgr.Ins.init(engine.root);
  HangUpModule.Ins.viewOnForce = true;
}

/** Stage and wave as one number: 4.1 is the first wave of stage 4. */
const getProgress = () => {
  // The sum is unambiguous only up to wave 9, since wave 10 of stage 4 would read as 5.
  const { sectionId = 0, round = 0 } = HangUpModule.Ins.challengeInfo ?? {};
  return sectionId + round / 10;
};
/** Lets time pass. The server answers meanwhile. */
const passTime = (seconds: number) => {
  // Four steps make a second, so passTime(0.25) is exactly one step.
  for (let i = 0; i < seconds * 4; i++) game.step(0.25);
};
/**
 * The id is an empty string between two fights.
 */
const getFightId = () => HangUpModule.Ins.idleFight.battleData.uuid;

test('a new player passes the first stages without a tap, and earns food when stuck at a stage', async () => {
  passTime(120);
  expect(getProgress()).toBeGreaterThan(3);
  passTime(480);
  const finalProgress = getProgress();
  expect(finalProgress).toBeGreaterThan(5);
  const getFood = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
  const foodBefore = getFood();
  passTime(300);
  // Ten minutes (120 + 480 seconds) have to be enough to get stuck. If the player could still win
  // a wave after that, this check would fail.
  expect(getProgress()).toBe(finalProgress);
  HangUpSystemProxy.Ins.GetHangUpRewardsRequest();
  await game.waitUntilOpen('CommonRewardView');
  UIMgr.Ins.close('CommonRewardView');
  expect(getFood()).toBeGreaterThan(foodBefore + 1000);
});

test('only a win in the current fight counts, and only once', () => {
  const reportWin = (battleUuid: string) => {
    HangUpSystemProxy.Ins.DealBattleResultRequest({ result: Result.EBattleResultWin, battleUuid });
    game.step();
  };
  game.step();
  // Both reports of the win use this id. The second one therefore names a fight that is already
  // over, and progress stops at 1.2 instead of 1.3.
  const currentFight = getFightId();
  reportWin('another fight');
  expect(getProgress()).toBe(1.1);
  reportWin(currentFight);
  reportWin(currentFight);
  expect(getProgress()).toBe(1.2);
});

/**
 * Connecting alone doesn't update the modules. The login data does, and the step gives the server
 * time to answer.
 */
const reconnect = () => {
  game.connect();
  LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([(data: GameData) => CommonModule.Ins.updateModuleData(data)]);
  game.step();
};

test('a win that was reported without a connection counts after reconnecting, and only once', () => {
  passTime(5);
  const progressBefore = getProgress();
  game.network.breakConnections();
  passTime(15);
  // The fight has ended, but its win hasn't reached the server yet.
  expect([getProgress(), getFightId()]).toEqual([progressBefore, '']);
  reconnect();
  // Adding 0.1 to a progress can be off in the last digit (1.1 + 0.1 gives 1.2000000000000002), so
  // toBe would be too strict here.
  expect(getProgress()).toBeCloseTo(progressBefore + 0.1);
  game.network.breakConnections();
  reconnect();
  expect(getProgress()).toBeCloseTo(progressBefore + 0.1);
});

test('a stage that needs taps waits for the player, even during an absence', () => {
  const stage = HangUpLO.store.length + 1;
  // Inherits every value of stage 1 and replaces only `sectionType`. Together with a summoner of
  // level 100, this keeps the enemies from being the reason why the stage waits.
  const stageNeedingTaps: HangUpLO = Object.create(HangUpLO.get(1)!, { sectionType: { value: 0 } });
  const restoreRows = stubRows(HangUpLO.store, [[stage, stageNeedingTaps]]);
  advanceToStage(game.player, stage);
  summonerOf(game.player).level = 100;
  const state = campaignState(game.player);
  // Moves the last report five hours back, which gives simulateAbsence an absence to work through.
  state.reportedDt -= 5 * HOUR;
  simulateAbsence(game.player);
  expect(state).toMatchObject({ sectionId: stage, round: 1, absence: { stages: 0 } });

  game.enter();
  startFights();
  passTime(40);
  expect(getProgress()).toBe(stage + 0.1);
  // At most 200 taps, 0.2 seconds apart, take 40 seconds: as long as the wait without taps that
  // has just changed nothing.
  for (let i = 0; i < 200 && getProgress() === stage + 0.1; i++) {
    HangUpModule.Ins.idleFight.tapAttacks.attackAt({ x: 0, y: 0, z: 0 });
    game.step(0.2);
  }
  expect(getProgress()).toBe(stage + 0.2);
  restoreRows();
});

test('a boss is announced once, and only if the player is watching', () => {
  advanceToStage(game.player, 8);
  game.enter();
  let tipCount = 0;
  HangUpModule.Ins.addListener(HangUpModuleEventType.BossTips, () => tipCount++);
  const scene = BattleMgr.Ins.sceneOf(EBattleType_Battle_Enum.EBattleTypeHangUpSystem);
  // Replaced before the fights start, so that the first fight can't announce the boss yet.
  const hasScreenSpy = vi.spyOn(scene, 'hasScreen', 'get').mockReturnValue(false);
  const countTipsOfNextFight = () => {
    const [before, last] = [tipCount, getFightId()];
    // Skips the pause with the empty id and stops when the next fight has its own id.
    while (getFightId() === last || getFightId() === '') game.step(0.1);
    return tipCount - before;
  };
  startFights();
  expect(countTipsOfNextFight()).toBe(0);
  hasScreenSpy.mockReturnValue(true);
  const topViewSpy = vi.spyOn(UIMgr.Ins, 'getTopView').mockReturnValue(new HangUpView());
  expect(countTipsOfNextFight()).toBe(0);
  topViewSpy.mockRestore();
  // The two fights without a tip must not use up the announcement. It comes with the first fight
  // that the player watches, and not again with the one after.
  expect([countTipsOfNextFight(), countTipsOfNextFight()]).toEqual([1, 0]);
});

test('a fight that is running when the connection is lost goes on, and counts', () => {
  // Stops as soon as stage 4 is reached. Five more seconds then lead into a fight that is under
  // way.
  for (let i = 0; i < 200 && getProgress() < 4; i++) passTime(1);
  passTime(5);
  const currentFight = getFightId();
  game.network.breakConnections();
  reconnect();
  passTime(1);
  expect(getFightId()).toBe(currentFight);
  passTime(30);
  expect(getProgress()).toBeGreaterThan(5);
});

test('after an absence the fight from the server replaces the one that is still running', () => {
  passTime(3);
  const previousFight = getFightId();
  game.network.breakConnections();
  // This is what sets the case apart from the test above: without an absence, the running fight
  // would be kept.
  campaignState(game.player).reportedDt -= 2 * HOUR;
  reconnect();
  passTime(1);
  expect(getFightId()).not.toBe(previousFight);
  expect(BattleModule.Ins.getRuntime(EBattleType_Battle_Enum.EBattleTypeHangUpSystem).uuid).toBe(getFightId());
  expect(BattleModule.Ins.getBattleByUUID(previousFight)).toBeUndefined();
});

test('without pushes of the server, the client requests its progress and, a second later, the next fight', () => {
  omitOptionalFields(isExtra);
  game.step();
  const { player } = game;
  const challenge = vi.spyOn(HangUpSystemProxy.Ins, 'ChallengeRequest');
  // Bound before the spy replaces `push`. Otherwise the mock would call itself without end.
  const originalPush = player.push.bind(player);
  vi.spyOn(player, 'push').mockImplementation((kind, message) => {
    // Other messages pass through. Information about a fight passes only if the client has sent a
    // challenge since the last one, and splice empties the record so that one request lets one
    // message through.
    const isRequested = kind !== SBattleInfoP_Battle_S2C || challenge.mock.calls.splice(0).length > 0;
    if (isRequested) originalPush(kind, message);
  });
  let stepsWithoutFight = 0;
  for (let i = 0; i < 200 && getProgress() < 1.3; i++) {
    passTime(0.25);
    if (!getFightId()) stepsWithoutFight++;
  }
  expect(getProgress()).toBe(1.3);
  // Each counted step is a quarter of a second, so fewer than 12 steps may pass without a fight.
  expect(stepsWithoutFight / 4, 'seconds without a fight').toBeLessThan(3);
  vi.restoreAllMocks();
});

test('a fight that failed to start is sent again', () => {
  // Only the next start fails. Later calls reach the real method again.
  vi.spyOn(BattleMgr.Ins, 'startBattle').mockImplementationOnce(() => {
    throw new Error('No battle scene');
  });
  passTime(60);
  expect(getProgress()).toBeGreaterThan(1.2);
});

test('the same wave goes on after a lost connection and after a reload', () => {
  const expectProgress = () => {
    const before = getProgress();
    passTime(30);
    expect(getProgress()).toBeGreaterThan(before);
  };
  expectProgress();
  const progressBefore = getProgress();
  game.network.breakConnections();
  passTime(20);
  expect(getProgress()).toBe(progressBefore);
  // Only the connection comes back here, without the request for login data that `reconnect`
  // makes.
  game.connect();
  expectProgress();

  const last = getProgress();
  game.enter();
  startFights();
  expect(getProgress()).toBe(last);
  expectProgress();
});

test('taps shorten the fights, and each of them counts for tasks', () => {
  let tapCount = 0;
  // Returns the seconds until the stage is reached, or 500 if it isn't. With `isTapping` there are
  // 8 taps per second, one before each step.
  const measureSecondsTo = (stage: number, isTapping: boolean) => {
    let seconds = 0;
    for (; getProgress() < stage && seconds < 500; seconds += 0.125) {
      if (isTapping) {
        HangUpModule.Ins.idleFight.tapAttacks.attackAt({ x: 0, y: 0, z: 0 });
        tapCount++;
      }
      game.step(0.125);
    }
    return seconds;
  };
  const secondsWithoutTaps = measureSecondsTo(4, false);
  // The second run needs a new player, so that both measurements start from the same state.
  // afterEach then ends the new harness.
  game.end();
  game = createFeatureHarness();
  startFights();
  const durationRatio = measureSecondsTo(4, true) / secondsWithoutTaps;
  expect(durationRatio).toBeGreaterThan(0.6);
  expect(durationRatio).toBeLessThan(0.9);
  expect(tapCount).toBeGreaterThan(100);
  // TapAttacks hands out its count when a fight has ended. The totals can match because the
  // measurement stops right after a won wave, with no taps of an unfinished fight left over.
  expect(progressOf(game.player, {}, TaskSubType.HangUpSystemClickTimes, [])).toBe(tapCount);
});
