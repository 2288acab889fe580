/*
 * Tests the gear features through the same request handlers that the client reaches, against a
 * server with an in-memory store. Each test starts with a newly opened account and the same few
 * stacks of gear, sends requests with ask, and then reads the inventories or hero strengths to see
 * what changed. The expected counts follow from the granted stacks, so changing a grant means
 * changing the numbers in the tests.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { getNextToy } from '#config/growth/gear/toys';
import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import * as BattleFormation from '#proxy/BattleFormationProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import * as Equip from '#proxy/EquipProto';
import * as Toy from '#proxy/HeroArtifactProto';
import { HeroPutDown_Hero_C2S } from '#proxy/HeroProto';
import * as Magical from '#proxy/MagicalProto';
import * as Rune from '#proxy/RuneProto';
import { amountOf, type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { findRequest } from '#sandbox/core/requestHandlers';
import type { Session } from '#sandbox/core/Session';
import { MemoryStore } from '#sandbox/core/Store';
import { readTables } from '#sandbox/core/tables';
import { GameServer } from '#sandbox/GameServer';
import { campaignState } from '../campaign/campaignState';
import { summonerOf } from '../heroes/leader';
import { heroesOf } from '../heroes/rosterOf';
import { toHeroRecords } from '../heroes/strength';
import { openAccount } from '../login/login';
import { equipListOf } from './equip';
import { magicals } from './magicals';
import { runes } from './runes';
import { toys } from './toys';

const [BEAR_TOY, SHELL_MAGICAL, FLAME_RUNE] = [60401, 80008, 70011];
const WHETSTONE = 30000107;
const YARN: EntityTriple = [Entity.EEntityTypeItem, 30000110, 1000];

beforeAll(readTables);

let session: Session;
let player: Player;

beforeEach(() => {
  // Each test gets its own server and store, so gear from one test can't show up in another.
  const server = new GameServer({ store: new MemoryStore(), log: () => {} });
  session = server.connect({ send() {}, close() {} });
  player = openAccount(server.world, 1, 'ann');
  session.signIn(player);
  // Unlocks the first battle team.
  campaignState(player).sectionId = 17;
  // The tests count on exactly 3 toys, 5 relics and 2 runes, each kind in one stack.
  grant(player, [
    [Entity.EEntityTypeHeroArtifact, BEAR_TOY, 3],
    [Entity.EEntityTypeMagical, SHELL_MAGICAL, 5],
    [Entity.EEntityTypeRune, FLAME_RUNE, 2],
    YARN,
  ]);
});

/** Sends a request. Returns the answer, or the error code if it was refused. A refused request changes nothing. */
function ask<C extends MessageClass>(request: C, message: MessageOut<C>): object | ErrorCode | undefined {
  try {
    // The handler runs inside a transaction, because some handlers change pieces before a later
    // step refuses the request.
    return player.world.transact(() => findRequest(request.module.id, request.command).handle?.(session, message));
  } catch (error) {
    // Only a refusal becomes a return value. Any other error is thrown on and fails the test.
    if (error instanceof RequestError) return error.code;
    throw error;
  }
}

/**
 * Finds a piece of this code that no hero wears. The tests call it again before each use instead
 * of keeping the result, since stacks shrink, vanish and come back as requests are handled.
 */
const stackOf = (code: number) =>
  [toys, magicals, runes]
    .flatMap((inventory) => inventory.allPieces(player))
    .find((each) => each.code === code && !each.heroUuid)!;
/**
 * Strengths come in roster order, so index 0 belongs to the first hero.
 */
const heroStrengths = () => toHeroRecords(player, heroesOf(player)).map(({ fightCap }) => fightCap);

test('moves a toy from one hero to another, and back into its stack', () => {
  const [ann, bea] = heroesOf(player);
  const strengthsBefore = heroStrengths();
  ask(Toy.HeroArtifactPutOn_HeroArtifact_C2S, { uuid: stackOf(BEAR_TOY).uuid, heroUuid: ann.uuid });
  // Putting on one toy splits it from the stack of 3. The worn piece has a uuid of its own, which
  // the next requests need.
  const [wornPiece] = toys.wornBy(player, ann.uuid);
  expect(heroStrengths()[0]).toBeGreaterThan(strengthsBefore[0]);
  ask(Toy.HeroArtifactPutOn_HeroArtifact_C2S, { uuid: wornPiece.uuid, heroUuid: bea.uuid });
  // The toy must have moved, not been copied: the first hero ends with none and the second with
  // one.
  expect([toys.wornBy(player, ann.uuid).length, toys.wornBy(player, bea.uuid).length]).toEqual([0, 1]);
  ask(Toy.HeroArtifactPutDown_HeroArtifact_C2S, { uuid: wornPiece.uuid });
  // A single entry with 3 pieces shows that the toy has joined the two that stayed behind.
  expect(toys.allPieces(player).map(({ num }) => num)).toEqual([3]);
  expect(heroStrengths()).toEqual(strengthsBefore);
});

test('spends another copy of a toy to give it a star, but never the toy itself or a copy that is worn or in a team', () => {
  const [ann] = heroesOf(player);
  ask(Toy.HeroArtifactPutOn_HeroArtifact_C2S, { uuid: stackOf(BEAR_TOY).uuid, heroUuid: ann.uuid });
  ask(BattleFormation.ChangeBattleTeam_BattleFormation_C2S, { teamId: 1, slots: [{ pos: 1, uuid: ann.uuid }] });
  const teamSlot = { teamId: 1, heroUuid: ann.uuid, type: Entity.EEntityTypeHeroArtifact };
  // The second copy goes to the team. It isn't worn in the roster, but it no longer belongs to the
  // stack either.
  ask(BattleFormation.ChangeTeamGear_BattleFormation_C2S, { ...teamSlot, uuid: stackOf(BEAR_TOY).uuid });
  const starRequest = { uuid: stackOf(BEAR_TOY).uuid, code: getNextToy(BEAR_TOY)!.code };
  // Looks for the stack by its fixed uuid. stackOf only checks that no hero wears a piece, so it
  // could also return the copy that the team uses.
  const unusedStack = toys.allPieces(player).find(({ uuid }) => uuid === `toy-${BEAR_TOY}`);
  // Of the 3 copies, one is worn and one is in the team, which leaves 1.
  expect(unusedStack?.num).toBe(1);
  // Upgrading the last copy in the stack takes it out first, so nothing is left to pay with. The
  // worn copy and the team's copy don't count as payment.
  expect(ask(Toy.HeroArtifactNewUpStar_HeroArtifact_C2S, { ...starRequest, uuid: `toy-${BEAR_TOY}` })).toBe(
    ErrorCode.NotEnough,
  );
  const [wornPiece] = toys.wornBy(player, ann.uuid);
  // This time the worn toy gets the star, and the last copy in the stack pays for it.
  ask(Toy.HeroArtifactNewUpStar_HeroArtifact_C2S, { ...starRequest, uuid: wornPiece.uuid });
  // The request is repeated, as after a lost answer. It must not cost anything again.
  ask(Toy.HeroArtifactNewUpStar_HeroArtifact_C2S, { ...starRequest, uuid: wornPiece.uuid });
  expect(toys.requirePiece(player, wornPiece.uuid).code).toBe(starRequest.code);
  // The two pieces left are the upgraded one on the hero and the one in the team. A second charge
  // for the repeated request would have taken another copy.
  expect(toys.allPieces(player).map(({ num }) => num)).toEqual([1, 1]);
  // The team no longer uses the toy, so it returns to its stack.
  ask(BattleFormation.ChangeTeamGear_BattleFormation_C2S, { ...teamSlot, uuid: '' });
  expect(stackOf(BEAR_TOY).uuid).toBe(`toy-${BEAR_TOY}`);
});

test('spends other relics to upgrade one, and gives them back when the upgraded relic is reset', () => {
  const [ann] = heroesOf(player);
  ask(Magical.PutOnMagical_Magical_C2S, { uuid: stackOf(SHELL_MAGICAL).uuid, heroUuid: ann.uuid });
  const [wornPiece] = magicals.wornBy(player, ann.uuid);
  // One of the 5 relics is worn, so the stack holds 4. This upgrade spends 3 of them, and the star
  // below takes the last one.
  const costs = [{ uuid: stackOf(SHELL_MAGICAL).uuid, num: 3 }];
  // A relic can't be named as the price of its own upgrade.
  expect(
    ask(Magical.UpGradeMagical_Magical_C2S, { uuid: wornPiece.uuid, costs: [{ uuid: wornPiece.uuid, num: 1 }] }),
  ).toBe(ErrorCode.GearInUse);
  ask(Magical.UpGradeMagical_Magical_C2S, { uuid: wornPiece.uuid, costs });
  ask(Magical.UpStarMagical_Magical_C2S, {
    uuid: wornPiece.uuid,
    pos: 1,
    level: 1,
    costs: [{ uuid: stackOf(SHELL_MAGICAL).uuid, num: 1 }],
  });
  expect(magicals.requirePiece(player, wornPiece.uuid)).toMatchObject({ level: 3, isLocked: true });
  // Only the worn relic is left, because the stack is used up.
  expect(magicals.allPieces(player)).toHaveLength(1);
  ask(Magical.RollbackMagical_Magical_C2S, { uuid: wornPiece.uuid });
  // The reset returns all 4 spent relics, 3 from the upgrade and 1 from the star, while the relic
  // itself drops back to level 1.
  expect([magicals.requirePiece(player, wornPiece.uuid).level, stackOf(SHELL_MAGICAL).num]).toEqual([1, 4]);
});

test('refuses to put runes into closed slots', () => {
  const [ann] = heroesOf(player);
  const { uuid } = stackOf(FLAME_RUNE);
  const putOn = (pos: number) => ask(Rune.PutOnRune_Rune_C2S, { uuid, heroUuid: ann.uuid, pos });
  // The handler gives the same error for a slot that is closed and for a rune of the wrong type.
  expect([putOn(1), putOn(10)]).toEqual([ErrorCode.SlotClosed, ErrorCode.SlotClosed]);
});

test("passes on all gear when another hero takes over a hero's level and slot", () => {
  const [ann, bea] = heroesOf(player);
  ask(Toy.HeroArtifactPutOn_HeroArtifact_C2S, { uuid: stackOf(BEAR_TOY).uuid, heroUuid: ann.uuid });
  grant(player, [[Entity.EEntityTypeMoney, 2, 1e6]]);
  // Equipment uuids are built from the hero's uuid and the code, so the test can write one without
  // looking it up.
  ask(Equip.EquipUpGrade_Equip_C2S, { uuid: `${ann.uuid}/50001`, level: 5 });
  const levels = () =>
    (ask(Equip.GetEquipInfo_Equip_C2S, {}) as { equipList: { level: number }[] }).equipList.map(({ level }) => level);
  expect(levels()[0]).toBe(5);
  ask(HeroPutDown_Hero_C2S, { uuid: ann.uuid, type: 1, heirUuid: bea.uuid });
  // Each hero has four pieces, so index 4 is the first piece of the second hero, which now has the
  // level 5 that index 0 had before.
  expect([levels()[4], toys.wornBy(player, bea.uuid).length]).toEqual([5, 1]);
});

test('upgrades equipment to the next section only from the last level of the current section, and charges a repeated request once', () => {
  const [{ uuid: heroUuid }] = heroesOf(player);
  const [uuid, code] = [`${heroUuid}/50001`, 50001];
  // Reads the last levels of sections 0 and 1 from the configuration, so the test doesn't depend
  // on the numbers in the tables.
  const sectionMaxLevels = [0, 1].map((section) => HeroEquipUtils.getSectionMaxLevel(code, section));
  grant(player, [
    [Entity.EEntityTypeMoney, 2, 1e6],
    [Entity.EEntityTypeItem, WHETSTONE, 10],
  ]);
  Object.assign(summonerOf(player), { level: sectionMaxLevels[1], sectionLevel: 1 });
  const upgradeEquip = (level: number, sectionLevel: number) =>
    ask(Equip.EquipOneKeyUpGrade_Equip_C2S, { heroUuid, goals: [{ uuid, level, sectionLevel }] });
  // The piece is still at level 1 of section 0, so it can't enter section 1 at level 2.
  expect(upgradeEquip(2, 1), 'too soon').toBe(ErrorCode.Capped);
  upgradeEquip(sectionMaxLevels[0], 0);
  // One request skips ahead to section 2, the other goes one level past the end of section 1.
  expect([upgradeEquip(sectionMaxLevels[1], 2), upgradeEquip(sectionMaxLevels[1] + 1, 1)], 'too far').toEqual([
    ErrorCode.Capped,
    ErrorCode.Capped,
  ]);
  upgradeEquip(sectionMaxLevels[1], 1);
  upgradeEquip(sectionMaxLevels[1], 1);
  const { equipList } = equipListOf(player);
  expect(equipList[0]).toMatchObject({ level: sectionMaxLevels[1], sectionLevel: 1 });
  // Of the 10 granted, 5 are left after two identical requests, so only the first one was charged.
  expect(amountOf(player, Entity.EEntityTypeItem, WHETSTONE)).toBe(5);
});
