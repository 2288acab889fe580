import * as ModuleTeamProto from '#proxy/ModuleTeamProto';
import { feature } from '../../Feature';
import { statePart } from '../../State';
import { checkPlaces } from './places';

/** Slots by the module that fights with them. */
const teams = statePart('moduleTeams', (): Record<number, { pos: number; uuid: string }[]> => ({}));

feature(ModuleTeamProto, {
  GetAllModuleTeamInfo: ({ player }) => ({
    teams: Object.entries(teams(player)).map(([moduleId, slots]) => ({ moduleId: Number(moduleId), slots })),
  }),

  ChangeModuleTeam({ player }, { moduleId = 0, slots = [] }) {
    checkPlaces(player, slots);
    const team = Array.from(slots, ({ pos = 0, uuid = '' }) => ({ pos, uuid }));
    teams(player)[moduleId] = team;
    return { team: { moduleId, slots: team } };
  },
});
