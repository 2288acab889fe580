import * as ModuleTeamProto from '#proxy/ModuleTeamProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { isBattleTeam } from './fighters';
import { changeModuleTeam, moduleTeam, teamIds } from './teams';

handleRequests(ModuleTeamProto, {
  GetAllModuleTeamInfo: ({ player }) => ({
    teams: teamIds(player)
      .filter((teamId) => !isBattleTeam(teamId))
      .map((moduleId) => moduleTeam(player, moduleId)),
  }),

  ChangeModuleTeam({ player }, { moduleId = 0, slots = [] }) {
    changeModuleTeam(player, moduleId, slots);
    return { team: moduleTeam(player, moduleId) };
  },
});
