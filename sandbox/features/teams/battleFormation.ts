/*
 * Answers the requests for battle teams: reading them, changing heroes or gear, and choosing a
 * team for a feature. The changes are made by the functions of teams, and each reply is built
 * after the change so that it shows the new team.
 */
import * as BattleFormationProto from '#proxy/BattleFormationProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { isBattleTeam, teamState } from './fighters';
import { changeBattleTeam, changeTeamGear, teamIdsOf, toBattleTeamRecord, useTeam } from './teams';

handleRequests(BattleFormationProto, {
  // Teams stored by module id belong to a single feature and are left out. The keys of uses are
  // strings at runtime, so they are converted back to numbers.
  GetBattleFormationInfo: ({ player }) => ({
    teams: teamIdsOf(player)
      .filter(isBattleTeam)
      .map((teamId) => toBattleTeamRecord(player, teamId)),
    uses: Object.entries(teamState(player).uses).map(([moduleId, teamId]) => ({ moduleId: Number(moduleId), teamId })),
  }),

  ChangeBattleTeam({ player }, { teamId = 0, slots = [] }) {
    changeBattleTeam(player, teamId, slots);
    return { team: toBattleTeamRecord(player, teamId) };
  },

  UseBattleTeam({ player }, { moduleId = 0, teamId = 0 }) {
    useTeam(player, moduleId, teamId);
    return { use: { moduleId, teamId } };
  },

  ChangeTeamGear({ player }, { teamId = 0, heroUuid = '', type = 0, pos = 0, uuid = '' }) {
    changeTeamGear(player, teamId, { heroUuid, type, pos, uuid });
    return { team: toBattleTeamRecord(player, teamId) };
  },
});
