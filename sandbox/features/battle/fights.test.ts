import { beforeAll, expect, test } from 'vitest';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MemoryStore } from '#sandbox/core/Store';
import { readTables } from '#sandbox/core/tables';
import { GameServer } from '#sandbox/GameServer';
import { openAccount } from '../login/login';
import { simulatePlayerFight, storeFight } from './fights';

beforeAll(readTables);

test('gives new fights unused ids after the file with the last id was deleted or replaced by an older copy', () => {
  const store = new MemoryStore();
  /** Restarts the server with the given file, and returns the id of a new fight. */
  const fightAfterRestart = (lastIds: string | undefined) => {
    store.save(new Map([['fights', lastIds]]));
    const { world } = new GameServer({ store, log: () => {} });
    return world.transact(() => {
      const [ann, bob] = ['ann', 'bob'].map((name) => openAccount(world, 1, name));
      const record = simulatePlayerFight(ann, bob, Type.EBattleTypePvP);
      storeFight(world, record);
      return record.uuid;
    });
  };
  const firstId = fightAfterRestart(undefined);
  const olderFile = store.load('fights');
  const secondId = fightAfterRestart(olderFile);
  expect(new Set([firstId, secondId, fightAfterRestart(olderFile), fightAfterRestart(undefined)]).size).toBe(4);
});
