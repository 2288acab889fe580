/*
 * Runs played fights through the real `BattleModule`, `BattleMgr` and `UIMgr` singletons and
 * checks what the result and statistics views show. Most tests add a fight with `showResult`, let
 * the harness run until the view has settled, then look up nodes by name. `closedResults` is
 * filled by the `BattleViewClose` event, so it tells apart a result that was closed for good from
 * one that is merely out of sight. The hooks around each test rebuild the harness and make
 * `BattleModule` leave the game, because the singletons outlive a single test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { BaseItem } from '#component/item/BaseItem';
import { HeroDermaLO, HeroLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { WayLO, WayType } from '#config/tables/module';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { assets } from '#engine/assets/AssetStore';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { Label } from '#engine/text/Label';
import { List } from '#extension/collection/List';
import { RoleSpine } from '#extension/component/RoleSpine';
import { UILayerType } from '#extension/view/layers';
import {
  EBattleResult_Battle_Enum as Result,
  type SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { PlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { BattleVo } from '#rules/battle/BattleVo';
import { toEntities } from '#rules/battle/entities';
import { simulateWithReport } from '#rules/battle/report';
import { readTables } from '#sandbox/core/tables';
import { DiskFiles } from '#test/harness/DiskFiles';
import { DRAWN_PICTURES } from '#test/harness/drawnPictures';
import { createEvenTeams } from '#test/harness/fights';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { PlayerModule } from '../../player/PlayerModule';
import { BattleMgr } from '../BattleMgr';
import { BattleModule, BattleModuleEventType } from '../BattleModule';
import { BattleStatisticsItem } from './BattleStatisticsItem';
import { BattleStatisticsView } from './BattleStatisticsView';
import { wayPicture } from './BattleStrongWayItem';
import { ResultHooks } from './ResultHooks';
import { statisticsOf } from './statistics';

let harness: ViewHarness;
/** Fights whose results the player has seen. */
let closedResults: string[];

beforeAll(readTables);

// The harness has to come first, since `BattleMgr` is initialised with the root node that the
// views are added to.
beforeEach(() => {
  harness = createViewHarness();
  Log.setSink(() => {});
  closedResults = [];
  BattleMgr.Ins.init(engine.root);
  // `showResult` uses this battle type by default.
  BattleModule.Ins.setConfig(Type.EBattleTypePvP, { name: 'test', hasOwnScreen: true });
  BattleModule.Ins.addListener(BattleModuleEventType.BattleViewClose, (_, [{ uuid }]) => closedResults.push(uuid));
});

afterEach(() => {
  BattleModule.Ins.onExitGame();
  harness.end();
  Log.setSink(null);
});

const isOpen = () => UIMgr.Ins.isOpen('BattleResultView');

/** Adds a fight that has been played, and shows its result. */
function showResult(uuid: string, info: Partial<SBattleInfoP_Battle_S2C> = {}): void {
  // `info` is spread last in the call below, so a test can override any default, including the
  // type, the result and the teams.
  const { EBattleTypePvP: battleType } = Type;
  BattleModule.Ins.addNewBattle({
    uuid,
    battleType,
    result: Result.EBattleResultWin,
    teams: createEvenTeams(1),
    ...info,
  });
  BattleMgr.Ins.showBattleResulet(uuid);
}

// Five results are queued at once, and only the first is open. Closing one has to open the next,
// whether by a tap or by a call that closes every view.
test('shows results one after another, however the previous one was closed', async () => {
  const uuids = ['a', 'b', 'gone', 'c', 'd'];
  for (const uuid of uuids) showResult(uuid);
  // This fight disappears while it waits behind "a" and "b". The queue has to skip it, so it never
  // appears in `closedResults`.
  BattleModule.Ins.removeBattle('gone');
  await harness.waitUntilIdle();
  expect(closedResults).toEqual([]);
  await harness.tapAndWait('black_bg_node');
  expect([closedResults, isOpen()]).toEqual([['a'], true]);
  // When the player jumps to a main screen, all views are closed with the same call.
  UIMgr.Ins.closeAllViewAndPanel();
  await harness.waitUntilIdle();
  expect([closedResults, isOpen()]).toEqual([['a', 'b'], true]);
  // Two taps are enough for "c" and "d", because "gone" takes no turn.
  for (let i = 0; i < 2; i++) await harness.tapAndWait('black_bg_node');
  expect([closedResults, isOpen()]).toEqual([['a', 'b', 'c', 'd'], false]);
  // A closed result also removes its fight from the module.
  expect(uuids.map((uuid) => BattleModule.Ins.getBattleByUUID(uuid))).toEqual(uuids.map(() => undefined));
});

test("a tap that was meant for the fight doesn't close the result", async () => {
  showResult('a');
  // Waits only for loading, not until the view is idle, so that the tap arrives as early as a tap
  // from the fight would.
  await harness.waitForLoading();
  pointer.down(0, 0);
  pointer.up(0, 0);
  expect(isOpen()).toBe(true);
});

// The fight has an empty list of rounds, which keeps the replay short. The close event may only
// come after the second showing of the result.
test('replaying a fight delays its end until the replay is over', async () => {
  const replaySpy = vi.spyOn(BattleMgr.Ins, 'replayBattle');
  showResult('a', { rounds: new List() });
  await harness.waitUntilIdle();
  // Activated by hand, so the test doesn't depend on whether the view offers a replay for this
  // fight. The step lets the change take effect before the tap.
  harness.find('btn_replay').active = true;
  harness.step();
  harness.tap('btn_replay');
  // Right after the tap the view is gone, but the fight doesn't count as closed yet.
  expect([replaySpy.mock.calls, closedResults, isOpen()]).toEqual([[['a']], [], false]);
  // The limit of 600 steps makes a replay that never ends fail at the last check instead of
  // hanging the test.
  for (let i = 0; i < 600 && !isOpen(); i++) harness.step();
  await harness.waitUntilIdle();
  await harness.tapAndWait('black_bg_node');
  expect([closedResults, isOpen()]).toEqual([['a'], false]);
});

test("a team that can't be loaded isn't replaced by the models of the previous team", async () => {
  const findCharacters = () => harness.find('win_pack').getComponentsInChildren(RoleSpine);
  showResult('a');
  await harness.waitUntilIdle();
  expect(findCharacters().every(({ skeletonData }) => skeletonData)).toBe(true);
  // "b" waits behind "a" with another team. The file source is swapped before "a" is closed, so
  // the models of "b" can't be read from disk.
  showResult('b', { teams: createEvenTeams(2) });
  assets.files = new DiskFiles('nowhere');
  await harness.tapAndWait('black_bg_node');
  expect(isOpen()).toBe(true);
  // A model left here would belong to the team of "a".
  expect(findCharacters().filter(({ skeletonData }) => skeletonData)).toEqual([]);
});

const clientReward = { items: new List({ type: 3, code: 30000101, num: 2 }) };
const { EBattleResultLose, EBattleResultDraw } = Result;

// Each row gives the fields that differ from a plain victory and the groups that must be visible.
// Rewards take the place of the advice in `gp_strong` after a defeat, and a draw uses the `lose`
// node without that advice.
test.each<[what: string, info: Partial<SBattleInfoP_Battle_S2C>, shown: string[]]>([
  ['a victory', {}, ['win']],
  ['a victory with rewards', { clientReward }, ['win', 'gp_reward']],
  ['a defeat', { result: EBattleResultLose }, ['lose', 'gp_strong']],
  ['a defeat with rewards', { result: EBattleResultLose, clientReward }, ['lose', 'gp_reward']],
  ['a draw', { result: EBattleResultDraw }, ['lose']],
  ['an arena', { battleType: Type.EBattleTypeServerArena }, ['win', 'player_head_gp']],
  ['a season', { battleType: Type.EBattleTypeSeasonArena }, ['win', 'player_head_gp', 'season_arena_grade_gp']],
  ['a guild boss', { battleType: Type.EBattleTypeGuildTranscript }, ['win', 'all_damage_gp']],
])('the result of %s shows the matching groups of details', async (_, info, shown) => {
  // `getStrongWay` drops ways whose module has no jump target, so the plain defeat needs one
  // registered.
  JumpMgr.Ins.addModuleJumpConfig(Module.Hero, () => {});
  ResultHooks.Ins.seasonPoints = () => ({ grade: 0, tGrade: 25 });
  const entityResults = new List({ entityId: 2101, life: 1 }, { entityId: 1101, life: 1 });
  showResult('a', { entityResults, ...info });
  await harness.waitUntilIdle();
  const groups = ['gp_reward', 'player_head_gp', 'season_arena_grade_gp', 'all_damage_gp', 'gp_strong'];
  // `activeInHierarchy` also counts a group as hidden if one of its parents is hidden.
  const isShown = (name: string) => harness.find(name).activeInHierarchy;
  // The filter keeps the order of this list, so the names in `shown` must follow the same order.
  expect(['win', 'lose', ...groups].filter(isShown)).toEqual(shown);
});

// The stored result is a win for the attacker. Player 7 is `teams[1]`, the defender, so
// `resultForViewer` turns it into a defeat.
test('shows a defender the result from their own point of view', async () => {
  const ownInfo = Object.assign(new PlayerInfo_PlayerInfo_S2C(), { playerId: 7 });
  PlayerModule.Ins.onRequestPlayerInfo(ownInfo);
  const teams = createEvenTeams(1);
  teams[1].baseInfo = Object.assign(new BaseInfo_GameDef_S2C(), { playerId: 7 });
  showResult('a', { teams });
  await harness.waitUntilIdle();
  expect([harness.find('win').active, harness.find('lose').active]).toEqual([false, true]);
});

// Two fights are queued: the season arena for the points, then the guild boss for the damage. The
// points must be read before the tap closes the first result.
test('shows the sign of point changes, and counts the lost life of the defenders as damage', async () => {
  ResultHooks.Ins.seasonPoints = () => ({ grade: 0, tGrade: 25 });
  showResult('a', { battleType: Type.EBattleTypeSeasonArena });
  const teams = createEvenTeams(1);
  for (const { entities } of teams) for (const fighter of entities) fighter.life = 2000;
  // The five defenders start with 5 × 2000 = 10000 life. 2000 and 500 are left, and defenders
  // without an entry count as dead, so the damage is 10000 − 2500 = 7500. The 9 life of attacker
  // 1101 doesn't matter.
  const entityResults = new List(
    { entityId: 2101, life: 2000 },
    { entityId: 2103, life: 500 },
    { entityId: 1101, life: 9 },
  );
  showResult('b', { battleType: Type.EBattleTypeGuildTranscript, teams, entityResults });
  const label = (name: string) => harness.find(name).getComponent(Label)!;
  await harness.waitUntilIdle();
  const points = ['grade_lb_l', 'grade_lb_r'].map((name) => [label(name).string, label(name).color]);
  expect(points).toEqual([
    ['积分：+0', 0xf94b4b],
    ['积分：+25', 0x40e843],
  ]);
  await harness.tapAndWait('black_bg_node');
  expect(label('all_damage_lb').string).toBe('本次累积输出伤害：7500');
});

test('statistics list the best unit of each side first and mark the best value of a column', async () => {
  const teams = createEvenTeams(1);
  // The fight is simulated before a unit's code is changed below, so the change affects only how
  // that unit is listed, not its totals.
  const { rounds } = simulateWithReport(toEntities(teams), { uuid: 'a', maxRound: 15 });
  // A unit that is no hero is shown with the picture of the player's own leader.
  teams[0].entities[0].code = 0;
  const battle = new BattleVo({ uuid: 'a', result: Result.EBattleResultWin, teams, rounds });
  const damageBySide = statisticsOf(battle).map((side) => side.map(({ totalHurt }) => totalHurt));
  expect(damageBySide.map(({ length }) => length)).toEqual([5, 5]);
  // `toSorted` returns a copy, so the order that `statisticsOf` produced is compared with the
  // sorted one.
  expect(damageBySide).toEqual(damageBySide.map((side) => side.toSorted((a, b) => b - a)));
  UIMgr.Ins.open(BattleStatisticsView, UILayerType.View, battle);
  await harness.waitUntilIdle();
  const items = engine.root.getComponentsInChildren(BattleStatisticsItem);
  const awardedItems = items.filter(({ award1 }) => award1?.active);
  // The maximum is taken over both sides, so just one unit of the ten carries the mark for damage,
  // not one per side.
  expect(awardedItems.flatMap(({ data }) => data?.totalHurt ?? [])).toEqual([Math.max(...damageBySide.flat())]);
  // `statisticsOf` reports code 0 for units missing from `HeroLO`, which is how the changed unit
  // is found.
  const { icon, frame } = items.find(({ data }) => data?.heroCode === 0)!.baseItemNode!.getComponent(BaseItem)!;
  expect([icon?.source, frame?.source]).toEqual([
    'shuzhi/avatar/summoner_marshal',
    'resources/ui/common/item_frame/common_img_newpinzhikuang_6',
  ]);
});

test('all pictures that the result view refers to exist', () => {
  const heroes = HeroLO.store.getValues().filter(({ isShow }) => isShow);
  const avatarCodes = [...heroes.map(({ avatarCode }) => avatarCode), ...HeroDermaLO.store.getKeys()];
  // A code without an avatar gives a name that ends in "undefined", so it fails the check too.
  const names = [
    ...avatarCodes.map((code) => `shuzhi/shame/${AvatarLO.get(code)?.model}`),
    ...WayLO.store.getValues().flatMap(({ type, moduleId }) => (type === WayType.Strong ? wayPicture(moduleId) : [])),
  ];
  // Comparing the missing names with an empty list makes a failure say which pictures are absent.
  expect(names.filter((name) => !DRAWN_PICTURES.has(name))).toEqual([]);
});
