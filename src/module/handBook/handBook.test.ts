/*
 * Plays the handbook through its real view against a sandbox player, and checks claims, score
 * rewards, stamp colours, star rows and locked categories. A fresh harness with the main view
 * already open precedes each test. The helpers find nodes by their layout names, tap them and wait
 * until the game is idle, because the model and the view are only worth reading after the reply
 * has been handled. Tests that change the sandbox player directly must enter the game again or
 * push a message before they look at the client.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroHistoryListP_Hero_S2C } from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { recordOwnedHero } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { HeroModule } from '../hero/HeroModule';
import { WalletModule } from '../wallet/WalletModule';
import type { HandBookItemComp } from './album/HandBookItemComp';
import { HandBookType } from './categories';
import { estimateStrength } from './detail/heroAttributes';
import { HandBookMainView } from './HandBookMainView';

let game: FeatureHarness;

beforeEach(async () => {
  // The player gets a late campaign section so that the categories are open, and one item each for
  // the toy, relic and hero skin categories. Heroes need no grant, since the player starts with
  // some.
  game = createFeatureHarness((player) => {
    campaignState(player).sectionId = 100;
    grant(player, [
      [Entity.EEntityTypeHeroArtifact, 60101, 1],
      [Entity.EEntityTypeMagical, 80004, 1],
      [Entity.EEntityTypeDerma, 130001, 1],
    ]);
  });
  await openHandbook();
});
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

async function openHandbook(): Promise<void> {
  UIMgr.Ins.open(HandBookMainView, UILayerType.View);
  await game.waitUntilIdle();
}

/**
 * Both non-null assertions make a test fail at once if the list or the item is absent.
 */
const listItemAt = (list: string, index: number) =>
  game.find(list).getComponent(ScrollerListComponent)!.getItemByIndex(index)!;
const score = () => HeroModule.Ins.handbook.score;
const getDiamonds = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond);

/** Visible stamps with points to claim. */
function findClaimableStamps(): HandBookItemComp[] {
  // Takes the components that the list shows at the moment, so entries outside the visible part
  // are not found. A component may be without data, hence the check before its red point is read.
  const stamps = game.find('entries').getComponent(ScrollerListComponent)!.shownComponents as HandBookItemComp[];
  return stamps.filter(({ data, redPoint }) => data && redPoint!.opacity > 0);
}

async function chooseCategory(type: HandBookType): Promise<void> {
  // The category's enum value doubles as its index in the list, so the order of the buttons has to
  // match HandBookType.
  game.tap(listItemAt('types', type));
  await game.waitUntilIdle();
}

async function claimAll(): Promise<void> {
  // Searches again after every claim, because a claim changes which stamps still have a red point.
  // The loop ends when the first element of the result is undefined.
  for (let [stamp] = findClaimableStamps(); stamp; [stamp] = findClaimableStamps()) {
    game.tap(stamp.btnGet!.node);
    await game.waitUntilIdle();
  }
}

test('each item that the player has ever owned pays its points once, and the score pays its rewards', async () => {
  const gainedPoints: number[] = [];
  for (const type of [HandBookType.Hero, HandBookType.Artifact, HandBookType.Skin, HandBookType.Magic]) {
    await chooseCategory(type);
    // The score accumulates over the categories, so the gain of one category is the difference
    // before and after its claims.
    const before = score();
    await claimAll();
    gainedPoints.push(score() - before);
  }
  // Points for the initial heroes, a toy, a skin of a hero and one of the leader, and a relic.
  expect(gainedPoints).toEqual([7, 7, 20, 5]);

  const diamondsBefore = getDiamonds();
  // The score is now 7 + 7 + 20 + 5 = 39. One tap collects every reward reached so far, here two
  // of them, which is why lastRewardId becomes 2 and the diamonds grow by 60 + 80.
  game.tap(game.find('up_part').find('btnGet')!);
  await game.waitUntilOpen('CommonRewardView');
  expect(HeroModule.Ins.handbook.lastRewardId).toBe(2);

  // Entering again checks that score, claimed rewards and claimed stamps outlast the session and
  // that nothing can be claimed a second time.
  game.enter();
  await openHandbook();
  expect(getDiamonds() - diamondsBefore).toBe(60 + 80);
  expect([score(), HeroModule.Ins.handbook.claimableRewards, findClaimableStamps()]).toEqual([39, [], []]);
  expect(game.errors).toEqual([]);
});

test('a claim that was lost with the connection can be repeated, and pays only once', async () => {
  const [stamp] = findClaimableStamps();
  const { code } = stamp.data!;
  game.tap(stamp.btnGet!.node);
  // Breaks the connection right after the tap, before the test has waited for any reply. The code
  // was read beforehand, so the later check concerns the same item even if the stamp shows
  // something else by then.
  game.network.breakConnections();
  await game.waitUntilIdle();
  game.connect();
  await game.waitUntilIdle();
  game.tap(stamp.btnGet!.node);
  await game.waitUntilIdle();
  expect(HeroModule.Ins.handbook.isClaimed(code)).toBe(true);
  // Compares the score after a new entry, so the result does not rest on what the client counted
  // during the interrupted claim. A total of 2 is one payment; a double one would give more.
  game.enter();
  expect(score()).toBe(2);
});

test('a stamp is black until its first point is claimed, then shows the star to claim next', async () => {
  const [stamp] = findClaimableStamps();
  // A function rather than a value, because the same stamp is read again after each step.
  const getColors = () => [stamp.hero_icon!.node.color, stamp.hero_iconBg!.color, stamp.grayEffect!.enabled];
  expect(getColors()).toEqual([0, 0x5d5d5d, true]);
  game.tap(stamp.btnGet!.node);
  await game.waitUntilIdle();
  expect(getColors()).toEqual([0xffffff, 0x82bb48, false]);
  // With the only owned star claimed, the button turns grey although the stamp itself is now
  // coloured.
  expect(stamp.btnGrayEffect!.enabled).toBe(true);
  const { code = 0 } = stamp.data!;
  const stars = [code + 1, code + 2];
  // The sandbox has to know the new stars to accept a claim, and the push tells the client about
  // the same codes. Consecutive codes stand for consecutive stars of this hero.
  for (const star of stars) recordOwnedHero(game.player, star);
  game.player.push(HeroHistoryListP_Hero_S2C, { historyList: stars.map((star) => ({ code: star })) });
  await game.waitUntilIdle();
  // The stamp moves on to the lowest unclaimed star, code + 1, and keeps its colours because the
  // first point has been claimed.
  expect([stamp.data!.code, stamp.btnGrayEffect!.enabled, getColors()[2]]).toEqual([code + 1, false, false]);
  game.tap(stamp.btnGet!.node);
  await game.waitUntil('one tap claims both stars', () =>
    stars.every((star) => HeroModule.Ins.handbook.isClaimed(star)),
  );
});

// Cases around the change of star kind: with isNext, 3 stars light 4, but 5 stars wrap around to 1
// special star instead of lighting a sixth. At 19 and 20 stars the row lights 4 and 5, and 20 also
// shifts the row and swaps the picture of the empty stars.
test.each([
  { stars: 3, isNext: false, lit: 3, isSpecial: false },
  { stars: 3, isNext: true, lit: 4, isSpecial: false },
  { stars: 5, isNext: false, lit: 5, isSpecial: false },
  { stars: 5, isNext: true, lit: 1, isSpecial: true },
  { stars: 19, isNext: false, lit: 4, isSpecial: false, x: -66.624 },
  { stars: 20, isNext: false, lit: 5, isSpecial: false, x: -86.624, empty: 'dxxhei' },
])(
  '$stars stars, one more to claim: $isNext',
  ({ stars, isNext, lit, isSpecial, x = -66.624, empty = 'xingxing3' }) => {
    // Borrows the star row of a visible stamp and sets its data directly, so no hero with that
    // many stars is needed.
    const row = findClaimableStamps()[0].heroStarNew!;
    row.setData(stars, true, false, isNext);
    expect(row.stars.filter(({ node }) => node.active)).toHaveLength(lit);
    expect([row.isSpecial, row.normalStarLevelNode!.x]).toEqual([isSpecial, x]);
    expect(row.emptyStars[0].source).toContain(empty);
  },
);

test('a locked category says when it opens; tapping the chosen category changes nothing', async () => {
  // The view was opened with section 100, so the lower section takes effect only after entering
  // and opening again.
  campaignState(game.player).sectionId = 1;
  game.enter();
  await openHandbook();
  const list = game.find('entries').getComponent(ScrollerListComponent)!;
  const entries = list.dataProvider;
  await chooseCategory(HandBookType.Hero);
  // toBe compares identity: a rebuilt list with equal entries would fail, which proves that the
  // tap did not refresh anything.
  expect(list.dataProvider).toBe(entries);
  await chooseCategory(HandBookType.Magic);
  expect(list.dataProvider).toEqual([]);
  expect(game.find('list_empty').find('text')!.getComponent(Label)!.string).toContain('48');
});

test('the strength of a hero is estimated by its attack, life and defence', () => {
  // Speed is as large as attack, so giving it a weight would change the sum. The expected number
  // depends on STRENGTH_WEIGHTS and has to follow changes there.
  const attributes = [
    [Attr.Atk, 100_000],
    [Attr.Life, 1_000_000],
    [Attr.Defence, 100_000],
    [Attr.Speed, 100_000],
  ] as const;
  expect(estimateStrength(attributes)).toBe(3860);
});
