/*
 * Tests toys through the real views, with a sandbox that plays the server. Each test gets a new
 * game with the same few toys, opens a view by name, taps its nodes, and then compares the lists
 * on the screen with the state of the modules. The tests cover choosing and wearing toys, stars
 * and their costs, the presentation of new toys, battle teams, and the rows and sizes of the
 * detail views.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { EntityTriple } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import { HeroArtifactLO } from '#config/tables/toy';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import type { Class } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { toList } from '#extension/collection/List';
import { UIEventType } from '#extension/view/BaseUIMgr';
import type { View } from '#extension/view/View';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubRows } from '#test/harness/stubRows';
import { BagModule } from '../bag/BagModule';
import type { CostEntry } from '../common/widget/CommonCostItemComponent';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { BattleFormationModule } from '../formation/teams/BattleFormationModule';
import { HeroArtifactModule } from '../gear/HeroArtifactModule';
import { HeroModule } from '../hero/HeroModule';
import type { ToyChoice } from './choose/toyChoices';
import { ToyUpStarSuccessView } from './star/ToyUpStarSuccessView';
import { ToyUpStarView } from './star/ToyUpStarView';
import { ToyDetailView } from './ToyDetailView';
import { isExclusivePartActive } from './toyDetails';
import { toyGetView } from './toyGetView';

/**
 * A toy with a star has a code of its own: the bear's first star turns `BEAR` into `BEAR + 1`. The
 * kite isn't granted at the start, so a test can receive it as a new kind.
 */
const [ROBOT, BEAR, KITE, DISC, DUCK] = [60101, 60401, 60501, 60701, 61001];
const YARN = 30000110;
const createToyTriple = (code: number, num: number): EntityTriple => [Entity.EEntityTypeHeroArtifact, code, num];

let game: FeatureHarness;
/**
 * Does nothing by default, so the cleanup can call it after every test. Only the test that stubs
 * table rows replaces it.
 */
let restoreRows = () => {};

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 100;
    // Three bears are enough for one star: one bear is upgraded, one is paid and one is left over.
    grant(player, [
      createToyTriple(ROBOT, 1),
      createToyTriple(BEAR, 3),
      createToyTriple(DISC, 1),
      createToyTriple(DUCK, 1),
      [Entity.EEntityTypeItem, YARN, 100],
    ]);
  });
  await game.waitUntilIdle();
});
afterEach(() => {
  restoreRows();
  // Without this reset, the cleanup of the next test would restore the same rows a second time.
  restoreRows = () => {};
  game.end();
});

const heroUuids = () => HeroModule.Ins.heroList.map(({ uuid = '' }) => uuid);
const toyWornBy = (hero: string) => HeroArtifactModule.Ins.getHeroArtifact(hero)?.code;
/**
 * Expects that such a toy exists; the `!` hides a missing one from the type checker. Copies
 * without a wearer share one record, whose `num` counts them.
 */
const freeToyOf = (code: number) =>
  HeroArtifactModule.Ins.artifactList.find((toy) => toy.code === code && !toy.heroUuid)!;

/**
 * Waits twice, because the view can be open before the work that its opening started has finished.
 */
async function openView(view: string, data: object): Promise<void> {
  JumpMgr.Ins.jumpTo(view, data);
  await game.waitUntilOpen(view);
  await game.waitUntilIdle();
}

/**
 * Takes the view as well as the name, because the detail view and the star view both have a node
 * `upStarBtn`. The view must be open.
 */
const findInView = (view: Class<View>, name: string) => UIMgr.Ins.getView(view)!.node(name);
const getToyList = () => game.find('toys').getComponent(ScrollerListComponent)!;
const getChoices = () => getToyList().dataProvider as ToyChoice[];

/**
 * Works in the select view for normal gear and in the one for battle teams, because both have a
 * list named `toys`. The index in the data is also the index of the row.
 */
async function wearToy(code: number): Promise<void> {
  const index = getChoices().findIndex(({ toyInfo }) => toyInfo.code === code);
  await game.tapAndWait(getToyList().getItemByIndex(index)!.find('wearBtn')!);
}

test('toys that help the hero most come first and worn ones last, and one tap takes a toy over', async () => {
  const [firstHero, secondHero] = heroUuids();
  await openView('ToySelectView', { heroUuid: firstHero });
  const strengthChanges = getChoices().map(({ strengthChange }) => strengthChange);
  // Sorts a copy, because `sort` changes its array and the comparison would then always succeed.
  expect(strengthChanges).toEqual([...strengthChanges].sort((a, b) => b - a));
  // The list is in descending order, so a last value above zero means that every toy makes the
  // hero stronger.
  expect(strengthChanges.at(-1)).toBeGreaterThan(0);
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  await wearToy(ROBOT);
  expect(playSound).toHaveBeenCalledWith(AudioConfig.Equip);
  expect([toyWornBy(firstHero), game.isOpen('ToySelectView')]).toEqual([ROBOT, false]);

  await openView('ToySelectView', { heroUuid: secondHero });
  // The four entries are the four kinds granted at the start, as the three bears share one entry.
  // The robot comes last because the first hero wears it.
  expect(getChoices().map(({ wearerUuid }) => wearerUuid)).toEqual(['', '', '', firstHero]);
  const intendedToys = getChoices().filter(({ isMadeForHero }) => isMadeForHero);
  const subType = HeroLO.get(HeroModule.Ins.getHero(secondHero)!.code!)!.subType;
  expect(intendedToys.every(({ toyInfo }) => HeroArtifactLO.get(toyInfo.code!)!.exType === subType)).toBe(true);
  await wearToy(ROBOT);
  // The toy has moved: the first hero is left without one.
  expect([toyWornBy(firstHero), toyWornBy(secondHero)]).toEqual([undefined, ROBOT]);
  expect(game.errors).toEqual([]);
});

test("a star is celebrated, even if the toy's new state arrives before the answer", async () => {
  await openView('ToyDetailView', { toyInfo: freeToyOf(BEAR) });
  await game.tapAndWait(findInView(ToyDetailView, 'upStarBtn'));
  // Gives the toy its first star, with which the toy leaves its stack.
  await game.tapAndWait(findInView(ToyUpStarView, 'upStarBtn'));
  // Closes the celebration of the first star, so that the wait at the end can only be met by the
  // second one.
  await game.tapAndWait('closeNode');
  const pendingSteps: (() => void)[] = [];
  // Holds back the network's steps instead of running them. `void` discards the number that `push`
  // returns.
  game.network.enqueue = (step) => void pendingSteps.push(step);
  game.tap(findInView(ToyUpStarView, 'upStarBtn'));
  // Runs one step at a time and lets the game advance in between, so the client handles each
  // message before the next one arrives. Steps that are added meanwhile are run too.
  for (let step = pendingSteps.shift(); step; step = pendingSteps.shift()) {
    step();
    game.step(0.05);
  }
  await game.waitUntilOpen('ToyUpStarSuccessView');
});

test('a star costs another copy of the toy that no hero wears, and the new star is celebrated', async () => {
  const costs = () => game.find('costList').getComponent(ListView)!.dataProvider as { owned?: number }[];
  // Covers the codes from `BEAR` to `BEAR + 8`, so bears with stars are counted as well.
  const owned = () => HeroArtifactModule.Ins.artifactList.filter(({ code = 0 }) => code >= BEAR && code < BEAR + 9);
  await openView('ToyDetailView', { toyInfo: freeToyOf(BEAR) });
  await game.tapAndWait(findInView(ToyDetailView, 'upStarBtn'));
  // The player has three bears, but the one that gets the star can't pay for itself.
  expect(costs()[0].owned).toBe(2);
  await game.tapAndWait(findInView(ToyUpStarView, 'upStarBtn'));
  expect(game.isOpen('ToyUpStarSuccessView')).toBe(true);
  // Of three bears, one got the star and one was paid, which leaves one plain bear.
  expect(owned().map(({ code, num }) => [code, num])).toEqual([
    [BEAR, 1],
    [BEAR + 1, 1],
  ]);
  await game.tapAndWait('closeNode');

  // After a lost answer, only the server knows whether the toy got its star. The page must close, so that the player
  // can't pay twice.
  expect(costs()[0].owned, 'the page shows the upgraded toy').toBe(1);
  // The network must stall before the tap, so that the request is still unanswered when the
  // connection breaks.
  game.network.isStalled = true;
  game.tap(findInView(ToyUpStarView, 'upStarBtn'));
  game.network.breakConnections();
  game.network.isStalled = false;
  await game.waitUntil('the page has closed', () => !game.isOpen('ToyUpStarView'));
  game.connect();
  await game.waitUntilIdle();
  // Two records and 90 yarn show that only the first star was paid, with 100 - 10 = 90. The second
  // one cost nothing.
  expect([owned().length, BagModule.Ins.getItemNumByID(YARN)]).toEqual([2, 90]);
  expect(game.errors).toEqual([]);
});

test('copies of toys may be anywhere in the list of costs, and copies that arrive while the page is open are counted', async () => {
  // The toy's own kind comes last and another kind stands before it, so the test fails if the code
  // expects copies at a fixed position.
  const costs = JSON.stringify([
    [Entity.EEntityTypeItem, YARN, 10],
    createToyTriple(ROBOT, 2),
    createToyTriple(BEAR, 2),
  ]);
  const costsSpy = vi.spyOn(HeroArtifactLO.get(BEAR)!, 'costs', 'get').mockReturnValue(costs);
  await openView('ToyDetailView', { toyInfo: freeToyOf(BEAR) });
  await game.tapAndWait(findInView(ToyDetailView, 'upStarBtn'));
  const owned = () =>
    (game.find('costList').getComponent(ListView)!.dataProvider as CostEntry[]).map(({ owned }) => owned);
  // Yarn has no count of copies. One robot is too few for the price of two, while two of the three
  // bears are free to be paid.
  expect(owned()).toEqual([undefined, 1, 2]);
  await game.tapAndWait(findInView(ToyUpStarView, 'upStarBtn'));
  // With a robot missing, the tap opens the item's details instead of buying the star.
  expect([game.isOpen('ItemDetailView'), game.isOpen('ToyUpStarSuccessView')]).toEqual([true, false]);
  UIMgr.Ins.close('ItemDetailView');

  // Changes the server's state first and then hands the client the matching record, with 1 + 1 = 2
  // robots. Both sides must agree, or the purchase below would be judged by different counts.
  grant(game.player, [createToyTriple(ROBOT, 1)]);
  HeroArtifactModule.Ins.updateArtifactByList([{ ...freeToyOf(ROBOT), num: 2 }]);
  await game.waitUntilIdle();
  expect(owned()).toEqual([undefined, 2, 2]);
  await game.tapAndWait(findInView(ToyUpStarView, 'upStarBtn'));
  expect(game.isOpen('ToyUpStarSuccessView')).toBe(true);
  expect(HeroArtifactModule.Ins.countFreeCopies(ROBOT)).toBe(0);
  // The table row is shared with the other tests, so it needs its real costs back.
  costsSpy.mockRestore();
});

test('only the first toy of a kind is presented', async () => {
  const presentedViews: string[] = [];
  UIMgr.Ins.addListener(UIEventType.Open, (_, [name]) => name === 'toyGetView' && presentedViews.push(name));
  // The first round brings two kites at once and the second round one more, yet only one
  // presentation may open in total. The bear in each reward is a kind that the player already
  // owns, so it must not be presented either.
  for (const count of [2, 1]) {
    const rewards = [createToyTriple(KITE, count), createToyTriple(BEAR, 1)];
    game.player.world.transact(() => grant(game.player, rewards));
    game.step();
    const entityList = EntityDataLoader.Ins.getRewardList(rewards.map(([type, code, num]) => ({ type, code, num })));
    JumpMgr.Ins.jumpTo('CommonRewardView', { entityList });
    await game.waitUntilIdle();
    game.step(2);
    await game.waitUntilIdle();
    // The view is expected in the first round only, so closing it depends on whether it is open.
    if (game.isOpen('toyGetView')) await game.tapAndWait(findInView(toyGetView, 'closeBtn'));
    UIMgr.Ins.close('CommonRewardView');
    await game.waitUntilIdle();
  }
  expect(presentedViews).toHaveLength(1);
  expect(game.errors).toEqual([]);
});

test('a battle team has its own toys', async () => {
  const [firstHero] = heroUuids();
  // Puts the hero into the team first, as the toy is then given to the hero's place in this team.
  BattleFormationModule.Ins.changeTeam(1, [{ pos: 1, uuid: firstHero }]);
  await game.waitUntilIdle();
  await openView('BattleFormationArtifactSelectView', { heroUuid: firstHero, teamId: 1 });
  await wearToy(ROBOT);
  const toyInfo = BattleFormationModule.Ins.getTeamGear(1, firstHero).toy!;
  // The hero's normal gear stays empty, because the toy was only put on in the team.
  expect([toyInfo.code, toyWornBy(firstHero), game.isOpen('BattleFormationArtifactSelectView')]).toEqual([
    ROBOT,
    undefined,
    false,
  ]);
  await openView('ToyDetailView', { toyInfo, heroUUid: firstHero, teamId: 1 });
  expect(findInView(ToyDetailView, 'upStarBtn').active).toBe(false);
  // For a toy that the hero wears in the team, this button takes it off.
  await game.tapAndWait(findInView(ToyDetailView, 'wearBtn'));
  expect([BattleFormationModule.Ins.getTeamGear(1, firstHero).toy, game.isOpen('ToyDetailView')]).toEqual([
    undefined,
    false,
  ]);
});

test.each([
  ['made for any hero, not worn', ROBOT, '', false],
  ['for everybody, worn', ROBOT, 'other', true],
  ['made for one hero, worn by another one', DISC, 'other', false],
  ['made for one hero, worn by this hero', DISC, 'friend', true],
])('knows whether the exclusive part of a toy is active: %s', (_, code, wearer, isActive) => {
  const { exType } = HeroArtifactLO.get(DISC)!;
  // A toy names its hero by `subType`, not by code, so the test searches the table for a hero that
  // matches.
  const intendedHeroCode = HeroLO.store.find(({ subType }) => subType === exType)!.code;
  HeroModule.Ins.addHero({ uuid: 'friend', code: intendedHeroCode });
  HeroModule.Ins.addHero({ uuid: 'other', code: HeroLO.store.find(({ subType }) => subType !== exType)!.code });
  const toyInfo = { uuid: 'toy', code, heroUuid: wearer };
  expect(isExclusivePartActive({ toyInfo })).toBe(isActive);
  expect(isExclusivePartActive({ isHandBook: true, toyCode: code })).toBe(true);
  // In a battle team, only the team's own gear counts, even if another hero wears the toy outside the team.
  BattleFormationModule.Ins.updateTeam({ teamId: 1, gear: toList([{ heroUuid: 'friend', artifactUuid: 'toy' }]) });
  // The team's gear names only `friend`, so the result is the same for each `wearer` above, which
  // only sets the toy's record outside the team.
  expect(isExclusivePartActive({ toyInfo, teamId: 1, heroUUid: 'friend' })).toBe(true);
  expect(isExclusivePartActive({ toyInfo, teamId: 1, heroUUid: 'other' })).toBe(false);
});

const TWO_ATTRIBUTES = '[[6,1000],[5,500]]';
const SKILL_TEXTS = '[["咬合力","惊人"]]';

// The numbers are the expected rows among the main and the exclusive attributes. The stub has two
// main attributes, and the disc's own row has one exclusive attribute. A text adds one row to one
// of the lists: 2 + 1 = 3 main rows if the toy suits any hero, or 1 + 1 = 2 exclusive rows if it
// was made for one.
test.each([
  [
    'made for any hero: its texts are listed with the main attributes',
    { exType: 0, exSkillDesc: SKILL_TEXTS },
    3,
    1,
    false,
  ],
  ['made for one hero: its texts are listed with the exclusive attributes', { exSkillDesc: SKILL_TEXTS }, 2, 2, false],
  ['without exclusive attributes: its texts are hidden', { exAttr: '', exSkillDesc: SKILL_TEXTS }, 2, 0, false],
  ['with an unknown skill', { exSkill: '[1]' }, 2, 1, false],
  ['with its own skill', {}, 2, 1, true],
])('shows the attributes and skill of a toy %s', async (_, change, mainRowCount, specialRowCount, hasSkill) => {
  // Creates a row that inherits the disc's columns and overrides some of them. Passing descriptors
  // defines own properties, which also works where the inherited column is a getter and an
  // assignment would not. `code` comes last, so no case can change it.
  const changes = Object.getOwnPropertyDescriptors({ baseAttr: TWO_ATTRIBUTES, ...change, code: 1 });
  restoreRows = stubRows(HeroArtifactLO.store, [[1, Object.create(HeroArtifactLO.get(DISC)!, changes)]]);
  await openView('ToyDetailView', { isHandBook: true, toyCode: 1 });
  const getRowsIn = (name: string) => {
    const listNode = findInView(ToyDetailView, name);
    // A hidden list counts as empty, whatever data it holds.
    return listNode.active ? listNode.getComponent(ListView)!.dataProvider.length : 0;
  };
  expect([getRowsIn('mainList'), getRowsIn('specialList'), findInView(ToyDetailView, 'skill').active]).toEqual([
    ...[mainRowCount, specialRowCount, hasSkill],
  ]);
  // The heading and each row are 50 high, so two rows give 150 and three give 200.
  expect(findInView(ToyDetailView, 'mainProperty').height).toBe(100 + 50 * (mainRowCount - 1));
  expect(findInView(ToyDetailView, 'buttons').active, "no buttons for a toy that the player doesn't own").toBe(false);
});

// Two more rows make the bear's certificate 80 higher. The duck's is lower with the same four
// rows, so the height depends on the toy as well as on the count.
test.each([
  [2, BEAR, 600],
  [4, BEAR, 680],
  [4, DUCK, 500],
])('the certificate is high enough for %i attributes of toy %i', async (count, code, height) => {
  const mainList = Array.from({ length: count }, () => ({ lbName: '生命', lbCurNUm: '1', lbupNUm: '2' }));
  await openView('ToyUpStarSuccessView', { toyInfo: { code }, mainList });
  expect(findInView(ToyUpStarSuccessView, 'bg1').height).toBe(height);
});
