import { isFull } from '#config/guild/joining';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';
import { robotsNear } from '../friends/robotsNear';
import { isModuleOpen } from '../player/unlocks';
import { findGuild, type Guild, guildForUpdate, guildMembership, memberIds } from './guilds';
import { apply, enter } from './membership';
import { toRecord } from './pushes';

/**
 * A new guild gets an applicant every `INITIAL_INTERVAL` seconds until it has `INITIAL_APPLICANTS` members and
 * applicants. After that, one comes each day.
 */
const FIRST_SEEKERS = 5;
const FIRST_PAUSE = 120;

/** A robot without a guild joins this guild or applies to it. Robots at a similar stage come first. */
const robotApplies = delayedJob('guildSeekerComes', (world: World, guildId: number) => {
  if (!findGuild(world, guildId)) return;
  const guild = guildForUpdate(world, guildId);
  const seeker = findRobotApplicant(world, guild);
  const came = memberIds(guild).length + guild.applicants.length;
  robotApplies.schedule(world, guildId, world.now + (came < FIRST_SEEKERS ? FIRST_PAUSE : DAY));
  if (!seeker || isFull(toRecord(world, guild))) return;
  if (guild.agreeAll) enter(seeker, guild);
  else apply(seeker, guild);
});

export const scheduleRobotApplicants = (world: World, guild: Guild): void =>
  robotApplies.schedule(world, guild.id, world.now + FIRST_PAUSE / 2);

const findRobotApplicant = (world: World, guild: Guild): Player | undefined =>
  robotsNear(world.findPlayer(memberIds(guild)[0])).find((player) => {
    const { guildId, applications } = guildMembership(player);
    return !guildId && applications.length === 0 && isModuleOpen(player, Module.Guild);
  });
