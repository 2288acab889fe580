import { sumTriples } from '#config/growth/costs';
import { getRuneFragments } from '#config/growth/gear/runes';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import { GameMgr } from '#core/game/GameMgr';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { RuneProxy } from '../gear/RuneProxy';

/** Number of runes to take apart from a stack. */
export interface RuneAmount {
  readonly uuid: string;
  readonly code: number;
  readonly num: number;
}

/** Returns the items gained by taking the runes apart. */
export const getResolveRewards = (runes: readonly RuneAmount[]): EntityRecord[] =>
  sumTriples(
    ...runes.map(({ code, num }) =>
      getRuneFragments(code).map(([type, item, count]) => [type, item, count * num] as const),
    ),
  ).map(toRecord);

export const resolveRunes = (runes: readonly RuneAmount[], onEnd: OnEnd): void =>
  RuneProxy.Ins.ResolveRuneRequest({ costs: runes }, [], GameMgr.Ins.reconnectOnTimeout(onEnd));
