/*
 * Sets up a player on the sandbox server in each test and checks that the client derives the same
 * fighting team from what it receives. The first test runs a table of setups: a setup changes
 * teams inside the harness callback, then the server's fighters are compared with the expected
 * ones, and finally strength, positions, battle entities and public player details are compared
 * across both sides. The second follows heroes who are given away through the teams, and the third
 * checks that refused changes leave no trace. Client data may be read only after the harness is
 * idle, because it arrives in messages.
 */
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
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { magicals } from '#sandbox/features/gear/magicals';
import { toys } from '#sandbox/features/gear/toys';
import { putOnGear } from '#sandbox/features/gear/wornGear';
import { removeFromFormation } from '#sandbox/features/heroes/formationSlots';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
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
/**
 * The first feature picks one of the numbered battle teams, while the second gets a team that
 * belongs to it alone. `selecterFor` and the table of cases rely on this split.
 */
const [BATTLE_MODULE, OWN_TEAM_MODULE] = [Module.TrialBoss, Module.CaptureCan1];
const [TOY_CODE, GUEST_CODE] = [60401, 41000501];
const TEAM_ID = 2;

/**
 * Each test creates its own harness, and `afterEach` ends it, so no player or client state is
 * carried into the next case.
 */
let game: FeatureHarness;
afterEach(() => game.end());

/**
 * Gives the player a fourth hero, the guest, who isn't in the main team. The guest and the second hero each have a toy.
 * The second hero also has a relic, and the first hero is at level 9.
 */
function preparePlayer(player: Player): void {
  campaignState(player).sectionId = 30;
  const magicalCode = MagicalLO.store.find(({ color }) => color >= 6)!.code;
  grant(player, [
    [EEntityTypeHero, GUEST_CODE, 1],
    [EEntityTypeHeroArtifact, TOY_CODE, 2],
    [EEntityTypeMagical, magicalCode, 2],
  ]);
  // The gap skips the third hero, who stays without a toy or a relic. That makes it a clean
  // subject for the case where a battle team gives it gear of its own.
  const [first, second, , guest] = heroesOf(player);
  first.level = 9;
  // The first piece is looked up again for each hero instead of once, because a piece that is
  // taken from a stack gets a new ID.
  for (const hero of [second, guest]) putOnGear(player, toys, toys.allPieces(player)[0].uuid, hero);
  putOnGear(player, magicals, magicals.allPieces(player)[0].uuid, second);
}

/**
 * Creates a battle team with the guest and the third hero. `partner` is the number of the hero whose level the guest
 * gets.
 */
function chooseTeam(player: Player, partner = 0): void {
  const [, , third, guest] = heroesOf(player).map(({ uuid }) => uuid);
  // Hero numbers start at 1, so 0 can mean no partner. With `partner` 1 this reads index 0, the
  // first hero, whose level is 9.
  const partnerUuid = partner ? heroesOf(player)[partner - 1].uuid : '';
  changeBattleTeam(player, TEAM_ID, [
    { pos: 4, uuid: guest, partnerUuid },
    { pos: 1, uuid: third },
  ]);
  // Filling a team isn't enough to fight with it. Only this call links the team to the feature,
  // and it must come second because choosing an empty team is refused.
  useTeam(player, BATTLE_MODULE, TEAM_ID);
}

/**
 * Puts the first relic in the player's list on a hero for this one team. The main team's gear is
 * not touched, so the second hero can keep its relic there.
 */
const giveMagical = (player: Player, hero: number) =>
  changeTeamGear(player, TEAM_ID, {
    heroUuid: heroesOf(player)[hero - 1].uuid,
    type: EEntityTypeMagical,
    pos: 0,
    uuid: magicals.allPieces(player)[0].uuid,
  });

/**
 * Expected values of a hero: number, position, level, and gear without the four pieces of equipment. Heroes are
 * numbered in the order in which the player got them.
 */
type ExpectedHero = [hero: number, pos: number, level: number, ...gear: ('toy' | 'magical')[]];

/**
 * Matches `preparePlayer`: level 9 for the first hero, a toy and a relic on the second, nothing on
 * the third. The guest is missing because it was never placed.
 */
const MAIN_TEAM: ExpectedHero[] = [
  [1, 1, 9],
  [2, 2, 1, 'toy', 'magical'],
  [3, 3, 1],
];

const cases: [what: string, Module, (player: Player) => void, ExpectedHero[]][] = [
  ['the main team, if the player has chosen no other team', BATTLE_MODULE, () => {}, MAIN_TEAM],
  [
    'the chosen battle team, without the gear that its heroes have in the main team',
    BATTLE_MODULE,
    chooseTeam,
    [
      [4, 4, 1],
      [3, 1, 1],
    ],
  ],
  [
    'a battle team with its own gear, and with the level of a partner',
    BATTLE_MODULE,
    (player) => {
      // The guest's own level is 1, but its partner is the first hero, so level 9 is expected
      // below. The third hero has no partner and stays at 1.
      chooseTeam(player, 1);
      giveMagical(player, 3);
    },
    [
      [4, 4, 9],
      [3, 1, 1, 'magical'],
    ],
  ],
  [
    'a partner who has left the main team no longer gives its level',
    BATTLE_MODULE,
    (player) => {
      // The partner is valid when the team is saved and leaves the main team afterwards. The link
      // must then stop counting without a new change of the battle team, so the guest is back at
      // level 1.
      chooseTeam(player, 1);
      removeFromFormation(player, heroesOf(player)[0]);
    },
    [
      [4, 4, 1],
      [3, 1, 1],
    ],
  ],
  ['the main team, if a battle team was only chosen for another feature', OWN_TEAM_MODULE, chooseTeam, MAIN_TEAM],
  [
    'a team that only one feature uses, with the gear that its heroes have in the main team',
    OWN_TEAM_MODULE,
    (player) => {
      // The slots are listed with position 5 before position 2, and the expected heroes follow
      // that order: fighters are compared in slot order, not sorted by position.
      const [, second, , guest] = heroesOf(player).map(({ uuid }) => uuid);
      changeModuleTeam(player, OWN_TEAM_MODULE, [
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
    OWN_TEAM_MODULE,
    (player) => {
      // The guest is the only member, so paying it away leaves this team empty. An empty team
      // can't fight, and the feature falls back to the main team.
      changeModuleTeam(player, OWN_TEAM_MODULE, [{ pos: 5, uuid: heroesOf(player)[3].uuid }]);
      pay(player, [[EEntityTypeHero, GUEST_CODE, 1]]);
    },
    MAIN_TEAM,
  ],
];

/**
 * Picks the client class that edits the team which the feature fights with. `getTeamId` answers 0
 * for the main team, also when the chosen team is empty, so a falsy ID leads to the main selecter.
 * It reads received data and therefore has to run after the client is idle.
 */
const selecterFor = (moduleId: Module): FormationSelecter => {
  if (moduleId === OWN_TEAM_MODULE) return new ModuleFormationSelecter(moduleId);
  const teamId = BattleFormationModule.Ins.getTeamId(moduleId);
  return teamId ? new MultiFormationSelecter(teamId) : new MainFormationSelecter();
};

test.each(cases)(
  'client and server agree on the fighting heroes and their strength: %s',
  async (_, moduleId, prepare, expected) => {
    const heroIds: string[] = [];
    game = createFeatureHarness((player) => {
      preparePlayer(player);
      // The IDs are recorded before `prepare` runs. A case may give a hero away, and numbers taken
      // from the later roster could then shift.
      heroIds.push(...heroesOf(player).map(({ uuid }) => uuid));
      prepare(player);
    });
    const { player } = game;
    const actualHeroes = fightersFor(player, moduleId).map(({ hero, gear }) => {
      // Keeps the names of the gear that is present, in the fixed order toy, then magical. A hero
      // with both yields `'toy', 'magical'`, as in the expected rows.
      const wornGear = (['toy', 'magical'] as const).filter((kind) => gear[kind]);
      return [heroIds.indexOf(hero.uuid) + 1, hero.pos, hero.level, ...wornGear];
    });
    expect(actualHeroes).toEqual(expected);

    // The client needs the server's messages before its selecter can be compared.
    await game.waitUntilIdle();
    const strength = baseInfoOf(player, moduleId).fightCap;
    const team = selecterFor(moduleId);
    expect(team.getFightCap()).toBe(strength);
    expect(team.getPositions()).toEqual(new Map(expected.map(([hero, pos]) => [heroIds[hero - 1], pos])));
    // The battle itself must use the same heroes as the strength shown to the player. Life is
    // rounded here because the entities are compared by exact equality.
    expect(teamOf(player, moduleId).entities.map(({ level, lifeMax }) => [level, lifeMax])).toEqual(
      fightersFor(player, moduleId).map(({ hero, totalAttributes }) => [
        hero.level,
        Math.round(toBattleAttributes(totalAttributes)[Attr.Life]!),
      ]),
    );

    // Starts empty, so if no answer arrives the sum below is 0 and doesn't match the strength.
    let playerDetails: PublicPlayerDetailInfo_PlayerInfo_S2C = {};
    PlayerModule.Ins.addListener(PlayerModuleEventType.onGetPublicPlayerDetailInfoR, (_type, [details]) => {
      playerDetails = details;
    });
    PlayerModule.Ins.getPublicPlayerDetailData(player.id, moduleId);
    game.step();
    const heroes = [...(playerDetails.heroList ?? [])];
    // The strengths of the single heroes in the public details must add up to the strength of the
    // team. A hero without the field counts as 0.
    expect(heroes.reduce((sum, { fightCap = 0 }) => sum + fightCap, 0)).toBe(strength);

    // Raises every hero, not just the team, so that a strength which depends on a partner's level
    // changes as well.
    player.world.transact(() => {
      for (const hero of heroesOf(player)) hero.level += 3;
      pushHeroes(player, heroesOf(player));
    });
    await game.waitUntilIdle();
    // Requests the team again, because its heroes have changed.
    team.getFightCap();
    await game.waitUntilIdle();
    const newStrength = baseInfoOf(player, moduleId).fightCap;
    // The second value guards the first: without it, two equal but outdated strengths would pass.
    expect([team.getFightCap(), newStrength !== strength]).toEqual([newStrength, true]);
  },
);

test('removes a hero who is given away from all teams, and refuses to give away the last hero of the main team', async () => {
  game = createFeatureHarness((player) => {
    preparePlayer(player);
    chooseTeam(player);
    // The guest, who is about to be given away, holds a relic in the battle team, so the test can
    // check that the relic is released.
    giveMagical(player, 4);
  });
  const { player } = game;
  const payHero = (code: number) => player.world.transact(() => pay(player, [[EEntityTypeHero, code, 1]]));
  /** Removes the hero from the client, as the answer to a request does. */
  const giveAway = async ({ code }: { code: number }) => {
    const { heroUuids = [] } = payHero(code);
    await game.waitUntilIdle();
    HeroModule.Ins.removeHeroes(heroUuids);
  };
  const [first, second, third, guest] = heroesOf(player);
  // Returns three lists that must stay in step: the server's main team, the client's battle team
  // and the client's main team. Free positions are filtered out of the last one.
  const currentTeams = async () => {
    const team = () => BattleFormationModule.Ins.getHeroes(TEAM_ID).map(({ uuid }) => uuid);
    // Requests the team again if its heroes have changed.
    team();
    await game.waitUntilIdle();
    return [fightersFor(player).map(({ hero }) => hero.uuid), team(), HeroModule.Ins.uuidListOnPos.filter(Boolean)];
  };
  await game.waitUntilIdle();
  await giveAway(guest);
  const mainTeamIds = [first, second, third].map(({ uuid }) => uuid);
  expect(await currentTeams()).toEqual([mainTeamIds, [third.uuid], mainTeamIds]);
  // Each relic must be either unused or worn by a hero in the main team. A relic still tied to the
  // departed guest would be neither.
  expect(magicals.allPieces(player).every((piece) => magicals.isUnused(player, piece) || piece.heroUuid)).toBe(true);
  // The third hero was the last one in the battle team, so that team becomes empty while the main
  // team keeps the second hero.
  for (const hero of [first, third]) await giveAway(hero);
  expect(await currentTeams()).toEqual([[second.uuid], [], [second.uuid]]);
  expect(() => payHero(second.code)).toThrow(errorTexts[ErrorCode.LastHero]);
  // The refused payment must not have removed the hero from any team before it failed.
  expect(await currentTeams()).toEqual([[second.uuid], [], [second.uuid]]);
  // The server link to the team may remain, but an empty team makes the client report the main
  // team, 0.
  expect(BattleFormationModule.Ins.getTeamId(BATTLE_MODULE)).toBe(0);
});

test.each<[what: string, (player: Player, heroes: readonly string[]) => void]>([
  ['nobody', (player) => changeBattleTeam(player, TEAM_ID, [])],
  ['an unknown team number', (player, [uuid]) => changeBattleTeam(player, 6, [{ pos: 1, uuid }])],
  ['an unknown feature', (player, [uuid]) => changeModuleTeam(player, 99_999 as Module, [{ pos: 1, uuid }])],
  [
    'a partner outside the main team',
    (player, [uuid, , , partnerUuid]) => changeBattleTeam(player, TEAM_ID, [{ pos: 1, uuid, partnerUuid }]),
  ],
  ['choosing an empty team', (player) => useTeam(player, BATTLE_MODULE, 1)],
  [
    'separate gear for a team that only one feature uses',
    (player, [heroUuid]) => {
      // This first step is valid on its own. The second one fails in the same transaction, so the
      // check at the end also shows that the first was undone.
      changeModuleTeam(player, OWN_TEAM_MODULE, [{ pos: 1, uuid: heroUuid }]);
      changeTeamGear(player, OWN_TEAM_MODULE, { heroUuid, type: EEntityTypeMagical, pos: 0, uuid: '' });
    },
  ],
])('the server refuses an invalid change of a team: %s', (_, change) => {
  game = createFeatureHarness(preparePlayer);
  const { player } = game;
  const before = baseInfoOf(player, BATTLE_MODULE);
  expect(() =>
    player.world.transact(() =>
      change(
        player,
        heroesOf(player).map(({ uuid }) => uuid),
      ),
    ),
  ).toThrow(RequestError);
  // The feature with a team of its own must still fight with exactly the main team, which proves
  // that no half of a refused change was kept.
  expect([baseInfoOf(player, BATTLE_MODULE), fightersFor(player, OWN_TEAM_MODULE)]).toEqual([
    before,
    fightersFor(player),
  ]);
});
