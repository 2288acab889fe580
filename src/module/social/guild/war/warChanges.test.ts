/*
 * Declares a scenario for testChanges: how to prepare the player, which client data to read, and
 * which guild war requests to send.
 */
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { ROUTES } from '#rules/guildWar/routes';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { testChanges } from '#test/harness/testChanges';
import { GuildWarModule } from './GuildWarModule';
import { GuildWarProxy } from './GuildWarProxy';

testChanges('a leader in the guild war', {
  prepare(player) {
    raiseToLevel(player, 20);
    // Joins as vice president, the position from which the requests below are sent.
    joinGuild(player, getGuildForUpdate(player.world, 8), Position.EGuildPositionTypeVicePresident);
  },
  readClientData: () => {
    const { self, zmInfo } = GuildWarModule.Ins;
    return { self, zmInfo };
  },
  requests: {
    enrols: () => GuildWarProxy.Ins.EnrollRequest(),
    'changes the route': ({ player }) => {
      const from = GuildWarModule.Ins.ownRoute;
      // Takes the first route that differs from the current one, read when the request runs, so
      // the request asks for a real change.
      const to = ROUTES.find((route) => route !== from);
      GuildWarProxy.Ins.ChangeRouteRequest({ playerId: player.id, from, to });
    },
    'fires a rocket': () => GuildWarProxy.Ins.FireRocketRequest({ index: 2 }),
  },
});
