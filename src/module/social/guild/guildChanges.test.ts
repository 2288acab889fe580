/*
 * Checks that the client keeps its guild data up to date after its own requests, by comparing the
 * data with what a reload delivers. One block plays the leader of a guild, the other a player
 * without a guild. The requests within a block build on each other, so their order matters: an
 * applicant has to be accepted before the same player can be removed as a member.
 */
import {
  EGuildOperationType_Guild_Enum as Operation,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { getAllGuilds, putGuild } from '#sandbox/features/guild/guilds';
import { applyToGuild, joinGuild } from '#sandbox/features/guild/membership';
import type { FeatureHarness } from '#test/harness/createFeatureHarness';
import { testChanges } from '#test/harness/testChanges';
import { GuildModule } from './GuildModule';
import { GuildProxy } from './GuildProxy';

/**
 * Returns the guild data that the test compares before and after a reload. The guild's experience is left out, because
 * it changes when simulated members sign in during the reload.
 */
const getGuildData = () => {
  const { playerGuild, playerGuildDetail, applicants, myselfApplicationList } = GuildModule.Ins;
  return { playerGuild, guild: playerGuildDetail?.guild, applicants, myselfApplicationList };
};

const requestOperation = (operationType: Operation, id: number | undefined) =>
  GuildProxy.Ins.GuildOperationRequest({ operationType, id });

/**
 * With isOpen the guilds admit players at once, otherwise somebody has to accept the application.
 * Guilds with a strength requirement are left out, because the test player might not meet it.
 */
const findGuilds = ({ player }: FeatureHarness, isOpen: boolean) =>
  getAllGuilds(player.world).filter(({ agreeAll, requireFightCap }) => agreeAll === isOpen && !requireFightCap);

testChanges('the leader of a guild', {
  prepare(player, other) {
    const guild = putGuild(player.world, { id: 99, name: '骨头汤' });
    joinGuild(player, guild, Position.EGuildPositionTypePresident);
    // An ordinary member is needed as the one who takes over the leadership later.
    joinGuild(other, guild);
    // Four applicants cover the three kinds of answers: 1001 is accepted, 1002 is rejected, and
    // 1003 and 1004 are left for the request that accepts all others.
    for (const id of [1001, 1002, 1003, 1004]) applyToGuild(player.world.findPlayer(id), guild);
  },
  readClientData: getGuildData,
  requests: {
    'signs in': () => GuildProxy.Ins.GuildDevoteRequest(),
    'changes the notice': () => GuildProxy.Ins.SetNoticeRequest({ notice: '汪汪' }),
    'changes the name': () => GuildProxy.Ins.ChangeNameRequest({ name: '肉汤' }),
    'changes the flag': () =>
      GuildProxy.Ins.ChangeAvatarRequest({ icon: 'gonghui_img_tuan2', avatar: 'gonghui_img_qizi2' }),
    'sets a strength requirement': () => GuildProxy.Ins.ModifyRequireRequest({ requireInfo: { requireFightCap: 500 } }),
    'accepts an applicant': () => GuildProxy.Ins.AnswerApplicationRequest({ playerId: 1001, isAccepted: true }),
    'rejects an applicant': () => GuildProxy.Ins.AnswerApplicationRequest({ playerId: 1002 }),
    'accepts all other applicants': () => GuildProxy.Ins.AnswerApplicationRequest({ isAccepted: true }),
    'removes a member': () => requestOperation(Operation.TickOut, 1001),
    'transfers the leadership': ({ otherPlayer }) => requestOperation(Operation.Transfer, otherPlayer.id),
    // Comes after the transfer, so the player leaves as a member who is no longer the leader.
    leaves: () => GuildProxy.Ins.QuitGuildRequest(),
  },
});

testChanges('a player without a guild', {
  readClientData: getGuildData,
  requests: {
    applies: (harness) => requestOperation(Operation.Join, findGuilds(harness, false)[0].id),
    'applies to a second guild': (harness) => requestOperation(Operation.Join, findGuilds(harness, false)[1].id),
    // Uses the same guild as the first request, so there is an application to withdraw. The one to
    // the second guild stays open.
    withdraws: (harness) => requestOperation(Operation.CancelJoin, findGuilds(harness, false)[0].id),
    // The application to the second guild is still pending at this point, so the comparison also
    // covers what becomes of it when the player joins elsewhere.
    joins: (harness) => requestOperation(Operation.Join, findGuilds(harness, true)[0].id),
  },
});
