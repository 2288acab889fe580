import { test } from 'vitest';
import { HEROES } from '#content/characters/roster';
import { enemyLevel } from '#content/tables/growth';
import { heroCode, PACK, TRIAL_BOSSES } from '#content/tables/pack';
import { fighterOf } from '#rules/battle/fighters';
import { toEntities } from '#rules/battle/entities';
import { reportFight, sumUp } from '#rules/battle/report';
import { readTables } from '#sandbox/tables';

readTables();
const STAGE = Number(process.env.S ?? 100), K = Number(process.env.K ?? 2500), ROUNDS = Number(process.env.R ?? 8);
const pool = PACK.filter(({ quality }) => quality >= 4 && quality <= 6);
const cache = new Map<string, number>();
function damage(team: readonly number[], boss: number): [number, number] {
  let sum = 0, rounds = 0;
  for (let seed = 0; seed < 3; seed++) {
    const ours = team.flatMap((h, i) => fighterOf(1101 + i, { code: heroCode(pool[h].subType, 5), level: Math.round(enemyLevel(STAGE) * 1.05), sectionLevel: 6 }) ?? []);
    const foe = fighterOf(2104, { code: heroCode(TRIAL_BOSSES[boss].subType), level: enemyLevel(STAGE) }, { strength: K })!;
    foe.life = foe.lifeMax = 1e9;
    const { rounds: r } = reportFight(toEntities([{ entities: ours }, { entities: [foe] }]), { uuid: `s${seed}`, maxRound: ROUNDS });
    sum += sumUp(r).get(2104)?.taken ?? 0; rounds += r.length;
  }
  return [sum / 3, rounds / 3];
}
test('sim', () => {
  const best: number[][] = [];
  for (let b = 0; b < TRIAL_BOSSES.length; b++) {
    let top: number[] = [], most = 0;
    let rnd = 12345 + b;
    const rand = (n: number) => { rnd = (rnd * 1103515245 + 12345) & 0x7fffffff; return Math.floor((rnd / 0x7fffffff) * n) % n; };
    for (let start = 0; start < 3; start++) {
      let team = [...Array(pool.length).keys()].sort(() => rand(3) - 1).slice(0, 5);
      let now = damage(team, b)[0];
      for (let i = 0; i < 160; i++) {
        const next = [...team];
        if (rand(3) === 0) { const [x, y] = [rand(5), rand(5)]; [next[x], next[y]] = [next[y], next[x]]; }
        else { const h = rand(pool.length); if (next.includes(h)) continue; next[rand(5)] = h; }
        const d = damage(next, b)[0];
        if (d > now) { now = d; team = next; }
      }
      if (now > most) { most = now; top = team; }
    }
    best.push(top);
    console.log(TRIAL_BOSSES[b].name, Math.round(most), damage(top, b)[1].toFixed(1), top.map((h) => `${pool[h].name}(${pool[h].skill.deed})`).join(' '));
  }
  console.log('rows: team, columns: boss; share of the best');
  for (const [i, team] of best.entries()) console.log(TRIAL_BOSSES[i].name.padEnd(6), best.map((own, b) => Math.round((100 * damage(team, b)[0]) / damage(own, b)[0])).join('\t'));
}, 600000);
