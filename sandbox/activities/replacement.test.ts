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
import { formation } from '#sandbox/features/heroes/roster';
import { fightersIn } from '#sandbox/features/teams/fighters';
import { PayingPlayer } from '#test/harness/PayingPlayer';

readTables();

/** Rune codes: two red ones and a blue one of the first level, and a red one of the second level. */
const [FLAME, CLAWS, HOUSE, BETTER] = [70011, 70021, 70071, 70012];
const [MONEY, DIAMOND] = diamonds(1);

let customer: PayingPlayer;
let hero: string;
beforeEach(() => {
  customer = new PayingPlayer(30, 200);
  customer.signInAfter(9 * DAY);
  const { player } = customer;
  grant(player, [diamonds(1000), [Entity.EEntityTypeRune, FLAME, 2]]);
  hero = formation(player)[0].uuid;
});

const replace = (uuid: string, code: number) =>
  customer.ask(Operate, {
    code: Code.Replacement,
    jsonArgs: JSON.stringify({ type: 10, replacementInfo: [{ uuid, code }] }),
  });
function refusalOf(uuid: string, code: number): ErrorCode | undefined {
  try {
    replace(uuid, code);
  } catch (error) {
    return (error as RequestError).code;
  }
  return undefined;
}
const owned = () => Object.fromEntries(runes.all(customer.player).map(({ uuid, code, num }) => [uuid, [code, num]]));
const purse = () => amountOf(customer.player, MONEY, DIAMOND);
const stack = (code: number) => `rune-${code}`;

test('turns single runes of a stack into another kind, down to the last one', () => {
  const before = purse();
  replace(stack(FLAME), HOUSE);
  expect(owned()).toEqual({ [stack(FLAME)]: [FLAME, 1], [stack(HOUSE)]: [HOUSE, 1] });
  replace(stack(FLAME), HOUSE);
  expect([owned(), before - purse()]).toEqual([{ [stack(HOUSE)]: [HOUSE, 2] }, 60]);
  expect(refusalOf(stack(FLAME), HOUSE), 'no rune of this kind is left').toBe(ErrorCode.NoSuchGear);
});

test('keeps a rune where a hero or a team uses it, and allows only runes of the same colour', () => {
  const { player } = customer;
  customer.ask(PutOn, { uuid: stack(FLAME), heroUuid: hero, pos: 10 });
  customer.ask(ChangeTeam, { teamId: 1, slots: [{ pos: 1, uuid: hero }] });
  const place = { teamId: 1, heroUuid: hero, type: Entity.EEntityTypeRune, pos: 10 };
  customer.ask(PlaceInTeam, { ...place, uuid: stack(FLAME) });
  const worn = () => runes.wornBy(player, hero).map(({ uuid, code, pos }) => [uuid, code, pos]);
  const placed = () => fightersIn(player, 1)[0].gear.runes.map(({ uuid, code, pos }) => [uuid, code, pos]);
  for (const inUse of [worn, placed]) {
    const [[uuid]] = inUse() as [[string]];
    expect(refusalOf(uuid, HOUSE)).toBe(ActivityError.WrongRune);
    replace(uuid, CLAWS);
    expect(inUse()).toEqual([[uuid, CLAWS, 10]]);
  }
  expect(Object.values(owned())).toEqual([
    [CLAWS, 1],
    [CLAWS, 1],
  ]);
});

test.each([
  ['the same kind', stack(FLAME), FLAME, ActivityError.WrongRune],
  ['a better one', stack(FLAME), BETTER, ActivityError.WrongRune],
  ['a kind that does not exist', stack(FLAME), 7, ActivityError.WrongRune],
  ['a rune that the player does not have', 'nothing', HOUSE, ErrorCode.NoSuchGear],
  ['a player without diamonds', stack(FLAME), HOUSE, ErrorCode.NotEnough],
])('refuses %s without taking anything', (what, uuid, code, reason) => {
  if (what === 'a player without diamonds') pay(customer.player, [diamonds(purse())]);
  const before = [owned(), purse()];
  expect([refusalOf(uuid, code), owned(), purse()]).toEqual([reason, ...before]);
});
