/*
 * Stores a player's numbered battle teams and the team chosen for each module, and answers the
 * requests that read or change them. The slots live in the state here, while the gear comes from
 * the gear feature; `teamRecord` joins the two for every reply that shows a team. A new line-up
 * replaces the old one as a whole, and gear can be placed only for a hero who is already in the
 * stored team.
 */
import { BATTLE_TEAMS, FORMATION_SIZE } from '#define/Hero';
import * as BattleFormationProto from '#proxy/BattleFormationProto';
import { ErrorCode, Refusal } from '../../ErrorCode';
import { feature } from '../../Feature';
import type { Player } from '../../Player';
import { statePart } from '../../State';
import { teamGear } from '../gear/placements';
import { placeInTeam, stripTeam } from '../gear/teamGear';
import { checkPlaces } from './places';
import { findHero } from './roster';

interface Slot {
  pos: number;
  uuid: string;
  partnerUuid: string;
}

/** Teams by their number, and the number of the team that each feature fights with. */
const state = statePart('battleTeams', () => ({
  teams: {} as Record<number, Slot[]>,
  uses: {} as Record<number, number>,
}));

const teamRecord = (player: Player, teamId: number) => ({
  teamId,
  slots: state(player).teams[teamId] ?? [],
  gear: Object.entries(teamGear(player)[teamId] ?? {}).map(([heroUuid, { runeUuids, ...gear }]) => ({
    heroUuid,
    ...gear,
    runeUuids: Object.entries(runeUuids).map(([pos, uuid]): [number, string] => [Number(pos), uuid]),
  })),
});

feature(BattleFormationProto, {
  GetBattleFormationInfo({ player }) {
    const { teams, uses } = state(player);
    return {
      teams: Object.keys(teams).map((teamId) => teamRecord(player, Number(teamId))),
      uses: Object.entries(uses).map(([moduleId, teamId]) => ({ moduleId: Number(moduleId), teamId })),
    };
  },

  ChangeBattleTeam({ player }, { teamId = 0, slots = [] }) {
    if (teamId < 1 || teamId > BATTLE_TEAMS || slots.length > FORMATION_SIZE)
      throw new Refusal(ErrorCode.DamagedRequest);
    checkPlaces(player, slots);
    // Copies just the three known fields and fills in defaults, so that stored slots are complete.
    const team = Array.from(slots, ({ pos = 0, uuid = '', partnerUuid = '' }) => ({ pos, uuid, partnerUuid }));
    // A partner is optional, but a named one needs a position above 0 in its own hero record. This
    // is checked before the state changes, so a refused request leaves the old team in place.
    const isSound = team.every(({ partnerUuid }) => !partnerUuid || findHero(player, partnerUuid).pos > 0);
    if (!isSound) throw new Refusal(ErrorCode.NoSuchHero);
    state(player).teams[teamId] = team;
    // Must run before `teamRecord`, which reads the gear for the reply. Partners aren't in the
    // list that it gets.
    stripTeam(
      player,
      teamId,
      team.map(({ uuid }) => uuid),
    );
    return { team: teamRecord(player, teamId) };
  },

  UseBattleTeam({ player }, { moduleId = 0, teamId = 0 }) {
    if (teamId > BATTLE_TEAMS) throw new Refusal(ErrorCode.DamagedRequest);
    // A module has one team at a time, but several modules may share a team.
    state(player).uses[moduleId] = teamId;
    return { use: { moduleId, teamId } };
  },

  ChangeTeamGear({ player }, { teamId = 0, heroUuid = '', type = 0, pos = 0, uuid = '' }) {
    // A team that was never set gives undefined and is refused like a stranger. Being a partner
    // doesn't count as membership.
    const isMember = state(player).teams[teamId]?.some((slot) => slot.uuid === heroUuid);
    if (!isMember) throw new Refusal(ErrorCode.NoSuchHero);
    placeInTeam(player, teamId, { heroUuid, type, pos, uuid });
    return { team: teamRecord(player, teamId) };
  },
});
