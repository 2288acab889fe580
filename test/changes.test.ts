import { afterEach, expect, test } from 'vitest';
import { diamonds } from '#content/tables/things';
import { EquipProxy } from '#module/gear/EquipProxy';
import { HeroEquipModule } from '#module/gear/HeroEquipModule';
import { GuildModule } from '#module/social/guild/GuildModule';
import { GuildProxy } from '#module/social/guild/GuildProxy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import {
  EGuildOperationType_Guild_Enum as Operation,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { advance } from '#sandbox/features/campaign/stages';
import { allGuilds, putGuild } from '#sandbox/features/guild/guilds';
import { apply, enter } from '#sandbox/features/guild/membership';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { OwnPushes, sendOwnPushes } from '#test/harness/ownPushes';
import { type FeaturePlay, playFeature } from '#test/harness/playFeature';

let play: FeaturePlay;
afterEach(() => play.end());

interface Road {
  readonly prepare?: (player: Player, other: Player) => void;
  /** What the client knows of the feature. */
  readonly known: () => unknown;
  /** Requests that change that, in this order. */
  readonly requests: Readonly<Record<string, () => void>>;
}

const lead = (player: Player, other: Player) => {
  const guild = putGuild(player.world, { id: 99, name: '骨头汤' });
  enter(player, guild, Position.EGuildPositionTypePresident);
  enter(other, guild);
  return guild;
};

const guildOf = () => {
  const { playerGuild, playerGuildDetail, applicants, myselfApplicationList } = GuildModule.Ins;
  return { playerGuild, guild: playerGuildDetail?.guild, applicants, myselfApplicationList };
};

const operate = (operationType: Operation, id: () => number | undefined) => () =>
  GuildProxy.Ins.GuildOperationRequest({ operationType, id: id() });

const ROADS: Record<string, Road> = {
  'a guild’s leader': {
    prepare(player, other) {
      const guild = lead(player, other);
      for (const id of [1001, 1002, 1003, 1004]) apply(player.world.findPlayer(id), guild);
    },
    known: guildOf,
    requests: {
      'signs in': () => GuildProxy.Ins.GuildDevoteRequest(),
      'changes the notice': () => GuildProxy.Ins.SetNoticeRequest({ notice: '汪汪' }),
      'changes the name': () => GuildProxy.Ins.ChangeNameRequest({ name: '肉汤' }),
      'changes the flag': () =>
        GuildProxy.Ins.ChangeAvatarRequest({ icon: 'gonghui_img_tuan2', avatar: 'gonghui_img_qizi2' }),
      'asks for strength': () => GuildProxy.Ins.ModifyRequireRequest({ requireInfo: { requireFightCap: 500 } }),
      'takes one in': () => GuildProxy.Ins.AnswerApplicationRequest({ playerId: 1001, isAccepted: true }),
      'turns one down': () => GuildProxy.Ins.AnswerApplicationRequest({ playerId: 1002 }),
      'takes all others in': () => GuildProxy.Ins.AnswerApplicationRequest({ isAccepted: true }),
      'sends a member away': operate(Operation.TickOut, () => 1001),
      'hands the guild over': operate(Operation.Transfer, () => play.other.id),
      leaves: () => GuildProxy.Ins.QuitGuildRequest(),
    },
  },
  'a player without a guild': {
    known: guildOf,
    requests: {
      applies: operate(Operation.Join, () => closedGuilds()[0]),
      'applies to another one': operate(Operation.Join, () => closedGuilds()[1]),
      withdraws: operate(Operation.CancelJoin, () => closedGuilds()[0]),
      joins: operate(Operation.Join, () => allGuilds(play.player.world).find(({ agreeAll }) => agreeAll)?.id),
    },
  },
  'a hero’s equipment': {
    prepare: (player) => {
      Object.assign(summonerOf(player), { level: 40, sectionLevel: 1 });
    },
    known: () => HeroEquipModule.Ins.store.all,
    requests: {
      'gets a level': () => EquipProxy.Ins.EquipUpGradeRequest({ uuid: piece(0).uuid, level: 5 }),
      'gets levels together': () =>
        EquipProxy.Ins.EquipOneKeyUpGradeRequest({ goals: [0, 1].map((i) => ({ uuid: piece(i).uuid, level: 20 })) }),
      'gets a section': () => EquipProxy.Ins.EquipUpSectionRequest({ uuid: piece(0).uuid, sectionLevel: 1 }),
      'is reset': () => EquipProxy.Ins.RollBackEquipRequest({ uuid: piece(0).uuid }),
      'is all reset': () => EquipProxy.Ins.OneKeyRollBackEquipRequest({ heroUuid: heroesOf(play.player)[0].uuid }),
    },
  },
};

const closedGuilds = () =>
  allGuilds(play.player.world)
    .filter(({ agreeAll, requireFightCap }) => !agreeAll && !requireFightCap)
    .map(({ id }) => id);
const piece = (i: number) => HeroEquipModule.Ins.getEquips(heroesOf(play.player)[0].uuid)[i];

/** Copies records, and sorts lists: what arrives again takes another place in them. */
const copyOf = (known: unknown): unknown =>
  JSON.parse(JSON.stringify(known), (_, value) =>
    Array.isArray(value) ? value.map((each) => JSON.stringify(each)).sort() : value,
  );

test.each(
  Object.entries(ROADS).flatMap(([name, road]) =>
    (['in the answer', 'not at all', 'too late'] as const).map((how) => [name, how, road] as const),
  ),
)('%s: the client knows after each request what a reload would show, told %s', async (_name, how, road) => {
  play = playFeature((player, other) => {
    for (const each of [player, other]) {
      advance(each, 60);
      for (const hero of heroesOf(each)) hero.level = 200;
      grant(each, [diamonds(5000), [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 1_000_000], [3, 30000107, 100]]);
    }
    road.prepare?.(player, other);
  });
  await play.calm();
  if (how !== 'in the answer') sendOwnPushes(how === 'too late' ? OwnPushes.Late : OwnPushes.Few);
  for (const [what, request] of Object.entries(road.requests)) {
    const before = copyOf(road.known());
    request();
    await play.calm();
    const after = copyOf(road.known());
    expect(after, `${what}: ${play.told}`).not.toEqual(before);
    play.enter();
    await play.calm();
    expect(after, what).toEqual(copyOf(road.known()));
  }
});
