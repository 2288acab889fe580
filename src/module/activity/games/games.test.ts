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
import { GAMES, type GameCode } from '#rules/activities/games';
import { type Elimination, ROWS } from '#rules/games/elimination';
import type { Note, Rhythm } from '#rules/games/rhythm';
import { seedOf } from '#sandbox/activities/games';
import { amountOf } from '#sandbox/common/trade';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { tappers } from '#test/harness/miniGamePlayers';
import { WalletModule } from '../../wallet/WalletModule';
import { ActivityConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { FRAME_NAMES } from './onDemand/frame/frameNames';

let play: FeatureHarness;
afterEach(() => play.end());

const viewOf = (code: GameCode): string => ActivityConfig.Ins.getConfig(code)!.view;
const textOf = (name: string): string => play.find(name).getComponent(Label)!.string;
/** Accesses private members of a view. */
const inside = <T>(code: GameCode): T => UIMgr.Ins.getView(viewOf(code)) as unknown as T;
const timesOf = (code: GameCode): number | undefined => ActivityModule.Ins.getData(code)?.times;

async function open(code: GameCode): Promise<void> {
  play = createFeatureHarness((player) => {
    advanceToStage(player, 70);
    raiseToLevel(player, 20);
    openAllActivities(player.world);
  });
  await play.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(code);
  await play.untilOpen(viewOf(code));
  await play.waitUntilIdle();
}

const begin = async (code: GameCode): Promise<void> => {
  play.tap(FRAME_NAMES[code].start);
  await play.waitUntilIdle();
};

/** Plays the game to its end, calling `onFrame` in each frame. */
async function playOn(act: () => void = () => {}): Promise<void> {
  for (let frame = 0; !play.isOpen('ActView337EndView'); frame++) {
    if (frame > 60 * 140) throw new Error('The mini-game did not end within 140 seconds');
    act();
    play.step();
    if (frame % 60 === 0) await play.rest();
  }
  await play.waitForLoading();
}

test.each(GAMES)(
  'game %i: a player who does nothing loses, sees the missing points, and can play again',
  async (code) => {
    await open(code);
    expect(textOf(FRAME_NAMES[code].times)).toBe('剩余次数:3次');
    await begin(code);
    await playOn();
    play.step(3);
    await play.waitForLoading();
    const [[points]] = ActivityModule.Ins.getInfo(code)!.config![0];
    expect([textOf('missing'), textOf('times_left')]).toEqual([`还差${points}分…`, '剩2次']);
    await play.tapAndWait('again_btn');
    expect([play.isOpen('ActView337EndView'), play.find(FRAME_NAMES[code].task).active]).toEqual([false, false]);
    UIMgr.Ins.close(viewOf(code));
    await play.waitUntilIdle();
    expect([timesOf(code), play.errors, play.shownMessages]).toEqual([2, [], []]);
  },
);

const food = (): number[] => [
  WalletModule.Ins.getCurrency(Money.EPropertyTypeGold),
  amountOf(play.player, Entity.EEntityTypeMoney, Money.EPropertyTypeGold),
];

const middleOf = (name: string): Point => {
  const { x, y, width, height } = play.find(name).worldRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Hits the next note when it sounds: the first ones with keys, the others by touch. */
function sing(): void {
  const { game, song } = inside<{ game: Rhythm; song: { now: number } }>(Code.FairyFlying);
  const note: Note | undefined = game.notes.find(({ verdict }) => !verdict);
  if (!note || song.now < note.at) return;
  if (note.at < 10) focus.press(note.voice === 1 ? 'f' : 'J');
  else {
    const { x, y } = middleOf(`btn_${note.voice}`);
    pointer.down(x, y, note.voice);
    pointer.up(x, y, note.voice);
  }
}

/** Taps where a skilled player would. */
function eliminate(): void {
  const view = inside<{ game: Elimination; canHit: boolean }>(Code.Elimination);
  if (!view.canHit) return;
  const place = tappers.skilled(view.game);
  const field = play.find(`GridItem${Math.floor(place / ROWS) * ROWS + (place % ROWS)}`);
  const { x, y } = field.toWorld(0, 0);
  pointer.down(x, y);
  pointer.up(x, y);
}

test('a player who hits each note on time gets a perfect score and the highest prize', async () => {
  await open(Code.FairyFlying);
  await begin(Code.FairyFlying);
  const [before] = food();
  await playOn(sing);
  play.step(3);
  await play.waitForLoading();
  expect(textOf('all_damage_lb')).toBe('37800');
  const [shown, kept] = food();
  expect([shown > before, shown, play.find('bubble').active, play.errors]).toEqual([true, kept, false, []]);
  // Some servers send the number of games left in a message after their answer.
  ActivityModule.Ins.readData(Code.FairyFlying, JSON.stringify({ times: 1 }));
  await play.waitForLoading();
  expect(textOf(FRAME_NAMES[Code.FairyFlying].times)).toBe('剩余次数:1次');
});

test('client and server calculate the same score from the taps', async () => {
  await open(Code.Elimination);
  await begin(Code.Elimination);
  const { game } = inside<{ game: Elimination }>(Code.Elimination);
  await playOn(eliminate);
  play.step(3);
  const { best } = ActivityModule.Ins.getData(Code.Elimination)!;
  expect([game.taps.length, textOf('all_damage_lb'), best, play.errors]).toEqual([20, `${best}`, game.damage, []]);
});

test('a game pauses while it is hidden or covered, and starts over after a reload', async () => {
  await open(Code.HitWatermelon);
  await begin(Code.HitWatermelon);
  play.step(2);
  const seed = seedOf(play.player, Code.HitWatermelon);
  const time = () => textOf('LabelTime');
  const before = time();
  engine.events.emit(EngineEvent.Hide);
  play.step(5);
  expect(time()).toBe(before);
  engine.events.emit(EngineEvent.Show);
  play.network.cut();
  play.step(1.5);
  expect(time()).not.toBe(before);

  play.enter();
  await play.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(Code.HitWatermelon);
  await play.untilOpen(viewOf(Code.HitWatermelon));
  await play.waitUntilIdle();
  expect(textOf('label_times')).toBe('剩余次数:3次');
  await begin(Code.HitWatermelon);
  expect(seedOf(play.player, Code.HitWatermelon)).toBe(seed);
});

const ends: [what: string, happen: () => Promise<void> | void][] = [
  ['the connection is lost', () => play.network.cut()],
  [
    'the answer is lost',
    () => {
      play.network.isStalled = true;
      play.step(0.5);
      play.network.cut();
      play.network.isStalled = false;
    },
  ],
  ['the view closes', () => UIMgr.Ins.close(viewOf(Code.FairyFlying))],
  [
    'the activity ends',
    () => play.clock.step(ActivityModule.Ins.getInfo(Code.FairyFlying)!.endDt! * 1000 - play.clock.now() + 60_000),
  ],
];
test.each(ends)('the result of the last note is paid once if %s', async (_, happen) => {
  await open(Code.FairyFlying);
  await begin(Code.FairyFlying);
  const view = inside<{ game: Rhythm; _is_send: boolean }>(Code.FairyFlying);
  const before = food()[1];
  while (!view._is_send) {
    sing();
    play.step();
  }
  await happen();
  play.step(2.5);
  await play.waitForLoading();
  play.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, new LoginGameR_LoginGame_S2C());
  await play.waitUntilIdle();
  await play.waitUntilIdle();
  const once = food()[1] - before;
  play.step(5);
  await play.waitUntilIdle();
  expect([once > 0, food()[1] - before]).toEqual([true, once]);
});
