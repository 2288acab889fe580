/** Row of the benchmark's result table. */
export interface BenchmarkRow {
  what: string;
  measured: string;
  goal: string;
  ok: boolean;
}

export const median = (numbers: number[]): number => numbers.sort((a, b) => a - b)[numbers.length >> 1];

/**
 * Runs the cases in turns, so that other load on the machine affects all of them equally. Returns the median time of
 * each case in milliseconds.
 */
export function medianTimes<K extends string>(
  cases: Record<K, () => void>,
  rounds = 41,
  warmup = 5,
): Record<K, number> {
  const names = Object.keys(cases) as K[];
  const times = Object.fromEntries(names.map((name) => [name, [] as number[]])) as Record<K, number[]>;
  for (let round = -warmup; round < rounds; round++) {
    for (const name of names) {
      const start = performance.now();
      cases[name]();
      if (round >= 0) times[name].push(performance.now() - start);
    }
  }
  return Object.fromEntries(names.map((name) => [name, median(times[name])])) as Record<K, number>;
}

/** Creates a row that limits one time to a multiple of another. */
export function ratioRow(what: string, time: number, otherTime: number, limit: number): BenchmarkRow {
  const ratio = time / otherTime;
  return {
    what,
    measured: `${time.toFixed(3)} ms to ${otherTime.toFixed(3)} ms = ${ratio.toFixed(2)}`,
    goal: `≤ ${limit}`,
    ok: ratio <= limit,
  };
}

export function limitRow(what: string, measured: number, limit: number, unit = 'ms'): BenchmarkRow {
  return { what, measured: `${measured.toFixed(3)} ${unit}`, goal: `≤ ${limit} ${unit}`, ok: measured <= limit };
}
