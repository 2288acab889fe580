import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';

/** From when on a phase lasts, in epoch seconds. */
export interface PhaseStart {
  readonly status: Status;
  readonly startDt: number;
}

export interface Phase extends PhaseStart {
  readonly endDt: number;
}

/** A round of the league. Its last entry is the start of what follows it: the next round, or the next cycle. */
export interface Round {
  /** Within the cycle, from 1 on. */
  readonly roundNum: number;
  readonly sInfos: readonly PhaseStart[];
}

/** The round that a moment lies in; the last one afterwards. */
export const roundAt = <R extends Round>(rounds: readonly R[], time: number): R | undefined =>
  rounds.find(({ sInfos }) => time < sInfos[sInfos.length - 1].startDt) ?? rounds.at(-1);

/** What goes on at a moment. Between cycles nothing does. */
export function phaseAt(rounds: readonly Round[], time: number): Phase {
  for (const { sInfos } of rounds) {
    const next = sInfos.findIndex(({ startDt }) => time < startDt);
    if (next > 0) return { ...sInfos[next - 1], endDt: sInfos[next].startDt };
    if (next === 0) return { status: Status.Close, startDt: time, endDt: sInfos[0].startDt };
  }
  const startDt = rounds.at(-1)?.sInfos.at(-1)?.startDt ?? time;
  return { status: Status.Close, startDt, endDt: startDt };
}

/** When a phase of a round begins, if the round has it. The last entry belongs to what follows the round. */
export const findStart = ({ sInfos }: Round, status: Status): number | undefined =>
  sInfos.slice(0, -1).find((phase) => phase.status === status)?.startDt;

/** When a phase of a round begins. One that the round lacks begins with the round. */
export const startOf = (round: Round, status: Status): number => findStart(round, status) ?? round.sInfos[0].startDt;
