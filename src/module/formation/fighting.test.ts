import { afterEach, expect, test } from 'vitest';
import { toBattleAttributes } from '#config/growth/attributes';
import { MagicalLO } from '#config/tables/magical';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, errorTexts, RequestError } from '#sandbox/core/RequestError';
import { teamOf } from '#sandbox/features/battle/teams';
import { progress } from '#sandbox/features/campaign/progress';
import { toys } from '#sandbox/features/gear/toys';
import { treasures } from '#sandbox/features/gear/treasures';
import { wear } from '#sandbox/features/gear/worn';
import { putDown } from '#sandbox/features/heroes/places';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { pushHeroes } from '#sandbox/features/heroes/strength';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';
import { fightersFor } from '#sandbox/features/teams/fighters';
import { changeBattleTeam, changeModuleTeam, changeTeamGear, useTeam } from '#sandbox/features/teams/teams';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { HeroModule } from '../hero/HeroModule';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import type { FormationSelecter } from './editor/FormationSelecter';
import { MainFormationSelecter } from './editor/MainFormationSelecter';
import { ModuleFormationSelecter } from './editor/ModuleFormationSelecter';
import { MultiFormationSelecter } from './editor/MultiFormationSelecter';
import { BattleFormationModule } from './teams/BattleFormationModule';

const { EEntityTypeHero, EEntityTypeHeroArtifact, EEntityTypeMagical } = Entity;
const [BATTLE, OWN] = [Module.TrialBoss, Module.CaptureCan1];
const [BEAR, GUEST] = [60401, 41000501];
const TEAM = 2;

let game: FeatureHarness;
afterEach(() => game.end());

/**
 * Gives the player a fourth hero, the guest, who isn't in the main team. The guest and the second hero have a toy, the
 * second hero also has a 神器, and the first hero is at level 9.
 */
function begin(player: Player): void {
  progress(player).sectionId = 30;
  const crown = MagicalLO.store.find(({ color }) => color >= 6)!.code;
  grant(player, [
    [EEntityTypeHero, GUEST, 1],
    [EEntityTypeHeroArtifact, BEAR, 2],
    [EEntityTypeMagical, crown, 2],
  ]);
  const [first, second, , guest] = heroesOf(player);
  first.level = 9;
  for (const hero of [second, guest]) wear(player, toys, toys.all(player)[0].uuid, hero);
  wear(player, treasures, treasures.all(player)[0].uuid, second);
}

/**
 * Creates a battle team with the guest and the third hero. `partner` is the number of the hero whose level the guest
 * gets.
 */
function chooseTeam(player: Player, partner = 0): void {
  const [, , third, guest] = heroesOf(player).map(({ uuid }) => uuid);
  const partnerUuid = partner ? heroesOf(player)[partner - 1].uuid : '';
  changeBattleTeam(player, TEAM, [
    { pos: 4, uuid: guest, partnerUuid },
    { pos: 1, uuid: third },
  ]);
  useTeam(player, BATTLE, TEAM);
}

const crownThe = (player: Player, hero: number) =>
  changeTeamGear(player, TEAM, {
    heroUuid: heroesOf(player)[hero - 1].uuid,
    type: EEntityTypeMagical,
    pos: 0,
    uuid: treasures.all(player)[0].uuid,
  });

/**
 * An expected hero: number in the order of arrival, position, level, and gear other than the four pieces of equipment.
 */
type Line = [hero: number, pos: number, level: number, ...gear: ('toy' | 'magical')[]];

const main: Line[] = [
  [1, 1, 9],
  [2, 2, 1, 'toy', 'magical'],
  [3, 3, 1],
];

const cases: [what: string, Module, (player: Player) => void, Line[]][] = [
  ['the main team, if the player has chosen no other team', BATTLE, () => {}, main],
  [
    'the chosen battle team, without the gear that its heroes have in the main team',
    BATTLE,
    chooseTeam,
    [
      [4, 4, 1],
      [3, 1, 1],
    ],
  ],
  [
    'a battle team with its own gear, and with the level of a partner',
    BATTLE,
    (player) => {
      chooseTeam(player, 1);
      crownThe(player, 3);
    },
    [
      [4, 4, 9],
      [3, 1, 1, 'magical'],
    ],
  ],
  [
    'a partner who has left the main team no longer gives its level',
    BATTLE,
    (player) => {
      chooseTeam(player, 1);
      putDown(player, heroesOf(player)[0]);
    },
    [
      [4, 4, 1],
      [3, 1, 1],
    ],
  ],
  ['the main team, if a battle team was only chosen for another feature', OWN, chooseTeam, main],
  [
    'a team that only one feature uses, with the gear that its heroes have in the main team',
    OWN,
    (player) => {
      const [, second, , guest] = heroesOf(player).map(({ uuid }) => uuid);
      changeModuleTeam(player, OWN, [
        { pos: 5, uuid: guest },
        { pos: 2, uuid: second },
      ]);
    },
    [
      [4, 5, 1, 'toy'],
      [2, 2, 1, 'toy', 'magical'],
    ],
  ],
  [
    'the main team again, after the last hero of the other team was given away',
    OWN,
    (player) => {
      changeModuleTeam(player, OWN, [{ pos: 5, uuid: heroesOf(player)[3].uuid }]);
      pay(player, [[EEntityTypeHero, GUEST, 1]]);
    },
    main,
  ],
];

const selecterFor = (moduleId: Module): FormationSelecter => {
  if (moduleId === OWN) return new ModuleFormationSelecter(moduleId);
  const teamId = BattleFormationModule.Ins.getTeamId(moduleId);
  return teamId ? new MultiFormationSelecter(teamId) : new MainFormationSelecter();
};

test.each(cases)(
  'client and server agree on the fighting heroes and their strength: %s',
  async (_, moduleId, prepare, expected) => {
    const order: string[] = [];
    game = createFeatureHarness((player) => {
      begin(player);
      order.push(...heroesOf(player).map(({ uuid }) => uuid));
      prepare(player);
    });
    const { player } = game;
    const lines = fightersFor(player, moduleId).map(({ hero, gear }) => {
      const worn = (['toy', 'magical'] as const).filter((kind) => gear[kind]);
      return [order.indexOf(hero.uuid) + 1, hero.pos, hero.level, ...worn];
    });
    expect(lines).toEqual(expected);

    await game.waitUntilIdle();
    const strength = baseInfoOf(player, moduleId).fightCap;
    const team = selecterFor(moduleId);
    expect(team.getFightCap()).toBe(strength);
    expect(team.getPlaces()).toEqual(new Map(expected.map(([hero, pos]) => [order[hero - 1], pos])));
    expect(teamOf(player, moduleId).entities.map(({ level, lifeMax }) => [level, lifeMax])).toEqual(
      fightersFor(player, moduleId).map(({ hero, sum }) => [
        hero.level,
        Math.round(toBattleAttributes(sum)[Attr.Life]!),
      ]),
    );

    let seen: PublicPlayerDetailInfo_PlayerInfo_S2C = {};
    PlayerModule.Ins.addListener(PlayerModuleEventType.onGetPublicPlayerDetailInfoR, (_type, [details]) => {
      seen = details;
    });
    PlayerModule.Ins.getPublicPlayerDetailData(player.id, moduleId);
    game.step();
    const heroes = [...(seen.heroList ?? [])];
    expect(heroes.reduce((sum, { fightCap = 0 }) => sum + fightCap, 0)).toBe(strength);

    player.world.transact(() => {
      for (const hero of heroesOf(player)) hero.level += 3;
      pushHeroes(player, heroesOf(player));
    });
    await game.waitUntilIdle();
    // Requests the team again, because its heroes have changed.
    team.getFightCap();
    await game.waitUntilIdle();
    const stronger = baseInfoOf(player, moduleId).fightCap;
    expect([team.getFightCap(), stronger !== strength]).toEqual([stronger, true]);
  },
);

test('removes a hero who is given away from all teams, and refuses to give away the last hero of the main team', async () => {
  game = createFeatureHarness((player) => {
    begin(player);
    chooseTeam(player);
    crownThe(player, 4);
  });
  const { player } = game;
  const give = (code: number) => player.world.transact(() => pay(player, [[EEntityTypeHero, code, 1]]));
  /** Removes the hero from the client, as the answer to a request does. */
  const giveAway = async ({ code }: { code: number }) => {
    const { heroUuids = [] } = give(code);
    await game.waitUntilIdle();
    HeroModule.Ins.removeHeroes(heroUuids);
  };
  const [first, second, third, guest] = heroesOf(player);
  const state = async () => {
    const team = () => BattleFormationModule.Ins.getHeroes(TEAM).map(({ uuid }) => uuid);
    // Requests the team again if its heroes have changed.
    team();
    await game.waitUntilIdle();
    return [fightersFor(player).map(({ hero }) => hero.uuid), team(), HeroModule.Ins.uuidListOnPos.filter(Boolean)];
  };
  await game.waitUntilIdle();
  await giveAway(guest);
  const home = [first, second, third].map(({ uuid }) => uuid);
  expect(await state()).toEqual([home, [third.uuid], home]);
  expect(treasures.all(player).every((piece) => treasures.isFree(player, piece) || piece.heroUuid)).toBe(true);
  for (const hero of [first, third]) await giveAway(hero);
  expect(await state()).toEqual([[second.uuid], [], [second.uuid]]);
  expect(() => give(second.code)).toThrow(errorTexts[ErrorCode.LastHero]);
  expect(await state()).toEqual([[second.uuid], [], [second.uuid]]);
  expect(BattleFormationModule.Ins.getTeamId(BATTLE)).toBe(0);
});

test.each<[what: string, (player: Player, heroes: readonly string[]) => void]>([
  ['nobody', (player) => changeBattleTeam(player, TEAM, [])],
  ['an unknown team number', (player, [uuid]) => changeBattleTeam(player, 6, [{ pos: 1, uuid }])],
  ['an unknown feature', (player, [uuid]) => changeModuleTeam(player, 99_999 as Module, [{ pos: 1, uuid }])],
  [
    'a partner outside the main team',
    (player, [uuid, , , partnerUuid]) => changeBattleTeam(player, TEAM, [{ pos: 1, uuid, partnerUuid }]),
  ],
  ['choosing an empty team', (player) => useTeam(player, BATTLE, 1)],
  [
    'separate gear for a team that only one feature uses',
    (player, [heroUuid]) => {
      changeModuleTeam(player, OWN, [{ pos: 1, uuid: heroUuid }]);
      changeTeamGear(player, OWN, { heroUuid, type: EEntityTypeMagical, pos: 0, uuid: '' });
    },
  ],
])('the server refuses an invalid change of a team: %s', (_, change) => {
  game = createFeatureHarness(begin);
  const { player } = game;
  const before = baseInfoOf(player, BATTLE);
  expect(() =>
    player.world.transact(() =>
      change(
        player,
        heroesOf(player).map(({ uuid }) => uuid),
      ),
    ),
  ).toThrow(RequestError);
  expect([baseInfoOf(player, BATTLE), fightersFor(player, OWN)]).toEqual([before, fightersFor(player)]);
});
