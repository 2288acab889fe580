/*
 * Tests the rune replacement activity through the same requests that a client sends. Before each
 * test a new player gets diamonds and two equal red runes, which form one stack. The tests then
 * cover the two ways of replacing, splitting off an unused rune and changing a used rune in place,
 * and the refusals. They compare the owned runes and the diamonds before and after, because a
 * refused request must leave both unchanged.
 */
import { beforeEach, expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code, DoCommonOperation_Activity_C2S as Operate } from '#proxy/ActivityProto';
import {
  ChangeBattleTeam_BattleFormation_C2S as ChangeTeam,
  ChangeTeamGear_BattleFormation_C2S as PlaceInTeam,
} from '#proxy/BattleFormationProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { PutOnRune_Rune_C2S as PutOn } from '#proxy/RuneProto';
import { amountOf, grant, pay } from '#sandbox/common/trade';
import { ErrorCode, type RequestError } from '#sandbox/core/RequestError';
import { readTables } from '#sandbox/core/tables';
import { ActivityError } from '#sandbox/errors/activity';
import { runes } from '#sandbox/features/gear/runes';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import { fightersIn } from '#sandbox/features/teams/fighters';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

/** Codes of four runes: two red runes and a blue rune of level 1, and a red rune of level 2. */
const [FLAME_RUNE, CLAWS_RUNE, HOUSE_RUNE, BETTER_FLAME_RUNE] = [70011, 70021, 70071, 70012];
const [MONEY, DIAMOND] = diamonds(1);

let customer: PayingPlayer;
let heroUuid: string;
// Builds a new player for each test, since the tests spend diamonds and use up runes. The two
// flame runes matter: the stack test empties the stack in two steps, and the test of used runes
// needs one for the hero and one for the team.
beforeEach(() => {
  customer = new PayingPlayer(30, 200);
  customer.waitAndSignIn(9 * DAY);
  const { player } = customer;
  grant(player, [diamonds(1000), [Entity.EEntityTypeRune, FLAME_RUNE, 2]]);
  heroUuid = formationOf(player)[0].uuid;
});

const replaceRune = (uuid: string, code: number) =>
  customer.ask(Operate, {
    code: Code.Replacement,
    jsonArgs: JSON.stringify({ type: 10, replacementInfo: [{ uuid, code }] }),
  });
/**
 * Returns the code of the error that a replacement throws, or undefined if it succeeds. A success
 * really changes the player's runes, so a test should call this only where it expects a refusal.
 */
function errorCodeOf(uuid: string, code: number): ErrorCode | undefined {
  try {
    replaceRune(uuid, code);
  } catch (error) {
    return (error as RequestError).code;
  }
  return undefined;
}
/**
 * Maps the uuid of each rune piece to its code and number, so a comparison notices a changed uuid
 * as well as a changed kind.
 */
const ownedRunes = () =>
  Object.fromEntries(runes.allPieces(customer.player).map(({ uuid, code, num }) => [uuid, [code, num]]));
const diamondCount = () => amountOf(customer.player, MONEY, DIAMOND);
/**
 * Unused runes of one kind share a stack, and its uuid follows from the rune's code. This lets the
 * tests name a stack before it exists.
 */
const stackUuid = (code: number) => `rune-${code}`;

test('turns the runes of a stack into another kind one by one, until the stack is empty', () => {
  const before = diamondCount();
  replaceRune(stackUuid(FLAME_RUNE), HOUSE_RUNE);
  expect(ownedRunes()).toEqual({ [stackUuid(FLAME_RUNE)]: [FLAME_RUNE, 1], [stackUuid(HOUSE_RUNE)]: [HOUSE_RUNE, 1] });
  replaceRune(stackUuid(FLAME_RUNE), HOUSE_RUNE);
  // Both replacements together cost 60 diamonds. The emptied stack is gone from the owned runes
  // instead of staying with a number of 0.
  expect([ownedRunes(), before - diamondCount()]).toEqual([{ [stackUuid(HOUSE_RUNE)]: [HOUSE_RUNE, 2] }, 60]);
  expect(errorCodeOf(stackUuid(FLAME_RUNE), HOUSE_RUNE), 'no rune of this kind is left').toBe(ErrorCode.NoSuchGear);
});

test('replaces a rune in place if a hero or a team uses it, and allows only runes of the same colour', () => {
  const { player } = customer;
  // One rune of the stack goes to the hero. The request for the team below can therefore still
  // name the same stack, which has one rune left.
  customer.ask(PutOn, { uuid: stackUuid(FLAME_RUNE), heroUuid, pos: 10 });
  customer.ask(ChangeTeam, { teamId: 1, slots: [{ pos: 1, uuid: heroUuid }] });
  const teamSlot = { teamId: 1, heroUuid, type: Entity.EEntityTypeRune, pos: 10 };
  customer.ask(PlaceInTeam, { ...teamSlot, uuid: stackUuid(FLAME_RUNE) });
  const wornRunes = () => runes.wornBy(player, heroUuid).map(({ uuid, code, pos }) => [uuid, code, pos]);
  const teamRunes = () => fightersIn(player, 1)[0].gear.runes.map(({ uuid, code, pos }) => [uuid, code, pos]);
  // Both entries are functions, so each expectation reads the state anew after the replacement.
  // The uuid is read first and must still be the same afterwards, as must the position.
  for (const runesInUse of [wornRunes, teamRunes]) {
    const [[uuid]] = runesInUse() as [[string]];
    // The blue rune is refused here although the stack test changes the same red rune into it. The
    // limit to one colour applies only to runes in use.
    expect(errorCodeOf(uuid, HOUSE_RUNE)).toBe(ActivityError.WrongRune);
    replaceRune(uuid, CLAWS_RUNE);
    expect(runesInUse()).toEqual([[uuid, CLAWS_RUNE, 10]]);
  }
  // Two separate entries with one rune each are expected, because runes in use don't merge into a
  // stack even when they become the same kind.
  expect(Object.values(ownedRunes())).toEqual([
    [CLAWS_RUNE, 1],
    [CLAWS_RUNE, 1],
  ]);
});

test.each([
  ['the same kind', stackUuid(FLAME_RUNE), FLAME_RUNE, ActivityError.WrongRune],
  ['a better one', stackUuid(FLAME_RUNE), BETTER_FLAME_RUNE, ActivityError.WrongRune],
  ['a kind that does not exist', stackUuid(FLAME_RUNE), 7, ActivityError.WrongRune],
  ['a rune that the player does not have', 'nothing', HOUSE_RUNE, ErrorCode.NoSuchGear],
  ['a player without diamonds', stackUuid(FLAME_RUNE), HOUSE_RUNE, ErrorCode.NotEnough],
])('refuses %s without taking anything', (what, uuid, code, expectedError) => {
  // Spends all diamonds for this case only. It has to happen before the snapshot below, or the
  // comparison would blame the refused request for the loss.
  if (what === 'a player without diamonds') pay(customer.player, [diamonds(diamondCount())]);
  const before = [ownedRunes(), diamondCount()];
  expect([errorCodeOf(uuid, code), ownedRunes(), diamondCount()]).toEqual([expectedError, ...before]);
});
