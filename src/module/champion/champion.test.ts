/*
 * Plays the tower in a running game and checks what the player sees. openTower starts a game with
 * a prepared player and opens the tower; a test then taps nodes by name and advances the time with
 * game.step or a wait. The checks compare three views of the same progress: the saved state behind
 * getTowerState, the client's copy in ChampionModule, and the place of the leader's node. These
 * views may differ for a while, and several tests pin down when each of them may change.
 */
import { afterEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { DAY } from '#define/Time';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { countProgress } from '#sandbox/common/taskProgress';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { getTowerState, moveToFloor } from '#sandbox/features/champion/savedTowerState';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BattleMgr } from '../battle/BattleMgr';
import { ChampionModule } from './ChampionModule';
import { ChampionFloorItemComp } from './floors/ChampionFloorItemComp';
import { TowerScene } from './TowerScene';

/**
 * Set by openTower, so a test has to call that before it uses another helper. Each test gets its
 * own game, which ends after the test.
 */
let game: FeatureHarness;
afterEach(() => game.end());

/** Opens the tower for a player who has passed `floors` floors and has heroes of the given level. */
async function openTower(floors: number, level: number): Promise<void> {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 17);
    for (const hero of formationOf(player)) hero.level = level;
    // The saved id is the floor to fight next, not the last one passed: 7 passed floors give id 8.
    moveToFloor(player, floors + 1);
  });
  BattleMgr.Ins.init(engine.root);
  await game.waitUntilOpen('HangUpView');
  await openChampionView();
}

/**
 * Separate from openTower, because some tests close the view and open it again within the same
 * game.
 */
async function openChampionView(): Promise<void> {
  UIMgr.Ins.openByName('ChampionView', UILayerType.FullScreen);
  await game.waitUntilOpen('ChampionView');
  await game.waitUntilIdle();
}

/**
 * Looks the component up at each call, so no reference is kept from a view that has been closed in
 * the meantime.
 */
const getTowerScene = () => game.find('sl_root').getComponent(TowerScene)!;
/**
 * TowerWalker activates this node while the leader moves and deactivates it when he lands or is
 * stopped.
 */
const isBlocked = () => game.find('blockNode').active;
/** Returns the row on which the leader stands, or undefined while he is moving. */
function getLeaderRow(): number | undefined {
  // Compares the walker with the leader's place on rows 0 to 11. Row 0 is the foot, rows 1 to 10
  // are the floors and row 11 is the roof, so floor 15 of the tower [11, 20] is row 5. The
  // tolerance of one pixel absorbs rounding; in the air he normally matches no row.
  const { x, y } = game.find('walker');
  return Array.from({ length: 12 }, (_, row) => row).find((row) => {
    const position = getTowerScene().getLeaderPosition(row);
    return Math.hypot(position.x - x, position.y - y) < 1;
  });
}

/**
 * Fights and skips to the result, which stays open until the caller taps black_bg_node. The
 * strength of the heroes decides the outcome, so the test of a defeat uses this helper as well.
 */
async function winFight(): Promise<void> {
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleFrame');
  await game.waitUntilIdle();
  game.step(1);
  game.tap('btn_skip');
  await game.waitUntilOpen('BattleResultView');
  game.step(1.2);
}

test("the floor changes when the player has closed the result, and the leader jumps when the fight's screen has closed", async () => {
  await openTower(7, 250);
  expect([getLeaderRow(), ChampionModule.Ins.floorId]).toEqual([8, 8]);
  await winFight();
  // The saved state has moved on to floor 9 already, but the client must keep showing floor 8
  // while the result covers the tower.
  expect([getTowerState(game.player).id, ChampionModule.Ins.floorId, getLeaderRow()]).toEqual([9, 8, 8]);
  game.tap('black_bg_node');
  game.step();
  // Closing the result updates the floor at once. The leader is still on row 8, because his jump
  // waits until the screen of the fight has closed.
  expect([ChampionModule.Ins.floorId, getLeaderRow()]).toEqual([9, 8]);
  await game.waitUntil('the leader has jumped', () => getLeaderRow() === 9);
  game.step(0.1);
  expect([isBlocked(), game.isOpen('BattleFrame')]).toEqual([false, false]);
  expect(game.errors).toEqual([]);
});

test('announces the achievement of a floor after the player has closed the result', async () => {
  await openTower(9, 250);
  // Opens a pop-up for another task. The pop-up for the achievement of this fight must wait until the fight is over.
  game.player.world.transact(() => countProgress(game.player, TaskSubType.EquipUpGradeTimes, 10));
  await game.waitUntilOpen('TaskPopMsgView');
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleFrame');
  await game.waitUntilIdle();
  game.step(3);
  // Id 11 proves that the victory over floor 10 is saved while the fight is still being shown. The
  // achievement is therefore earned already, and its pop-up has to be held back.
  expect([getTowerState(game.player).id, game.isOpen('TaskPopMsgView')]).toEqual([11, false]);
  game.tap('btn_skip');
  await game.waitUntilOpen('BattleResultView');
  game.step(1.2);
  expect(game.isOpen('TaskPopMsgView')).toBe(false);
  game.tap('black_bg_node');
  await game.waitUntilOpen('TaskPopMsgView');
  const getShownTask = () => game.find('desc_lb').getComponent(Label)!.string;
  // Polls the text instead of checking it once, so a message for another task may be shown before
  // this one.
  await game.waitUntil('the achievement is announced', () => getShownTask() === '登上荣耀之塔第10层');
});

test('after a skipped victory only the results of the next floors are shown, until the player leaves', async () => {
  await openTower(6, 250);
  await winFight();
  game.tap('black_bg_node');
  // The curve of a jump rises above the target before it drops onto it, so the position alone
  // doesn't prove a landing. The block ends with the landing.
  await game.waitUntil('the leader has jumped', () => getLeaderRow() === 8 && !isBlocked());
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleResultView');
  game.step(1.2);
  expect(game.isOpen('BattleFrame')).toBe(false);
  game.tap('black_bg_node');
  // The jump begins SCROLL_TIME minus its own duration after the scrolling starts, 1 - 0.6 = 0.4
  // seconds, so the leader has just left his row here.
  game.step(0.4);
  expect([isBlocked(), getLeaderRow()]).toEqual([true, undefined]);
  // The button works in the middle of a jump, since blockNode covers the tower but not the bottom
  // bar. The challenge must end the jump and put the leader on row 9, where he was heading.
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleResultView');
  expect([isBlocked(), getLeaderRow()]).toEqual([false, 9]);
  game.step(0.4);
  game.tap('black_bg_node');
  await game.waitUntil('the leader has jumped', () => getLeaderRow() === 10 && !isBlocked());
  expect(getTowerState(game.player).id).toBe(10);
  // Leaving the tower ends the skipping, so the next challenge has to open BattleFrame again.
  UIMgr.Ins.close('ChampionView');
  game.step(1);
  await openChampionView();
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleFrame');
  expect(game.errors).toEqual([]);
});

test("a defeat costs a challenge, and the leader doesn't jump", async () => {
  // Heroes of level 1 lose on floor 200, which is the tenth floor of its tower and therefore row
  // 10.
  await openTower(199, 1);
  await winFight();
  game.tap('black_bg_node');
  await game.waitUntilIdle();
  // Waits longer than the one second that scrolling and jump take together, so an unwanted jump
  // would show up as another row.
  game.step(2);
  expect([ChampionModule.Ins.championInfo?.challengeInfo?.count, getLeaderRow(), isBlocked()]).toEqual([4, 10, false]);
  expect(game.errors).toEqual([]);
});

test('two taps start one fight, and the player can tap again after a refused request', async () => {
  await openTower(199, 1);
  const { player } = game;
  // Changes the saved floor behind the client's back. The client still asks for floor 200, is
  // refused, and has to load floor 150. Both are row 10, so the change shows in floorId and not in
  // the leader's row.
  moveToFloor(player, 150);
  game.tap('challengeBtn');
  await game.waitUntilIdle();
  expect([game.shownMessages, ChampionModule.Ins.floorId, getLeaderRow()]).toEqual([
    ['楼层已更新，请重新挑战'],
    150,
    10,
  ]);
  game.tap('challengeBtn');
  game.tap('challengeBtn');
  // Bypasses the button, so the module itself has to ignore a second challenge while the first is
  // under way. The call after BattleFrame has opened checks the same for a running fight.
  ChampionModule.Ins.challenge();
  await game.waitUntilOpen('BattleFrame');
  ChampionModule.Ins.challenge();
  game.step(1);
  expect(getTowerState(player).count).toBe(4);
});

test('the open tower stays the same at midnight and after a lost connection', async () => {
  await openTower(14, 1);
  const getState = () => [ChampionModule.Ins.championInfo?.id, getLeaderRow(), isBlocked()];
  // The clock counts in milliseconds and DAY in seconds.
  game.clock.step(DAY * 1000);
  await game.waitUntilIdle();
  expect(getState()).toEqual([15, 5, false]);
  // The order matters: stalling first keeps the request unanswered when the connection breaks, and
  // the stall must end before the client connects again.
  game.network.isStalled = true;
  game.tap('challengeBtn');
  game.network.breakConnections();
  game.network.isStalled = false;
  game.connect();
  await game.waitUntilIdle();
  expect(getState()).toEqual([15, 5, false]);
  // The lost request must not leave the module waiting for an answer, or this tap would do
  // nothing.
  game.tap('challengeBtn');
  await game.waitUntilOpen('BattleFrame');
});

test('the magnifier shows the enemies of the current floor, and the players who have passed the other floors', async () => {
  await openTower(14, 1);
  // Hidden nodes may still hold the data of a floor, and a roof has a cfg for its chest, so both
  // are left out of the search. A floor that isn't found makes the test fail here.
  const findMagnifier = (floor: number) =>
    game
      .find('towerContent')
      .getComponentsInChildren(ChampionFloorItemComp)
      .find(({ data, node }) => node.activeInHierarchy && !data.isTop && data.cfg?.id === floor)!
      .node.find('previewBtn')!;
  await game.tapAndWait(findMagnifier(15));
  expect(game.isOpen('CommonStageInfoView')).toBe(true);
  await game.tapAndWait('openChalListViewBtn');
  expect([game.isOpen('ChampionPassInfoView'), game.find('info_list').find('nameLb')?.activeInHierarchy]).toEqual([
    true,
    true,
  ]);
  await game.tapAndWait('statistics_btn');
  expect(game.isOpen('BattleStatisticsView')).toBe(true);
  expect(game.errors).toEqual([]);
});

/**
 * First and last floor of the tower on display, such as [1, 10].
 */
const getTowerFloors = () => ChampionModule.Ins.tower;

test('the old tower stays until its chest has been opened, then the leader flies to the next one', async () => {
  await openTower(10, 1);
  moveToFloor(game.player, 11);
  // Marks the chest as unopened. Until it is opened, a player whose next floor is 11 still sees
  // the tower [1, 10] and stands on its roof, row 11.
  getTowerState(game.player).rewardedId = 0;
  ChampionModule.Ins.fetch();
  await game.waitUntilIdle();
  expect([getTowerFloors(), getLeaderRow()]).toEqual([[1, 10], 11]);
  // With an unopened chest, the challenge button opens the chest instead of starting a fight.
  game.tap('challengeBtn');
  await game.waitUntilOpen('CommonRewardView');
  game.step(2);
  expect([getTowerFloors(), getLeaderRow()]).toEqual([[1, 10], 11]);
  UIMgr.Ins.close('CommonRewardView');
  game.step(1);
  // After one second the run-up of 0.5 seconds is over and the flight of 2 seconds is under way,
  // with the next tower already loaded.
  expect([getTowerFloors(), getLeaderRow(), isBlocked()]).toEqual([[11, 20], undefined, true]);
  await game.waitUntil('the leader stands at the foot of the next tower', () => getLeaderRow() === 1);
  game.step(0.1);
  expect(isBlocked()).toBe(false);
  expect(game.errors).toEqual([]);
});

test('if the player leaves at any moment of the flight, the leader is on his floor afterwards', async () => {
  await openTower(10, 1);
  // Counted from the start of the run-up, these moments fall into the run-up (until 0.5), the
  // flight (until 2.5), the pause after the landing (two values, until 2.8) and the jump to the
  // first floor (until 3.4).
  for (const seconds of [0.2, 1.5, 2.55, 2.7, 3]) {
    // Brings back the old tower with its closed chest, so each round can repeat the flight in the
    // same game.
    getTowerState(game.player).rewardedId = 0;
    ChampionModule.Ins.fetch();
    await game.waitUntilIdle();
    expect(getLeaderRow()).toBe(11);
    game.tap('challengeBtn');
    await game.waitUntilOpen('CommonRewardView');
    game.step(2);
    UIMgr.Ins.close('CommonRewardView');
    game.step(seconds);
    UIMgr.Ins.close('ChampionView');
    game.step(1);
    await openChampionView();
    // Row 1 is floor 11. An x of 0 shows that neither the flight nor the shaking after the landing
    // has left the scenery displaced.
    expect([getLeaderRow(), isBlocked(), game.find('drift').x]).toEqual([1, false, 0]);
  }
  expect(game.errors).toEqual([]);
});
