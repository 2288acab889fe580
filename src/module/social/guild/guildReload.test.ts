/*
 * Counts how often the client loads the guild bosses and the guild war while a player logs in,
 * reconnects, reaches a new day and changes guilds. Spies on two proxy methods record the
 * requests, and a table holds the expected numbers for each step. All steps share one harness, and
 * each starts with the guild membership that the previous one left behind, so they can't be
 * reordered freely.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { DAY } from '#define/Time';
import { UILayerType } from '#extension/view/layers';
import {
  GuildOperation_Guild_C2S,
  EGuildOperationType_Guild_Enum as Operation,
  EGuildPositionType_Guild_Enum as Position,
} from '#proxy/GuildProto';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { getGuildForUpdate, putGuild } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { GuildModule } from './GuildModule';
import { GuildProxy } from './GuildProxy';
import { GuildTranscriptProxy } from './GuildTranscriptProxy';
import { GuildMainView } from './hall/GuildMainView';
import { GuildWarModule } from './war/GuildWarModule';
import { GuildWarProxy } from './war/GuildWarProxy';

/** A guild of robots, which takes part in the guild war. */
const OLD_GUILD = 8;
const NEW_GUILD = 99;

let harness: FeatureHarness;
// The spies are on prototypes, which outlive the test, so they have to be restored explicitly.
afterEach(() => {
  vi.restoreAllMocks();
  harness.end();
});

/**
 * Works only while the other client holds a position in the guild that allows it; the setup makes
 * it vice president.
 */
const operateAsLeader = (operationType: Operation) =>
  harness.otherClient.ask(GuildOperation_Guild_C2S, { operationType, id: harness.player.id });

/**
 * Changes the world of the sandbox directly, without a request by the client. The client has to
 * notice the new guild by itself.
 */
const joinNewGuild = () => {
  const { player } = harness;
  player.world.transact(() => joinGuild(player, putGuild(player.world, { id: NEW_GUILD })));
};

/**
 * The login event is dispatched by hand after the new connection is made. The step expects it to
 * reload both features.
 */
function reconnect(): void {
  harness.network.breakConnections();
  harness.connect();
  AgentMgr.Ins.dispatchEvent(AgentEventType.LoginGameSuccess, {});
}

test('loads bosses and guild war for another guild, a new day and a new connection, but not after other changes', async () => {
  // The spies have to exist before the harness is created, so that requests during the login are
  // counted too. The first step does nothing and checks exactly these.
  const bossRequest = vi.spyOn(GuildTranscriptProxy.prototype, 'GetGuildTranscriptInfoRequest');
  const warRequest = vi.spyOn(GuildWarProxy.prototype, 'GetGuildWarInfoRequest');
  harness = createFeatureHarness((player, leader) => {
    for (const each of [player, leader]) {
      advanceToStage(each, 60);
      raiseToLevel(each, 20);
    }
    const guild = getGuildForUpdate(player.world, OLD_GUILD);
    joinGuild(player, guild);
    joinGuild(leader, guild, Position.EGuildPositionTypeVicePresident);
  });
  const { world } = harness.player;
  harness.watchDayChange();

  // Each row has a name, an action, the expected numbers of boss and war requests, and the guild
  // that the player is in afterwards. Rows without a guild id end without a guild.
  const steps: [name: string, run: () => unknown, bossRequests: number, warRequests: number, guildId?: number][] = [
    ['login', () => {}, 1, 1, OLD_GUILD],
    ['signs in to the guild', () => GuildProxy.Ins.GuildDevoteRequest(), 0, 0, OLD_GUILD],
    ['is promoted', () => operateAsLeader(Operation.AppointPresbyter), 0, 0, OLD_GUILD],
    ['reconnects', reconnect, 1, 1, OLD_GUILD],
    // A phase of the guild war also begins at midnight.
    ['new day', () => harness.clock.step(DAY * 1000), 1, 2, OLD_GUILD],
    // Some servers don't push the damage by other members.
    ['opens the hall', () => UIMgr.Ins.open(GuildMainView, UILayerType.View), 1, 0, OLD_GUILD],
    ['is removed', () => operateAsLeader(Operation.TickOut), 0, 0],
    ['joins another guild', joinNewGuild, 1, 1, NEW_GUILD],
    ['leaves', () => GuildProxy.Ins.QuitGuildRequest(), 0, 0],
  ];
  for (const [name, run, bossRequests, warRequests, guildId] of steps) {
    run();
    // On a new day, the client waits up to five seconds. Then it loads its features one after another.
    for (let second = 0; second < 20; second++) harness.step(1);
    await harness.waitUntilIdle();
    expect([bossRequest.mock.calls.length, warRequest.mock.calls.length], name).toEqual([bossRequests, warRequests]);
    // Without a guild both values have to be undefined, so data of the former guild must be gone.
    // The new guild has boss data but no zone, because only the old one takes part in the guild
    // war.
    expect([GuildModule.Ins.bosses.info?.killedId, GuildWarModule.Ins.zoneInfo?.id], name).toEqual([
      guildId && getGuildForUpdate(world, guildId).killedId,
      guildId === OLD_GUILD ? 1 : undefined,
    ]);
    // Resets the counts but keeps the spies in place, so the numbers in the table apply to one
    // step each.
    bossRequest.mockClear();
    warRequest.mockClear();
  }
  expect(harness.errors).toEqual([]);
});
