import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';

/** Start of a phase, in epoch seconds. */
export interface PhaseStart {
  readonly status: Status;
  readonly startDt: number;
}

export interface Phase extends PhaseStart {
  readonly endDt: number;
}

/**
 * A round of the league. `sInfos` lists when the phases of the round start; the last entry is the start of the next
 * round or cycle.
 */
export interface Round {
  /** Number within the cycle, from 1. */
  readonly roundNum: number;
  readonly sInfos: readonly PhaseStart[];
}

/** Returns the round that takes place at a time. After the end of all rounds, returns the last one. */
export const getRoundAt = <R extends Round>(rounds: readonly R[], time: number): R | undefined =>
  rounds.find(({ sInfos }) => time < sInfos[sInfos.length - 1].startDt) ?? rounds.at(-1);

/** Returns the phase that takes place at a time. Between two cycles this is `Close`. */
export function getPhaseAt(rounds: readonly Round[], time: number): Phase {
  for (const { sInfos } of rounds) {
    const nextPhaseIndex = sInfos.findIndex(({ startDt }) => time < startDt);
    if (nextPhaseIndex > 0) return { ...sInfos[nextPhaseIndex - 1], endDt: sInfos[nextPhaseIndex].startDt };
    if (nextPhaseIndex === 0) return { status: Status.Close, startDt: time, endDt: sInfos[0].startDt };
  }
  const startDt = rounds.at(-1)?.sInfos.at(-1)?.startDt ?? time;
  return { status: Status.Close, startDt, endDt: startDt };
}

/**
 * Returns when a phase of the round begins, or undefined if the round doesn't have this phase. The last entry is
 * ignored, because it belongs to the next round or cycle.
 */
export const findPhaseStart = ({ sInfos }: Round, status: Status): number | undefined =>
  sInfos.slice(0, -1).find((phase) => phase.status === status)?.startDt;

/** Returns when a phase of the round begins. If the round doesn't have this phase, returns when the round begins. */
export const phaseStartOf = (round: Round, status: Status): number =>
  findPhaseStart(round, status) ?? round.sInfos[0].startDt;
