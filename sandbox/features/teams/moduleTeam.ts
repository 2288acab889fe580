import * as ModuleTeamProto from '#proxy/ModuleTeamProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { isBattleTeam } from './fighters';
import { changeModuleTeam, teamIdsOf, toModuleTeamRecord } from './teams';

handleRequests(ModuleTeamProto, {
  GetAllModuleTeamInfo: ({ player }) => ({
    teams: teamIdsOf(player)
      .filter((teamId) => !isBattleTeam(teamId))
      .map((moduleId) => toModuleTeamRecord(player, moduleId)),
  }),

  ChangeModuleTeam({ player }, { moduleId = 0, slots = [] }) {
    changeModuleTeam(player, moduleId, slots);
    return { team: toModuleTeamRecord(player, moduleId) };
  },
});
