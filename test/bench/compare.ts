export type Cases = Record<string, () => unknown>;

/** Median milliseconds of one call of each case; the cases take turns, so that a busy machine slows all alike. */
export function compare<C extends Cases>(cases: C, rounds = 60, calls = 20): { [K in keyof C]: number } {
  const times = Object.entries(cases).map(([name, run]) => ({ name, run, samples: [] as number[] }));
  for (let round = 0; round < rounds; round++) {
    for (const { run, samples } of times) {
      const start = performance.now();
      for (let call = 0; call < calls; call++) run();
      samples.push((performance.now() - start) / calls);
    }
  }
  const medians = times.map(({ name, samples }) => [name, samples.sort((a, b) => a - b)[rounds >> 1]]);
  return Object.fromEntries(medians);
}
