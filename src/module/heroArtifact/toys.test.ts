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
import { progress } from '#sandbox/features/campaign/progress';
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
import { isExclusiveOn } from './toyDetails';
import { toyGetView } from './toyGetView';

const [ROBOT, BEAR, KITE, DISC, DUCK] = [60101, 60401, 60501, 60701, 61001];
const YARN = 30000110;
const toys = (code: number, num: number): EntityTriple => [Entity.EEntityTypeHeroArtifact, code, num];

let game: FeatureHarness;
let takeBack = () => {};

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    progress(player).sectionId = 100;
    grant(player, [toys(ROBOT, 1), toys(BEAR, 3), toys(DISC, 1), toys(DUCK, 1), [Entity.EEntityTypeItem, YARN, 100]]);
  });
  await game.waitUntilIdle();
});
afterEach(() => {
  takeBack();
  takeBack = () => {};
  game.end();
});

const heroes = () => HeroModule.Ins.heroList.map(({ uuid = '' }) => uuid);
const wornBy = (hero: string) => HeroArtifactModule.Ins.getHeroArtifact(hero)?.code;
const stackOf = (code: number) =>
  HeroArtifactModule.Ins.artifactList.find((toy) => toy.code === code && !toy.heroUuid)!;

async function open(view: string, data: object): Promise<void> {
  JumpMgr.Ins.jumpTo(view, data);
  await game.untilOpen(view);
  await game.waitUntilIdle();
}

const inView = (view: Class<View>, name: string) => UIMgr.Ins.getView(view)!.getElm(name)!;
const list = () => game.find('toys').getComponent(ScrollerListComponent)!;
const choices = () => list().dataProvider as ToyChoice[];

async function take(code: number): Promise<void> {
  const place = choices().findIndex(({ toyInfo }) => toyInfo.code === code);
  await game.tapAndWait(list().getItemByIndex(place)!.find('wearBtn')!);
}

test('toys that help the hero most come first and worn ones last, and one tap takes a toy over', async () => {
  const [ann, bea] = heroes();
  await open('ToySelectView', { heroUuid: ann });
  const gains = choices().map(({ gain }) => gain);
  expect(gains).toEqual([...gains].sort((a, b) => b - a));
  expect(gains.at(-1)).toBeGreaterThan(0);
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  await take(ROBOT);
  expect(playSound).toHaveBeenCalledWith(AudioConfig.Equip);
  expect([wornBy(ann), game.isOpen('ToySelectView')]).toEqual([ROBOT, false]);

  await open('ToySelectView', { heroUuid: bea });
  expect(choices().map(({ holder }) => holder)).toEqual(['', '', '', ann]);
  const friends = choices().filter(({ isMadeForHero }) => isMadeForHero);
  const kind = HeroLO.get(HeroModule.Ins.getHero(bea)!.code!)!.subType;
  expect(friends.every(({ toyInfo }) => HeroArtifactLO.get(toyInfo.code!)!.exType === kind)).toBe(true);
  await take(ROBOT);
  expect([wornBy(ann), wornBy(bea)]).toEqual([undefined, ROBOT]);
  expect(game.errors).toEqual([]);
});

test("a star is celebrated, even if the toy's new state arrives before the answer", async () => {
  await open('ToyDetailView', { toyInfo: stackOf(BEAR) });
  await game.tapAndWait(inView(ToyDetailView, 'upStarBtn'));
  // With its first star, the toy has left its stack.
  await game.tapAndWait(inView(ToyUpStarView, 'upStarBtn'));
  await game.tapAndWait('closeNode');
  const onTheirWay: (() => void)[] = [];
  game.network.later = (step) => void onTheirWay.push(step);
  game.tap(inView(ToyUpStarView, 'upStarBtn'));
  for (let step = onTheirWay.shift(); step; step = onTheirWay.shift()) {
    step();
    game.step(0.05);
  }
  await game.untilOpen('ToyUpStarSuccessView');
});

test('a star costs a copy that is neither the toy itself nor worn, and is celebrated', async () => {
  const costs = () => game.find('costList').getComponent(ListView)!.dataProvider as { owned?: number }[];
  const owned = () => HeroArtifactModule.Ins.artifactList.filter(({ code = 0 }) => code >= BEAR && code < BEAR + 9);
  await open('ToyDetailView', { toyInfo: stackOf(BEAR) });
  await game.tapAndWait(inView(ToyDetailView, 'upStarBtn'));
  expect(costs()[0].owned).toBe(2);
  await game.tapAndWait(inView(ToyUpStarView, 'upStarBtn'));
  expect(game.isOpen('ToyUpStarSuccessView')).toBe(true);
  expect(owned().map(({ code, num }) => [code, num])).toEqual([
    [BEAR, 1],
    [BEAR + 1, 1],
  ]);
  await game.tapAndWait('closeNode');

  // Without an answer, only the server knows whether the toy got its star. The page closes, so that the player can't
  // pay twice.
  expect(costs()[0].owned, 'the page shows the upgraded toy').toBe(1);
  game.network.isStalled = true;
  game.tap(inView(ToyUpStarView, 'upStarBtn'));
  game.network.cut();
  game.network.isStalled = false;
  await game.until('the page has closed', () => !game.isOpen('ToyUpStarView'));
  game.connect();
  await game.waitUntilIdle();
  expect([owned().length, BagModule.Ins.getItemNumByID(YARN)]).toEqual([2, 90]);
  expect(game.errors).toEqual([]);
});

test('copies of toys may be at any position of the cost, and are counted when they arrive while the page is open', async () => {
  const costs = JSON.stringify([[Entity.EEntityTypeItem, YARN, 10], toys(ROBOT, 2), toys(BEAR, 2)]);
  const price = vi.spyOn(HeroArtifactLO.get(BEAR)!, 'costs', 'get').mockReturnValue(costs);
  await open('ToyDetailView', { toyInfo: stackOf(BEAR) });
  await game.tapAndWait(inView(ToyDetailView, 'upStarBtn'));
  const owned = () =>
    (game.find('costList').getComponent(ListView)!.dataProvider as CostEntry[]).map(({ owned }) => owned);
  expect(owned()).toEqual([undefined, 1, 2]);
  await game.tapAndWait(inView(ToyUpStarView, 'upStarBtn'));
  expect([game.isOpen('ItemDetailView'), game.isOpen('ToyUpStarSuccessView')]).toEqual([true, false]);
  UIMgr.Ins.close('ItemDetailView');

  grant(game.player, [toys(ROBOT, 1)]);
  HeroArtifactModule.Ins.updateArtifactByList([{ ...stackOf(ROBOT), num: 2 }]);
  await game.waitUntilIdle();
  expect(owned()).toEqual([undefined, 2, 2]);
  await game.tapAndWait(inView(ToyUpStarView, 'upStarBtn'));
  expect(game.isOpen('ToyUpStarSuccessView')).toBe(true);
  expect(HeroArtifactModule.Ins.countFree(ROBOT)).toBe(0);
  price.mockRestore();
});

test('only the first toy of a kind is presented', async () => {
  const greeted: string[] = [];
  UIMgr.Ins.addListener(UIEventType.Open, (_, [name]) => name === 'toyGetView' && greeted.push(name));
  for (const count of [2, 1]) {
    const rewards = [toys(KITE, count), toys(BEAR, 1)];
    game.player.world.transact(() => grant(game.player, rewards));
    game.step();
    const entityList = EntityDataLoader.Ins.getRewardList(rewards.map(([type, code, num]) => ({ type, code, num })));
    JumpMgr.Ins.jumpTo('CommonRewardView', { entityList });
    await game.waitUntilIdle();
    game.step(2);
    await game.waitUntilIdle();
    if (game.isOpen('toyGetView')) await game.tapAndWait(inView(toyGetView, 'closeBtn'));
    UIMgr.Ins.close('CommonRewardView');
    await game.waitUntilIdle();
  }
  expect(greeted).toHaveLength(1);
  expect(game.errors).toEqual([]);
});

test('a battle team has its own toys', async () => {
  const [ann] = heroes();
  BattleFormationModule.Ins.changeTeam(1, [{ pos: 1, uuid: ann }]);
  await game.waitUntilIdle();
  await open('BattleFormationArtifactSelectView', { heroUuid: ann, teamId: 1 });
  await take(ROBOT);
  const toyInfo = BattleFormationModule.Ins.getTeamGear(1, ann).toy!;
  expect([toyInfo.code, wornBy(ann), game.isOpen('BattleFormationArtifactSelectView')]).toEqual([
    ROBOT,
    undefined,
    false,
  ]);
  await open('ToyDetailView', { toyInfo, heroUUid: ann, teamId: 1 });
  expect(inView(ToyDetailView, 'upStarBtn').active).toBe(false);
  await game.tapAndWait(inView(ToyDetailView, 'wearBtn'));
  expect([BattleFormationModule.Ins.getTeamGear(1, ann).toy, game.isOpen('ToyDetailView')]).toEqual([undefined, false]);
});

test.each([
  ['made for any hero, not worn', ROBOT, '', false],
  ['for everybody, worn', ROBOT, 'other', true],
  ['made for one hero, worn by another one', DISC, 'other', false],
  ['made for one hero, worn by this hero', DISC, 'friend', true],
])('knows whether the exclusive part of a toy is active: %s', (_, code, wearer, isOn) => {
  const { exType } = HeroArtifactLO.get(DISC)!;
  const friend = HeroLO.store.find(({ subType }) => subType === exType)!.code;
  HeroModule.Ins.addHero({ uuid: 'friend', code: friend });
  HeroModule.Ins.addHero({ uuid: 'other', code: HeroLO.store.find(({ subType }) => subType !== exType)!.code });
  const toyInfo = { uuid: 'toy', code, heroUuid: wearer };
  expect(isExclusiveOn({ toyInfo })).toBe(isOn);
  expect(isExclusiveOn({ isHandBook: true, toyCode: code })).toBe(true);
  // Outside the team, another hero may wear the toy. For a team, only its own gear counts.
  BattleFormationModule.Ins.updateTeam({ teamId: 1, gear: toList([{ heroUuid: 'friend', artifactUuid: 'toy' }]) });
  expect(isExclusiveOn({ toyInfo, teamId: 1, heroUUid: 'friend' })).toBe(true);
  expect(isExclusiveOn({ toyInfo, teamId: 1, heroUUid: 'other' })).toBe(false);
});

const twoAttributes = '[[6,1000],[5,500]]';
const words = '[["咬合力","惊人"]]';

test.each([
  ['made for any hero: its texts are listed with the main attributes', { exType: 0, exSkillDesc: words }, 3, 1, false],
  ['made for one hero: its texts are listed with the exclusive attributes', { exSkillDesc: words }, 2, 2, false],
  ['without exclusive attributes: its texts are hidden', { exAttr: '', exSkillDesc: words }, 2, 0, false],
  ['with an unknown skill', { exSkill: '[1]' }, 2, 1, false],
  ['with its own skill', {}, 2, 1, true],
])('shows the attributes and skill of a toy %s', async (_, change, main, special, hasSkill) => {
  const changes = Object.getOwnPropertyDescriptors({ baseAttr: twoAttributes, ...change, code: 1 });
  takeBack = stubRows(HeroArtifactLO.store, [[1, Object.create(HeroArtifactLO.get(DISC)!, changes)]]);
  await open('ToyDetailView', { isHandBook: true, toyCode: 1 });
  const rowsIn = (name: string) => {
    const block = inView(ToyDetailView, name);
    return block.active ? block.getComponent(ListView)!.dataProvider.length : 0;
  };
  expect([rowsIn('mainList'), rowsIn('specialList'), inView(ToyDetailView, 'skill').active]).toEqual([
    ...[main, special, hasSkill],
  ]);
  expect(inView(ToyDetailView, 'mainProperty').height).toBe(100 + 50 * (main - 1));
  expect(inView(ToyDetailView, 'buttons').active, "no buttons for a toy that the player doesn't own").toBe(false);
});

test.each([
  [2, BEAR, 600],
  [4, BEAR, 680],
  [4, DUCK, 500],
])('the certificate is high enough for %i attributes of toy %i', async (count, code, height) => {
  const mainList = Array.from({ length: count }, () => ({ lbName: '生命', lbCurNUm: '1', lbupNUm: '2' }));
  await open('ToyUpStarSuccessView', { toyInfo: { code }, mainList });
  expect(inView(ToyUpStarSuccessView, 'bg1').height).toBe(height);
});
