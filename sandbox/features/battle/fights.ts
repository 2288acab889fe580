import type { MessageOut } from '#extension/socket/ProtoModule';
import type { EBattleType_Battle_Enum, SBattleInfoP_Battle_S2C } from '#proxy/BattleProto';
import { toEntities } from '#rules/battle/entities';
import { reportFight, sumUp } from '#rules/battle/report';
import { records } from '../../records';
import { worldPart } from '../../State';
import type { World } from '../../World';
import type { Team } from './teams';

/** A whole fight, as clients get it. */
export type FightRecord = MessageOut<typeof SBattleInfoP_Battle_S2C>;

const KEPT = 100;
const MAX_ROUND = 20;

const numbers = worldPart('fights', () => ({ lastFight: 0, lastReplay: 0 }));

/** The newest hundred: each takes the place of the one a hundred before. */
const kept = records('fight', (): FightRecord => ({}));

/** Decides a fight between two teams, of which the first attacks, and keeps its report. */
export function fight(world: World, battleType: EBattleType_Battle_Enum, teams: readonly [Team, Team]): FightRecord {
  const number = ++numbers(world).lastFight;
  const uuid = `fight-${number}`;
  const { outcome, rounds } = reportFight(toEntities(teams), { uuid, maxRound: MAX_ROUND });
  const sums = sumUp(rounds);
  const record: FightRecord = {
    uuid,
    battleType,
    teams,
    rounds,
    result: outcome.result,
    entityResults: Array.from(outcome.entites, ([entityId, { life }]) => ({ entityId, life })),
    hurt: teams[1].entities.reduce((sum, { entityId }) => sum + (sums.get(entityId)?.taken ?? 0), 0),
  };
  return kept.put(world, number % KEPT, record);
}

/** A kept fight as a new one: the client plays each uuid once. Nothing when it is no longer kept. */
export function replay(world: World, uuid: string): FightRecord | undefined {
  const record = kept.find(world, Number(uuid.split('-')[1]) % KEPT);
  if (record?.uuid !== uuid) return undefined;
  return { ...record, uuid: `${uuid}-${++numbers(world).lastReplay}`, clientReward: undefined };
}
