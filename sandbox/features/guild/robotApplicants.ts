import { isGuildFull } from '#config/guild/joining';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { robotsByStageDistance } from '../friends/robotsByStageDistance';
import { isModuleOpen } from '../player/unlocks';
import { findGuild, type Guild, getGuildForUpdate, guildMembership, memberIdsOf } from './guilds';
import { applyToGuild, joinGuild } from './membership';
import { toGuildRecord } from './pushes';

/** Number of members and applicants that a new guild gets quickly. After that, it gets one applicant a day. */
const INITIAL_APPLICANTS = 5;
/** Seconds between the first applicants of a new guild. */
const INITIAL_INTERVAL = 120;

/**
 * Lets a robot join this guild, or apply if the guild checks its applicants. Robots whose campaign stage is similar to
 * that of the guild's first member are preferred.
 */
const robotApplicantJob = delayedJob('guildSeekerComes', (world: World, guildId: number) => {
  if (!findGuild(world, guildId)) return;
  const guild = getGuildForUpdate(world, guildId);
  const applicant = findRobotApplicant(world, guild);
  const memberAndApplicantCount = memberIdsOf(guild).length + guild.applicants.length;
  robotApplicantJob.schedule(
    world,
    guildId,
    world.now + (memberAndApplicantCount < INITIAL_APPLICANTS ? INITIAL_INTERVAL : DAY),
  );
  if (!applicant || isGuildFull(toGuildRecord(world, guild))) return;
  if (guild.agreeAll) joinGuild(applicant, guild);
  else applyToGuild(applicant, guild);
});

export const scheduleRobotApplicants = (world: World, guild: Guild): void =>
  robotApplicantJob.schedule(world, guild.id, world.now + INITIAL_INTERVAL / 2);

const findRobotApplicant = (world: World, guild: Guild): Player | undefined =>
  robotsByStageDistance(world.findPlayer(memberIdsOf(guild)[0])).find((player) => {
    const { guildId, applications } = guildMembership(player);
    return !guildId && applications.length === 0 && isModuleOpen(player, Module.Guild);
  });
