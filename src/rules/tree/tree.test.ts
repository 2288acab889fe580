/*
 * Tests how a `TreePlayer` orders its trees, scales their time and reacts to `skip`. `play` gives
 * each test a player with an empty log, and `say` nodes write to that log when they run, so its
 * entries show which trees ran and in what order.
 */
import { expect, test } from 'vitest';
import { ActionBtNodeParser } from './ActionBtNodeParser';
import { Blackboard } from './Blackboard';
import { createParser, nodeKind } from './nodeKind';
import { wait } from './nodes/wait';
import { TreePlayer } from './TreePlayer';

let log: string[] = [];
const say = nodeKind(
  'TestSayBtNodeVo',
  class extends ActionBtNodeParser<{ Text: string; Also?: () => void }> {
    protected override doActionOnce(): void {
      log.push(this._data.Text);
      // Runs after the push, so the node's own text comes before whatever the callback sets off.
      this._data.Also?.();
    }
  },
);

class TestBlackboard extends Blackboard {
  speed = 1;
  override getTimeScale(): number {
    return this.speed;
  }
}

function play() {
  log = [];
  const tree = new TreePlayer(new TestBlackboard());
  const add = (...nodes: Parameters<typeof createParser>[0][]) => {
    for (const node of nodes) tree.add(createParser(node, tree.blackboard));
  };
  return { tree, add, blackboard: tree.blackboard as TestBlackboard };
}

test('trees play one after another, at the speed of their scene, and others beside them', () => {
  const { tree, add, blackboard } = play();
  expect(tree.isDone).toBe(true);
  add(wait({ Duration: 1 }), say({ Text: 'after' }));
  blackboard.speed = 2;
  tree.update(0.25);
  tree.addSyncRun(createParser(say({ Text: 'beside' }), blackboard));
  tree.update(0.2);
  // At speed 2, the updates of 0.25 and 0.2 seconds make 0.9, still short of the wait of 1.
  expect(log).toEqual(['beside']);
  tree.update(0.2);
  tree.update(0.2);
  // Unscaled, the four updates add up to only 0.85 seconds, so 'after' appears only if the speed
  // counts.
  expect(log).toEqual(['beside', 'after']);
  expect(tree.isDone).toBe(true);
});

test('a node may end its own tree and begin the next', () => {
  const { tree, add } = play();
  const restart = () => {
    // Must come before `add`, or the skip would also meet the new tree.
    tree.skip();
    add(say({ Text: 'new' }));
  };
  add(say({ Text: 'old', Also: restart }), say({ Text: 'never' }));
  tree.update(0.1);
  tree.update(0.1);
  expect(log).toEqual(['old', 'new']);
  add(wait({ Duration: 9 }));
  tree.skip(true);
  // With `true`, the skip takes effect only in the next update.
  expect(tree.isDone).toBe(false);
  tree.update(0.1);
  expect(tree.isDone).toBe(true);
});
