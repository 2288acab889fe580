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
import { progressOf as progressOfDeed } from '#sandbox/common/taskProgress';
import { simulateAbsence } from '#sandbox/features/campaign/absence';
import { progress as progressOf } from '#sandbox/features/campaign/progress';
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
  comeHome();
});
afterEach(() => game.end());

/** Starts the fights, as the home screen does when it is first shown. */
function comeHome(): void {
  BattleMgr.Ins.init(engine.root);
  HangUpModule.Ins.viewOnForce = true;
}

/** Stage and wave as one number: 4.1 is the first wave of stage 4. */
const progress = () => {
  const { sectionId = 0, round = 0 } = HangUpModule.Ins.challengeInfo ?? {};
  return sectionId + round / 10;
};
/** Lets time pass. The server answers meanwhile. */
const pass = (seconds: number) => {
  for (let i = 0; i < seconds * 4; i++) game.step(0.25);
};
const fight = () => HangUpModule.Ins.fight.battleData.uuid;

test('a new player passes the first stages without a tap, and earns food when stuck at a stage', async () => {
  pass(120);
  expect(progress()).toBeGreaterThan(3);
  pass(480);
  const wall = progress();
  expect(wall).toBeGreaterThan(5);
  const food = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
  const purse = food();
  pass(300);
  expect(progress()).toBe(wall);
  HangUpSystemProxy.Ins.GetHangUpRewardsRequest();
  await game.untilOpen('CommonRewardView');
  UIMgr.Ins.close('CommonRewardView');
  expect(food()).toBeGreaterThan(purse + 1000);
});

test('only a win in the open fight counts, and only once', () => {
  const report = (battleUuid: string) => {
    HangUpSystemProxy.Ins.DealBattleResultRequest({ result: Result.EBattleResultWin, battleUuid });
    game.step();
  };
  game.step();
  const open = fight();
  report('another fight');
  expect(progress()).toBe(1.1);
  report(open);
  report(open);
  expect(progress()).toBe(1.2);
});

const comeBack = () => {
  game.connect();
  LoginGameProxy.Ins.GetLoginGameCommonInfoRequest([(data: GameData) => CommonModule.Ins.updateModuleData(data)]);
  game.step();
};

test('a win that was reported without a connection counts after reconnecting, and only once', () => {
  pass(5);
  const wave = progress();
  game.network.cut();
  pass(15);
  expect([progress(), fight()]).toEqual([wave, '']);
  comeBack();
  expect(progress()).toBeCloseTo(wave + 0.1);
  game.network.cut();
  comeBack();
  expect(progress()).toBeCloseTo(wave + 0.1);
});

test('a stage that needs taps waits for the player, even during an absence', () => {
  const stage = HangUpLO.store.length + 1;
  const tapped: HangUpLO = Object.create(HangUpLO.get(1)!, { sectionType: { value: 0 } });
  const takeBack = stubRows(HangUpLO.store, [[stage, tapped]]);
  advanceToStage(game.player, stage);
  summonerOf(game.player).level = 100;
  const state = progressOf(game.player);
  state.reportedDt -= 5 * HOUR;
  simulateAbsence(game.player);
  expect(state).toMatchObject({ sectionId: stage, round: 1, absence: { stages: 0 } });

  game.enter();
  comeHome();
  pass(40);
  expect(progress()).toBe(stage + 0.1);
  for (let i = 0; i < 200 && progress() === stage + 0.1; i++) {
    HangUpModule.Ins.fight.taps.strike({ x: 0, y: 0, z: 0 });
    game.step(0.2);
  }
  expect(progress()).toBe(stage + 0.2);
  takeBack();
});

test('a boss is announced once, and only if the player is watching', () => {
  advanceToStage(game.player, 8);
  game.enter();
  let tips = 0;
  HangUpModule.Ins.addListener(HangUpModuleEventType.BossTips, () => tips++);
  const scene = BattleMgr.Ins.sceneOf(EBattleType_Battle_Enum.EBattleTypeHangUpSystem);
  const isSeen = vi.spyOn(scene, 'isSeen', 'get').mockReturnValue(false);
  const tipsOfNext = () => {
    const [before, last] = [tips, fight()];
    while (fight() === last || fight() === '') game.step(0.1);
    return tips - before;
  };
  comeHome();
  expect(tipsOfNext()).toBe(0);
  isSeen.mockReturnValue(true);
  const window = vi.spyOn(UIMgr.Ins, 'getTopView').mockReturnValue(new HangUpView());
  expect(tipsOfNext()).toBe(0);
  window.mockRestore();
  expect([tipsOfNext(), tipsOfNext()]).toEqual([1, 0]);
});

test('a fight that is running when the connection is lost goes on, and counts', () => {
  for (let i = 0; i < 200 && progress() < 4; i++) pass(1);
  pass(5);
  const open = fight();
  game.network.cut();
  comeBack();
  pass(1);
  expect(fight()).toBe(open);
  pass(30);
  expect(progress()).toBeGreaterThan(5);
});

test('after an absence the fight from the server replaces the one that is still running', () => {
  pass(3);
  const left = fight();
  game.network.cut();
  progressOf(game.player).reportedDt -= 2 * HOUR;
  comeBack();
  pass(1);
  expect(fight()).not.toBe(left);
  expect(BattleModule.Ins.getRuntime(EBattleType_Battle_Enum.EBattleTypeHangUpSystem).uuid).toBe(fight());
  expect(BattleModule.Ins.getBattleByUUID(left)).toBeUndefined();
});

test('without pushes of the server, the client requests its progress and, a second later, the next fight', () => {
  omitOptionalFields(isExtra);
  game.step();
  const { player } = game;
  const challenge = vi.spyOn(HangUpSystemProxy.Ins, 'ChallengeRequest');
  const tell = player.push.bind(player);
  vi.spyOn(player, 'push').mockImplementation((kind, message) => {
    const isRequested = kind !== SBattleInfoP_Battle_S2C || challenge.mock.calls.splice(0).length > 0;
    if (isRequested) tell(kind, message);
  });
  let idle = 0;
  for (let i = 0; i < 200 && progress() < 1.3; i++) {
    pass(0.25);
    if (!fight()) idle++;
  }
  expect(progress()).toBe(1.3);
  expect(idle / 4, 'seconds without a fight').toBeLessThan(3);
  vi.restoreAllMocks();
});

test('a fight that failed to start is sent again', () => {
  vi.spyOn(BattleMgr.Ins, 'startBattle').mockImplementationOnce(() => {
    throw new Error('No battle scene');
  });
  pass(60);
  expect(progress()).toBeGreaterThan(1.2);
});

test('the same wave goes on after a lost connection and after a reload', () => {
  const goesOn = () => {
    const before = progress();
    pass(30);
    expect(progress()).toBeGreaterThan(before);
  };
  goesOn();
  const wave = progress();
  game.network.cut();
  pass(20);
  expect(progress()).toBe(wave);
  game.connect();
  goesOn();

  const last = progress();
  game.enter();
  comeHome();
  expect(progress()).toBe(last);
  goesOn();
});

test('taps shorten the fights, and each of them counts for tasks', () => {
  let taps = 0;
  const secondsTo = (stage: number, isTapping: boolean) => {
    let seconds = 0;
    for (; progress() < stage && seconds < 500; seconds += 0.125) {
      if (isTapping) {
        HangUpModule.Ins.fight.taps.strike({ x: 0, y: 0, z: 0 });
        taps++;
      }
      game.step(0.125);
    }
    return seconds;
  };
  const alone = secondsTo(4, false);
  game.end();
  game = createFeatureHarness();
  comeHome();
  const share = secondsTo(4, true) / alone;
  expect(share).toBeGreaterThan(0.6);
  expect(share).toBeLessThan(0.9);
  expect(taps).toBeGreaterThan(100);
  expect(progressOfDeed(game.player, {}, TaskSubType.HangUpSystemClickTimes, [])).toBe(taps);
});
