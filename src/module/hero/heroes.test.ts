/*
 * Plays hero features through the client's proxies against a sandbox server and checks both sides.
 * Every test starts a new game with the same granted items and takes the hero at the first
 * position as its subject. Requests are queued until the network delivers them, so `sendRequest`
 * sends, delivers and collects the messages in one step. Most tests compare levels, positions or
 * gold before and after, and several finish by comparing all heroes with the server's.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { getPriceBetween } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { EntityTriple } from '#config/schema/entities';
import { HeroLO } from '#config/tables/hero';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import {
  HeroPutOnInfoP_Hero_S2C,
  HeroPutDownType_Hero_Enum as PutDown,
  SingleHeroInfoP_Hero_S2C,
} from '#proxy/HeroProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { toHeroInfo } from '#sandbox/features/heroes/hero';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { findHero } from '#sandbox/features/heroes/rosterOf';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { attributesOfHero } from '../common/hero/heroDisplay';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { PlayerModule } from '../player/PlayerModule';
import { SummonerModule } from '../summoner/SummonerModule';
import { SummonerProxy } from '../summoner/SummonerProxy';
import { WalletModule } from '../wallet/WalletModule';
import { HeroModule } from './HeroModule';
import { HeroProxy } from './HeroProxy';

/**
 * The amounts are ample, so that a refusal in these tests comes from a rule and not from a lack of
 * materials.
 */
const STARTING_ITEMS: EntityTriple[] = [
  [1, Money.EPropertyTypeGold, 1_000_000],
  ...[101, 104, 105, 106].map((code): EntityTriple => [3, 30000000 + code, 500]),
  [3, 31000001, 2000],
  [4, 41000501, 1],
];

let game: FeatureHarness;
let uuid: string;

beforeEach(() => {
  game = createFeatureHarness((player) => grant(player, STARTING_ITEMS));
  // Read only after the harness has started, because the formation belongs to the new game.
  uuid = HeroModule.Ins.uuidListOnPos[0];
});
afterEach(() => game.end());

/**
 * Looks the record up anew on each call. An update replaces the record, so one kept in a variable
 * stays at its old values, which the tests use for comparisons.
 */
const hero = () => HeroModule.Ins.getHero(uuid)!;
const getOwnedGold = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const errorMessagesOf = (code: ErrorCode) => [errorTexts[code]];

/** Sends a request, waits for the answer and returns the messages that the player sees. */
function sendRequest(send: (heroes: HeroProxy) => void): string[] {
  send(HeroProxy.Ins);
  game.network.deliver();
  // `splice(0)` returns the messages and empties the list, so the next call reports only its own.
  return game.shownMessages.splice(0);
}

/** Compares the client's heroes with the server's. Heroes outside the formation are only current after a request. */
function expectSameAsServer(): void {
  // A hero with position 0 or none is in reserve. Their details are requested and delivered before
  // the comparison, which also checks the order of the list.
  const reserveHeroes = HeroModule.Ins.heroList.filter(({ pos }) => !pos);
  HeroModule.Ins.getLastestHeroInfo(reserveHeroes.map((each) => each.uuid!));
  game.network.deliver();
  const summaryOf = ({ uuid, code, level, pos, fightCap }: Hero) => [uuid, code, level, pos, fightCap];
  expect(HeroModule.Ins.heroList.map(summaryOf)).toEqual(
    toHeroInfo(game.player).heroList.map(({ attr, ...each }) => summaryOf(each)),
  );
}

test('an upgrade costs the shown price once, and makes the hero and the formation stronger', () => {
  const [before, goldBefore, fightCapBefore] = [hero(), getOwnedGold(), PlayerModule.Ins.playerInfo!.fightCap!];
  // The gold is enough to reach the given limit of 20 in one step: from level 1, that makes 19
  // levels.
  const { upLevel, cost } = HeroUtils.getNextStep(before, 20, (price) => EntityDataLoader.Ins.checkEnough(price));
  expect(upLevel).toBe(19);
  // The request names the level to reach, so the repeated one asks for level 20 again. It must
  // neither show an error nor charge a second time.
  const upgrade = () => sendRequest((heroes) => heroes.HeroUpGradeRequest({ uuid, level: 1 + upLevel }));
  expect([upgrade(), upgrade()], 'a double tap').toEqual([[], []]);
  expect([hero().level, goldBefore - getOwnedGold()]).toEqual([20, cost[0][2]]);
  expect(before.level, 'the old record is unchanged').toBe(1);
  // Only this hero has changed, so the player's total strength must grow by exactly the hero's
  // gain.
  expect(PlayerModule.Ins.playerInfo!.fightCap! - fightCapBefore).toBe(hero().fightCap! - before.fightCap!);

  // The hero is at level 20 but the leader hasn't risen yet, so the new rank is refused.
  expect(sendRequest((heroes) => heroes.HeroUpSectionRequest({ uuid, sectionLevel: 1 }))).toEqual(
    errorMessagesOf(ErrorCode.Capped),
  );
  // Sets the leader's level directly on the server, then asks for the leader's promotion. That
  // request is still waiting when the hero's is sent, and `sendRequest` delivers both.
  Object.assign(summonerOf(game.player), { level: 20 });
  SummonerProxy.Ins.UpSectionSummonerRequest();
  expect(sendRequest((heroes) => heroes.HeroUpSectionRequest({ uuid, sectionLevel: 1 }))).toEqual([]);
  expect([hero().sectionLevel, SummonerModule.Ins.maxHeroLevel]).toEqual([1, SummonerUtils.getMaxLevel(1)]);
  expectSameAsServer();
});

test('stars and awakenings change code, skills and attributes, and earlier hero codes are remembered', () => {
  const first = hero().code!;
  const raiseStar = (starLevel: number) => sendRequest((heroes) => heroes.HeroUpStarRequest({ uuid, starLevel }));
  // The hero starts with one star, and each request may add only one.
  expect(raiseStar(3), 'two stars at once are refused').toEqual(errorMessagesOf(ErrorCode.Capped));
  for (let stars = 2; stars <= 5; stars++) expect(raiseStar(stars)).toEqual([]);
  // Each star raises the hero's code by one, so four more stars lead to `first + 4`. The codes
  // passed on the way, such as `first + 3` at four stars, count as history, while `first + 5` was
  // never reached.
  expect([hero().starLevel, hero().code]).toEqual([5, first + 4]);
  expect([first, first + 3, first + 5].map((code) => HeroModule.Ins.containsHeroInHistroy(code))).toEqual([
    true,
    true,
    false,
  ]);
  const attack = attributesOfHero(hero())[1]!;
  expect(sendRequest((heroes) => heroes.AwakeHeroRequest({ uuid, awakeLevel: 1 }))).toEqual([]);
  expect(attributesOfHero(hero())[1]).toBeGreaterThan(attack);
  expect(
    sendRequest((heroes) => heroes.AwakeHeroRequest({ uuid, awakeLevel: 2 })),
    'the second awakening needs more stars',
  ).toEqual(errorMessagesOf(ErrorCode.Capped));
  expectSameAsServer();
});

test('heroes change positions, pass on their level and are reset without any loss', () => {
  // Position numbers start at 1 while the list starts at index 0, so a, b and c stand at positions
  // 1, 2 and 3.
  const [a, b, c] = HeroModule.Ins.uuidListOnPos;
  const reserveHero = HeroModule.Ins.heroList.find(({ pos }) => !pos)!.uuid!;
  sendRequest((heroes) => heroes.HeroPutOnRequest({ uuid: reserveHero, pos: 2 }));
  expect(HeroModule.Ins.uuidListOnPos, 'the reserve hero replaces the one at position 2').toEqual([
    a,
    reserveHero,
    c,
    '',
    '',
  ]);
  sendRequest((heroes) => heroes.HeroPutOnRequest({ uuid: a, pos: 5 }));
  // A formation request replaces all positions. The two heroes it doesn't name leave, b returns to
  // position 1, and a moves from 5 to 4.
  sendRequest((heroes) =>
    heroes.HeroChangeFormationRequest({
      slots: [
        { pos: 1, uuid: b },
        { pos: 4, uuid: a },
      ],
    }),
  );
  expect(HeroModule.Ins.uuidListOnPos).toEqual([b, '', '', a, '']);
  sendRequest((heroes) => heroes.HeroPutDownRequest({ uuid: b }));
  // With b gone, a is alone in the formation, and the last hero may not leave without an heir.
  expect(sendRequest((heroes) => heroes.HeroPutDownRequest({ uuid: a }))).toEqual(errorMessagesOf(ErrorCode.LastHero));

  const goldBefore = getOwnedGold();
  sendRequest((heroes) => heroes.HeroUpGradeRequest({ uuid: a, level: 9 }));
  // With an heir, even the last hero can leave: c takes over level 9 and position 4, and a drops
  // to level 1.
  sendRequest((heroes) => heroes.HeroPutDownRequest({ uuid: a, type: PutDown.Inherit, heirUuid: c }));
  const getLevels = () => [a, c].map((each) => HeroModule.Ins.getHero(each)!.level);
  expect([getLevels(), HeroModule.Ins.uuidListOnPos]).toEqual([
    [1, 9],
    ['', '', '', c, ''],
  ]);
  sendRequest((heroes) => heroes.HeroRollbackRequest({ uuid: c }));
  // Resetting c pays back what was spent on a, because the cost moved on together with the level.
  // The gold is therefore the same as before the upgrade.
  expect([getLevels(), getOwnedGold()]).toEqual([[1, 1], goldBefore]);
  expectSameAsServer();
});

test('accepts pushes of a single hero, or of positions alone, as other servers send them', () => {
  const [a, b] = HeroModule.Ins.uuidListOnPos;
  const [first] = toHeroInfo(game.player).heroList;
  // The changed level exists only in the pushed copy, so the client can have got the 7 from
  // nowhere but this message.
  game.player.push(SingleHeroInfoP_Hero_S2C, { hero: { ...first, level: 7 } });
  // Names a alone, so the heroes that aren't listed must lose their positions, as b does below.
  game.player.push(HeroPutOnInfoP_Hero_S2C, { slots: [{ pos: 4, uuid: a }] });
  game.network.deliver();
  expect([hero().level, HeroModule.Ins.uuidListOnPos]).toEqual([7, ['', '', '', a, '']]);
  expect(HeroModule.Ins.getHero(b)?.pos).toBe(0);
});

test('removing one of two heroes of the same kind keeps the other one', () => {
  const { code = 0 } = hero();
  const { subType } = HeroLO.get(code)!;
  // The twin shares its code, and so its subtype, with the first hero. Removing it must not remove
  // the remaining hero from the lookup by subtype.
  HeroModule.Ins.addHero({ uuid: 'twin', code });
  HeroModule.Ins.removeHeroes(['twin']);
  expect(HeroModule.Ins.getHeroBySubType(subType)).toBe(hero());
  HeroModule.Ins.removeHeroes([uuid]);
  expect(HeroModule.Ins.hasHeroBySubType(subType)).toBe(false);
});

test('after a refusal or a lost connection, the player can try again and pays once', () => {
  const requestResults: unknown[] = [];
  const onEnd: OnEnd = (failure) => requestResults.push(failure);
  const goldBefore = getOwnedGold();
  // The network is stalled before the request, so no answer arrives until the connection breaks.
  // `onEnd` must still be called, and exactly once, or the button that waits for it would stay
  // locked.
  game.network.isStalled = true;
  HeroProxy.Ins.HeroUpGradeRequest({ uuid, level: 5 }, [], onEnd);
  game.network.deliver();
  game.network.breakConnections();
  expect(requestResults).toHaveLength(1);
  game.network.isStalled = false;
  game.enter();
  // After entering again, the client must agree with the server on whether the lost upgrade took
  // effect. In either case, the total at the end may only be the price of one upgrade from level 1
  // to 5.
  expect(findHero(game.player, uuid).level).toBe(hero().level);
  sendRequest((heroes) => heroes.HeroUpGradeRequest({ uuid, level: 5 }, [], onEnd));
  const [[, , price]] = getPriceBetween(1, 5, HeroUtils.getHeroLevelCfgCost);
  expect([hero().level, goldBefore - getOwnedGold()]).toEqual([5, price]);
});
