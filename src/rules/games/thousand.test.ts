/*
 * Plays 1000 seeded baskets per dropper and prints score quantiles; without assertions, only an
 * exception or the timeout fails it.
 */
import { test } from 'vitest';
import { droppers, fillBasket } from '#test/harness/gamers';
import { mostPoints } from './fruits';
test('x', () => {
  for (const name of ['careless', 'attentive'] as const) {
    const scores: number[] = []; let worst = 0;
    for (let i = 0; i < 1000; i++) { const s = fillBasket(`g${i}`, droppers[name]).score; scores.push(s); worst = Math.max(worst, s / mostPoints(`g${i}`)); }
    // Quantile 0.999 reads index 999, the highest score.
    scores.sort((a, b) => a - b); console.log(name, [0, 0.1, 0.5, 0.9, 0.95, 0.999].map((q) => scores[Math.floor(q * 1000)]), 'highest share of the limit', worst);
  }
}, 3e6);
