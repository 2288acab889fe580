/*
 * Plays the mini-games through the real client against a sandbox server, by stepping frames and
 * sending key presses and touches. `openGame` creates the harness and opens the game's view,
 * `startGame` leaves the start page, and `playToEnd` steps frames until the result view opens.
 * That order matters, because the helpers share the `harness` variable and look up views and nodes
 * in it. The players `hitNextNote` and `tapLikeExpert` read private state of the view to decide
 * when to act, but act through ordinary input. The tests then compare what the client shows with
 * what the server holds.
 */
import { afterEach, expect, test } from 'vitest';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { focus } from '#engine/input/Focus';
import { pointer } from '#engine/input/Pointer';
import type { Point } from '#engine/scene/BaseNode';
import { Label } from '#engine/text/Label';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { LoginGameR_LoginGame_S2C } from '#proxy/LoginGameProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { type GameCode, SKILL_GAMES } from '#rules/activities/games';
import { type Elimination, ROWS } from '#rules/games/elimination';
import type { Note, Rhythm } from '#rules/games/rhythm';
import { unfinishedGameSeed } from '#sandbox/activities/games';
import { amountOf } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { eliminationPlayers } from '#test/harness/miniGamePlayers';
import { WalletModule } from '../../wallet/WalletModule';
import { ActivityConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { GAME_NODE_NAMES } from './onDemand/frame/gameNodeNames';

let harness: FeatureHarness;
// Relies on each test having called `openGame`, because only that assigns a new harness.
afterEach(() => harness.end());

const viewNameOf = (code: GameCode): string => ActivityConfig.Ins.getConfig(code)!.view;
const textOf = (name: string): string => harness.find(name).getComponent(Label)!.string;
/** Accesses private members of a view. */
const privateMembersOf = <T>(code: GameCode): T => UIMgr.Ins.getView(viewNameOf(code)) as unknown as T;
/**
 * Undefined if the client has no data for the activity.
 */
const gamesLeft = (code: GameCode): number | undefined => ActivityModule.Ins.getData(code)?.times;

/**
 * Prepares the player before the client loads, then waits for loading to finish before opening the
 * view, since the view is opened from activity data.
 */
async function openGame(code: GameCode): Promise<void> {
  harness = createFeatureHarness((player) => {
    advanceToStage(player, 70);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
  });
  await harness.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(code);
  await harness.waitUntilOpen(viewNameOf(code));
  await harness.waitUntilIdle();
}

const startGame = async (code: GameCode): Promise<void> => {
  harness.tap(GAME_NODE_NAMES[code].start);
  await harness.waitUntilIdle();
};

/** Plays the game to its end, calling `onFrame` in each frame. */
async function playToEnd(onFrame: () => void = () => {}): Promise<void> {
  // Checks for the result view before each frame, so no input is sent once it is open.
  for (let frame = 0; !harness.isOpen('ActView337EndView'); frame++) {
    // At 60 frames per second the limit is 60 * 140 = 8400 frames. It turns a game that never ends
    // into a clear error instead of an endless loop.
    if (frame > 60 * 140) throw new Error('The mini-game did not end within 140 seconds');
    onFrame();
    harness.step();
    // The loop is otherwise synchronous, so promises and loading could not progress without this
    // pause on frames 0, 60, 120 and so on.
    if (frame % 60 === 0) await harness.yieldToEventLoop();
  }
  await harness.waitForLoading();
}

test.each(SKILL_GAMES)(
  'game %i: a player who does nothing loses, sees the missing points, and can play again',
  async (code) => {
    await openGame(code);
    expect(textOf(GAME_NODE_NAMES[code].times)).toBe('剩余次数:3次');
    await startGame(code);
    await playToEnd();
    harness.step(3);
    await harness.waitForLoading();
    // Takes the first number of the first entry in the first config list. An idle player has
    // scored nothing, so the whole threshold is missing.
    const [[points]] = ActivityModule.Ins.getInfo(code)!.config![0];
    expect([textOf('missing'), textOf('times_left')]).toEqual([`还差${points}分…`, '剩2次']);
    await harness.tapAndWait('again_btn');
    // Playing again skips the start page: the result view closes and a new game runs at once.
    expect([harness.isOpen('ActView337EndView'), harness.find(GAME_NODE_NAMES[code].startPage).active]).toEqual([
      false,
      false,
    ]);
    UIMgr.Ins.close(viewNameOf(code));
    await harness.waitUntilIdle();
    // Two games are left although two were started, because the second was closed unfinished and
    // only the finished one counts.
    expect([gamesLeft(code), harness.errors, harness.shownMessages]).toEqual([2, [], []]);
  },
);

/**
 * Returns the amount known to the client first, then the amount held by the server.
 */
const foodAmounts = (): number[] => [
  WalletModule.Ins.getCurrency(Money.EPropertyTypeGold),
  amountOf(harness.player, Entity.EEntityTypeMoney, Money.EPropertyTypeGold),
];

const centerOf = (name: string): Point => {
  const { x, y, width, height } = harness.find(name).worldRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Hits the next note as soon as it sounds. Uses the keyboard for the first notes, and touch for the others. */
function hitNextNote(): void {
  const { game, song } = privateMembersOf<{ game: Rhythm; song: { now: number } }>(Code.FairyFlying);
  const note: Note | undefined = game.notes.find(({ verdict }) => !verdict);
  // Handles at most one note per call. Notes with a verdict are skipped, so two notes on the same
  // beat are hit in consecutive frames.
  if (!note || song.now < note.beat) return;
  // Mixes a lower-case and an upper-case key, so both spellings have to work.
  if (note.beat < 10) focus.press(note.voice === 1 ? 'f' : 'J');
  else {
    const { x, y } = centerOf(`btn_${note.voice}`);
    pointer.down(x, y, note.voice);
    pointer.up(x, y, note.voice);
  }
}

/** Taps where a skilled player would. */
function tapLikeExpert(): void {
  const view = privateMembersOf<{ game: Elimination; canHit: boolean }>(Code.Elimination);
  // The view ignores taps while toys move, while it is paused, or when no time or taps are left.
  if (!view.canHit) return;
  const fieldIndex = eliminationPlayers.skilled(view.game);
  // Fields are numbered column by column, as in `ChessView`: column 2, row 3 is 2 * ROWS + 3.
  const field = harness.find(`GridItem${Math.floor(fieldIndex / ROWS) * ROWS + (fieldIndex % ROWS)}`);
  const { x, y } = field.toWorld(0, 0);
  pointer.down(x, y);
  pointer.up(x, y);
}

test('a player who hits each note on time gets a perfect score and the highest prize', async () => {
  await openGame(Code.FairyFlying);
  await startGame(Code.FairyFlying);
  const [before] = foodAmounts();
  await playToEnd(hitNextNote);
  harness.step(3);
  await harness.waitForLoading();
  expect(textOf('all_damage_lb')).toBe('37800');
  const [onClient, onServer] = foodAmounts();
  // The client's amount must match the server's without a reload.
  expect([onClient > before, onClient, harness.find('bubble').active, harness.errors]).toEqual([
    true,
    onServer,
    false,
    [],
  ]);
  // Simulates servers that send the number of games left in a separate message after the answer.
  ActivityModule.Ins.storeJsonData(Code.FairyFlying, JSON.stringify({ times: 1 }));
  await harness.waitForLoading();
  expect(textOf(GAME_NODE_NAMES[Code.FairyFlying].times)).toBe('剩余次数:1次');
});

test('client and server calculate the same score from the taps', async () => {
  await openGame(Code.Elimination);
  await startGame(Code.Elimination);
  // Read after the start, because starting a game replaces the `game` object of the view.
  const { game } = privateMembersOf<{ game: Elimination }>(Code.Elimination);
  await playToEnd(tapLikeExpert);
  harness.step(3);
  const { best } = ActivityModule.Ins.getData(Code.Elimination)!;
  // Compares three sources: the label in the result view, the best score in the activity data, and
  // the damage in the client's own game.
  expect([game.taps.length, textOf('all_damage_lb'), best, harness.errors]).toEqual([20, `${best}`, game.damage, []]);
});

test('a game pauses while it is hidden or covered, and starts over after a reload', async () => {
  await openGame(Code.HitWatermelon);
  await startGame(Code.HitWatermelon);
  harness.step(2);
  const seed = unfinishedGameSeed(harness.player, Code.HitWatermelon);
  const time = () => textOf('LabelTime');
  const before = time();
  engine.events.emit(EngineEvent.Hide);
  harness.step(5);
  // Five seconds of frames pass while hidden, yet the displayed time must not change.
  expect(time()).toBe(before);
  engine.events.emit(EngineEvent.Show);
  // The game must run on after the connection breaks.
  harness.network.breakConnections();
  harness.step(1.5);
  expect(time()).not.toBe(before);

  harness.enter();
  await harness.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(Code.HitWatermelon);
  await harness.waitUntilOpen(viewNameOf(Code.HitWatermelon));
  await harness.waitUntilIdle();
  // The interrupted game has not been deducted.
  expect(textOf('label_times')).toBe('剩余次数:3次');
  await startGame(Code.HitWatermelon);
  // Starting again reuses the seed of the unfinished game, so a reload doesn't give the player a
  // different one.
  expect(unfinishedGameSeed(harness.player, Code.HitWatermelon)).toBe(seed);
});

/**
 * Each entry runs right after the result has been sent. The last one moves the clock to 60 seconds
 * past the end; `endDt` is in seconds and the clock in milliseconds, hence the factor 1000.
 */
const interruptions: [what: string, happen: () => Promise<void> | void][] = [
  ['the connection is lost', () => harness.network.breakConnections()],
  [
    'the answer is lost',
    () => {
      // Stalls first, so the answer is still outstanding when the connection breaks. The flag is
      // reset afterwards to let the later reconnection through.
      harness.network.isStalled = true;
      harness.step(0.5);
      harness.network.breakConnections();
      harness.network.isStalled = false;
    },
  ],
  ['the view closes', () => UIMgr.Ins.close(viewNameOf(Code.FairyFlying))],
  [
    'the activity ends',
    () =>
      harness.clock.step(ActivityModule.Ins.getInfo(Code.FairyFlying)!.endDt! * 1000 - harness.clock.now() + 60_000),
  ],
];
test.each(interruptions)(
  'the prize for a song is paid exactly once if %s after the last note',
  async (_, interrupt) => {
    await openGame(Code.FairyFlying);
    await startGame(Code.FairyFlying);
    const view = privateMembersOf<{ game: Rhythm; _is_send: boolean }>(Code.FairyFlying);
    // Uses the server's amount, because the client may miss the payment during the interruption.
    const before = foodAmounts()[1];
    // Stops in the very frame in which the view marks the result as sent, so the interruption
    // comes before anything else is stepped.
    while (!view._is_send) {
      hitNextNote();
      harness.step();
    }
    await interrupt();
    harness.step(2.5);
    await harness.waitForLoading();
    // Reconnects and announces a successful login, which gives the client the chance to deliver a
    // result that was not confirmed.
    harness.connect();
    AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, new LoginGameR_LoginGame_S2C());
    await harness.waitUntilIdle();
    await harness.waitUntilIdle();
    const paidAmount = foodAmounts()[1] - before;
    // Leaves time for a late second payment. If 100 were paid first and 100 again here, the
    // difference would be 200 instead of `paidAmount`, and the test would fail.
    harness.step(5);
    await harness.waitUntilIdle();
    expect([paidAmount > 0, foodAmounts()[1] - before]).toEqual([true, paidAmount]);
  },
);
