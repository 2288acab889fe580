/*
 * Drives the formation editor through the client's real views, with taps and pointer moves,
 * against a sandbox server. Helpers translate between hero numbers, board positions and screen
 * coordinates, and the tests compare the board as five numbers, such as 1, 2, 3, 0, 0 for the
 * starting team. A drag is split into `dragHero` and `dropHero`, so a test can cause an update or
 * a lost connection in between. Tests that call `game.enter` open the editor afresh afterwards, to
 * show that the server kept the formation. The last test uses a board without an editor or a
 * server request.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HeroLO } from '#config/tables/hero';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { pushHeroes } from '#sandbox/features/heroes/strength';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { HeroFormationViewHeroFormationItemComponent as Slot } from '../common/hero/HeroFormationViewHeroFormationItemComponent';
import { HeroModule } from '../hero/HeroModule';
import { formationBoard } from './board/boardElements';
import { HeroFormationChangePosItemComp } from './board/HeroFormationChangePosItemComp';
import type { HeroPositions } from './board/heroPositions';
import type { FormationRequest } from './editor/HeroFormationView';
import type { HeroCandidate } from './editor/HeroFormationViewHeroItemComponent';
import type { IFormationSelecter } from './editor/IFormationSelecter';
import { ModuleFormationSelecter } from './editor/ModuleFormationSelecter';
import { withTeamEditor } from './editor/withTeamEditor';
import { BattleFormationModule } from './teams/BattleFormationModule';

/** Heroes in addition to the three that every player starts with. */
const EXTRA_HEROES = [41000501, 41000801, 41001201];

let game: FeatureHarness;

beforeEach(() => {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 30;
    grant(
      player,
      EXTRA_HEROES.map((code) => [4, code, 1]),
    );
  });
});
afterEach(() => game.end());

/**
 * These are functions because the top view changes whenever a view is opened or the game is
 * entered again. A stored node could belong to a closed view.
 */
const view = () => UIMgr.Ins.getTopView(UILayerType.View) as BaseView;
const list = () => view().component('content', ScrollerListComponent);
const positionNode = (pos: number) => view().node(`pos${pos}`);

/**
 * Waits twice: first for the view to open, then for pending work, so that the board is filled
 * before a test reads it.
 */
async function openEditor(request?: FormationRequest): Promise<void> {
  JumpMgr.Ins.jumpTo('HeroFormationView', request);
  await game.waitUntilOpen('HeroFormationView');
  await game.waitUntilIdle();
}

/**
 * Returns the number of the hero on each of the five positions; 0 for a free position. Heroes are numbered in the order
 * in which the player got them.
 */
const heroesOnBoard = () =>
  [1, 2, 3, 4, 5].map((pos) => {
    const hero = positionNode(pos).getComponent(Slot)!.data.hero;
    // Heroes are matched by code, so the player must not own two with the same code. For a free
    // position `findIndex` gives -1, and adding 1 turns that into 0.
    return HeroModule.Ins.heroList.findIndex(({ code }) => code === hero?.code) + 1;
  });

/**
 * The list has an order and a filter of its own, so the hero's index is looked up in its data by
 * ID. The hero must be in the current list.
 */
async function tapHero(order: number): Promise<void> {
  const { uuid } = HeroModule.Ins.heroList[order - 1];
  const index = (list().dataProvider as HeroCandidate[]).findIndex(({ hero }) => hero.uuid === uuid);
  await game.tapAndWait(list().getItemByIndex(index)!);
}

const centreOf = (node: Node) => {
  const { x, y, width, height } = node.worldRect();
  return [x + width / 2, y + height / 2] as const;
};

/**
 * Moves in ten equal steps with a frame after each, so a distance of 140 is covered in steps of
 * 14. The pointer stays down at the end; the caller has to release it.
 */
function dragHero(from: number, to: number): void {
  const [[x, y], [targetX, targetY]] = [centreOf(positionNode(from)), centreOf(positionNode(to))];
  pointer.down(x, y);
  for (let i = 1; i <= 10; i++) {
    pointer.move(x + ((targetX - x) * i) / 10, y + ((targetY - y) * i) / 10);
    game.step();
  }
}

async function dropHero(to: number): Promise<void> {
  pointer.up(...centreOf(positionNode(to)));
  await game.waitUntilIdle();
}

/**
 * Empties the record while returning it, so that each check sees only the messages since the
 * previous one.
 */
const takeMessages = () => game.shownMessages.splice(0);

test('a tap adds or removes a hero, a drag swaps two heroes, and the server stores the formation', async () => {
  await openEditor();
  expect(view().node('multiTeamList').active || view().node('useFormationBtn').active).toBe(false);
  expect(heroesOnBoard()).toEqual([1, 2, 3, 0, 0]);
  await tapHero(4);
  await tapHero(5);
  expect(heroesOnBoard()).toEqual([1, 2, 3, 4, 5]);
  // All five positions are taken, so the sixth hero is refused with a message and the board stays
  // as it is.
  await tapHero(6);
  expect([takeMessages(), heroesOnBoard()]).toEqual([['阵容已满，先点一名上阵的狗将让它下阵'], [1, 2, 3, 4, 5]]);
  await game.tapAndWait(positionNode(2));
  // Position 2 was freed by the tap, so the board is 1, 0, 3, 4, 5 here, and swapping positions 1
  // and 3 gives 3, 0, 1, 4, 5.
  dragHero(1, 3);
  await dropHero(3);
  expect(heroesOnBoard()).toEqual([3, 0, 1, 4, 5]);
  dragHero(1, 2);
  // Releases the pointer without `dropHero`, because waiting until idle would let a model load
  // finish unnoticed. One short step is enough to see whether loading has started.
  pointer.up(...centreOf(positionNode(2)));
  game.step(0.05);
  expect([heroesOnBoard(), game.isLoading], 'no model is loaded again').toEqual([[0, 3, 1, 4, 5], false]);

  game.enter();
  await openEditor();
  expect(heroesOnBoard()).toEqual([0, 3, 1, 4, 5]);
  // These three heroes are on the board, so each tap takes one off. Hero 5 then stands alone, and
  // the next tap on it is refused.
  for (const hero of [3, 1, 4]) await tapHero(hero);
  expect(takeMessages()).toEqual([]);
  await tapHero(5);
  expect([takeMessages(), heroesOnBoard()]).toEqual([['至少要留一名狗将上阵'], [0, 0, 0, 0, 5]]);
});

test("an update doesn't interrupt dragging, and a lost connection returns the hero to its position", async () => {
  await openEditor();
  dragHero(1, 4);
  // Sends new hero data while the pointer is still down. The dragged model must stay visible and
  // the drop must still count.
  pushHeroes(game.player, heroesOf(game.player));
  game.step(0.1);
  expect(view().node('model_for_move').active).toBe(true);
  await dropHero(4);
  expect([heroesOnBoard(), view().node('model_for_move').active]).toEqual([[0, 2, 3, 1, 0], false]);

  dragHero(4, 5);
  // The connection breaks before the drop, so the change can't be stored. Hero 1 has to return to
  // position 4, where the last successful drop put it.
  game.network.breakConnections();
  await dropHero(5);
  expect([heroesOnBoard(), view().node('model_for_move').active]).toEqual([[0, 2, 3, 1, 0], false]);
});

test('a feature fights with the team that the player has set up for it', async () => {
  await openEditor({ moduleId: Module.TrialBoss });
  // The index of a tab is also the team's ID, with the main team at 0.
  const tab = (team: number) => view().component('multiTeamList', ListView).getItemCompByIndex(team)!.node;
  await game.tapAndWait(tab(3));
  expect([takeMessages().length, heroesOnBoard()], 'a locked team').toEqual([1, [1, 2, 3, 0, 0]]);
  await game.tapAndWait(tab(1));
  expect(heroesOnBoard()).toEqual([0, 0, 0, 0, 0]);
  // Holds back the answers, so the second tap happens while the first change is unconfirmed. It
  // must build on that change; otherwise hero 3 would be lost.
  game.network.isStalled = true;
  for (const hero of [3, 5]) await tapHero(hero);
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect(heroesOnBoard(), 'two taps before the first answer').toEqual([3, 5, 0, 0, 0]);
  dragHero(1, 5);
  await dropHero(5);
  await game.tapAndWait('useFormationBtn');
  // The button is hidden once the team shown is the one in use.
  expect([BattleFormationModule.Ins.getTeamId(Module.TrialBoss), view().node('useFormationBtn').active]).toEqual([
    1,
    false,
  ]);

  game.enter();
  await openEditor({ moduleId: Module.TrialBoss });
  expect(heroesOnBoard(), 'the editor opens with the team in use').toEqual([0, 5, 0, 0, 3]);
  await game.tapAndWait(tab(0));
  expect(heroesOnBoard()).toEqual([1, 2, 3, 0, 0]);
  const profession = HeroLO.get(EXTRA_HEROES[0])!.profession;
  view().component('filterTabBar', TabBarComponent).setIndex(profession);
  const professions = (list().dataProvider as HeroCandidate[]).map(({ hero }) => HeroLO.get(hero.code!)!.profession);
  // Comparing sets also catches an empty list, since an empty set differs from a set with one
  // profession.
  expect(new Set(professions)).toEqual(new Set([profession]));
});

/** Example of a view for a feature with a team of its own. */
@RefClass
class GuardView extends withTeamEditor(BaseView<Module>) {
  /**
   * Uses the editor's own prefab, so the helpers above find the same position nodes and hero list
   * in this view.
   */
  override skinName = 'hero/prefabs/heroFormationView';

  override updateView(moduleId: Module): void {
    this.editTeam(new ModuleFormationSelecter(moduleId));
  }

  /**
   * Writes the strength into the label from which the test reads it.
   */
  protected override showTeam(team: IFormationSelecter): void {
    this.label('fightNum').string = String(team.getFightCap());
  }
}

test('a view edits the team of its feature, which is the same as the main team at first', async () => {
  const guardModule = Module.CaptureCan1;
  const strength = () => Number(view().label('fightNum').string);
  UIMgr.Ins.open(GuardView, UILayerType.View, guardModule);
  await game.waitUntilOpen('GuardView');
  await game.waitUntilIdle();
  expect([heroesOnBoard(), strength()]).toEqual([[1, 2, 3, 0, 0], baseInfoOf(game.player).fightCap]);
  // Hero 4 takes the free position 4, then heroes 1 and 2 leave: 0, 0, 3, 4, 0. The drag then
  // moves hero 4 to position 5.
  for (const hero of [4, 1, 2]) await tapHero(hero);
  dragHero(4, 5);
  await dropHero(5);
  expect(heroesOnBoard()).toEqual([0, 0, 3, 0, 4]);
  // The view must show the strength of the feature's team. The second value makes sure that this
  // differs from the main team's, so mixing them up can't pass.
  expect([strength(), strength() === baseInfoOf(game.player).fightCap]).toEqual([
    baseInfoOf(game.player, guardModule).fightCap,
    false,
  ]);
  expect(HeroModule.Ins.getOnPosHerosInfo().length, 'the main team is unchanged').toBe(3);
});

test('the message about a change of strength covers no position, and disappears with the editor', async () => {
  await game.waitUntilOpen('HangUpView');
  await openEditor();
  await tapHero(4);
  await game.waitUntil('the message is shown', () => engine.root.find('fightUpEffect') !== null);
  const { y, height } = game.find('fightUpEffect').worldRect();
  // The message has to end before the highest position begins, so its far edge is compared with
  // the smallest `y` of the five.
  expect(y + height).toBeLessThan(Math.min(...[1, 2, 3, 4, 5].map((pos) => positionNode(pos).worldRect().y)));
  UIMgr.Ins.close('HeroFormationView');
  game.step(0.4);
  expect(engine.root.find('fightUpEffect')).toBeNull();
});

test('a board that stores its positions itself shows changes at once and reports them to its owner', () => {
  const coordinates = [0, 140, 280, 420, 560].map((x) => [x, 0] as const);
  const board = game.add(formationBoard('board', { coordinates })).getComponent(HeroFormationChangePosItemComp)!;
  const [first, second] = HeroModule.Ins.heroList.map(({ uuid }) => uuid!);
  const onPlacesChange = vi.fn<(places: HeroPositions) => void>();
  // The owner keeps answering with the first hero on position 2 only. Any later change seen on the
  // board therefore comes from the positions it stores itself.
  board.setData({ getPositions: () => new Map([[first, 2]]), onPositionsChange: onPlacesChange });
  board.operateHero(first);
  expect([takeMessages(), onPlacesChange.mock.calls.length]).toEqual([['至少要留一名狗将上阵'], 0]);
  // Position 1 is the first free one, so the second hero goes there. An unknown ID gives position
  // 0.
  board.operateHero(second);
  expect([first, second, 'nobody'].map((uuid) => board.getCurPosByUuid(uuid))).toEqual([2, 1, 0]);
  expect(onPlacesChange.mock.lastCall).toEqual([
    new Map([
      [first, 2],
      [second, 1],
    ]),
  ]);
});
