import { test } from 'vitest';
import { GameServer } from '#sandbox/GameServer';
import { MemoryStore } from '#sandbox/Store';
import { readTables } from '#sandbox/tables';
import { madeIds } from '#sandbox/origins';
import { cardOf } from '#sandbox/features/player/card';
import { rankList } from '#sandbox/rankings';
test('x', () => {
  readTables();
  const { world } = new GameServer({ store: new MemoryStore(), log: () => {} });
  const t0 = performance.now();
  const all = madeIds.map((id) => world.findPlayer(id)).map((p) => [p.origin.stage, cardOf(p).fightCap ?? 0] as const).sort((a, b) => a[1] - b[1]);
  console.log('cards', performance.now() - t0);
  console.log(all.filter((_, i) => i % 10 === 0 || i > 290).map(([s, f]) => `${s}:${f}`).join(' '));
  for (let i = 0; i < 4; i++) { const t = performance.now(); world.transact(() => rankList(world.findPlayer(1001), 2, 100)); console.log('rank', performance.now() - t); }
});
