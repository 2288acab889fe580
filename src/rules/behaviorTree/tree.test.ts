/*
 * Plays small trees through a `BehaviorTreePlayer` with fixed time steps and compares the texts
 * that they log. The logging nodes write to the shared `log`, which `createPlayer` replaces, so
 * each test creates its player before it plays any nodes. Node types are checked by timeline:
 * `recordTimeline` notes the step in which each text appears, so both order and timing count.
 */
import { expect, test } from 'vitest';
import { ActionBtNodeParser } from './ActionBtNodeParser';
import { BehaviorTreePlayer } from './BehaviorTreePlayer';
import { Blackboard } from './Blackboard';
import { type BtNodeVo, createParser, defineNodeType } from './defineNodeType';
import { parallel, race, random, selector, sequence } from './nodes/composites';
import { hasText } from './nodes/conditions';
import { alwaysSucceed, delay, repeatUntilSuccess, syncRun } from './nodes/decorators';
import { wait } from './nodes/wait';

let log: string[] = [];
const logText = defineNodeType(
  'TestSayBtNodeVo',
  class extends ActionBtNodeParser<{ Text: string; Also?: () => void }> {
    protected override doActionOnce(): void {
      log.push(this._data.Text);
      // Runs inside the node's own action, so a test can change the player while it is still
      // updating.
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

function createPlayer() {
  log = [];
  const tree = new BehaviorTreePlayer(new TestBlackboard());
  const add = (...nodes: Parameters<typeof createParser>[0][]) => {
    for (const node of nodes) tree.add(createParser(node, tree.blackboard));
  };
  return { tree, add, blackboard: tree.blackboard as TestBlackboard };
}

test('plays trees one after another at the speed of the scene, and others in parallel', () => {
  const { tree, add, blackboard } = createPlayer();
  expect(tree.isDone).toBe(true);
  add(wait({ Duration: 1 }), logText({ Text: 'after' }));
  // At this speed the wait has run for 0.5, 0.9 and 1.3 seconds after the three updates that
  // follow. Unscaled, all four updates would add up to only 0.85 seconds, and 'after' would be
  // missing.
  blackboard.speed = 2;
  tree.update(0.25);
  tree.addSyncRun(createParser(logText({ Text: 'beside' }), blackboard));
  tree.update(0.2);
  expect(log).toEqual(['beside']);
  tree.update(0.2);
  tree.update(0.2);
  expect(log).toEqual(['beside', 'after']);
  expect(tree.isDone).toBe(true);
});

test('a node can end its own tree and start the next one', () => {
  const { tree, add } = createPlayer();
  const restart = () => {
    tree.skip();
    add(logText({ Text: 'new' }));
  };
  // 'never' is already queued when 'old' runs, so the skip must drop it but keep 'new', which is
  // added after the skip.
  add(logText({ Text: 'old', Also: restart }), logText({ Text: 'never' }));
  tree.update(0.1);
  tree.update(0.1);
  expect(log).toEqual(['old', 'new']);
  add(wait({ Duration: 9 }));
  // With `true` the player stays busy until the next update, which then ends the 9-second wait
  // after only 0.1 seconds.
  tree.skip(true);
  expect(tree.isDone).toBe(false);
  tree.update(0.1);
  expect(tree.isDone).toBe(true);
});

/** Plays a node for 20 steps of 1/8 second. Returns the logged texts, each with its step. */
function recordTimeline(node: BtNodeVo, texts: Record<string, string> = {}): string {
  const { tree, add, blackboard } = createPlayer();
  for (const [key, text] of Object.entries(texts)) blackboard.writeStringData(key, text);
  // 'end' is a tree of its own, so it appears in the step after the one in which the node
  // completed.
  add(node, logText({ Text: 'end' }));
  const loggedTexts: string[] = [];
  for (let step = 1; step <= 20; step++) {
    tree.update(0.125);
    for (const text of log.splice(0)) loggedTexts.push(`${text} ${step}`);
  }
  return loggedTexts.join(', ');
}

const a = logText({ Text: 'a' });
const b = logText({ Text: 'b' });
const afterDelay = (Duration: number, node: BtNodeVo) => sequence(wait({ Duration }), node);
/**
 * Fails unless 'yes' has been written under 'ready' before the node runs.
 */
const isReady = hasText({ Key: 'ready', Text: 'yes' });

// A wait of 0.5 seconds takes four steps of 0.125, and the node after it runs in that same step:
// 'a 4'. These fractions are exact in binary, so no rounding error shifts a step.
test.each([
  ['nodes that take no time run in the same step', sequence(a, b), 'a 1, b 1, end 2'],
  ['a sequence waits', sequence(afterDelay(0.5, a), b), 'a 4, b 4, end 5'],
  ['a failure ends a sequence', sequence(a, isReady, b), 'a 1, end 2'],
  ['a selector stops at the first node that succeeds', selector(isReady, a, b), 'a 1, end 2'],
  ['all together', parallel(afterDelay(0.5, a), afterDelay(0.25, b)), 'b 2, a 4, end 5'],
  ['a race ends with the first node', race(afterDelay(0.5, a), afterDelay(0.25, b)), 'b 2, end 3'],
  ['any one', random(a, a), 'a 1, end 2'],
  ['a delay', delay({ Delay: 0.375, Child: a }), 'a 3, end 4'],
  [
    'a synchronous run is parallel to the tree',
    sequence(syncRun({ Child: afterDelay(0.375, a) }), b),
    'b 1, end 2, a 4',
  ],
  [
    'a node that always succeeds, even if its child fails',
    sequence(alwaysSucceed({ Child: isReady }), a),
    'a 1, end 2',
  ],
])('node types: %s', (_, node, loggedTexts) => {
  expect(recordTimeline(node)).toBe(loggedTexts);
});

test('repeatUntilSuccess repeats a node until it succeeds, and the nodes after it wait', () => {
  const node = repeatUntilSuccess({ Child: sequence(a, isReady) });
  // Without 'ready' the sequence fails in each of the 20 steps, so 'end' never appears.
  expect(recordTimeline(node)).toBe(Array.from({ length: 20 }, (_, i) => `a ${i + 1}`).join(', '));
  expect(recordTimeline(node, { ready: 'yes' })).toBe('a 1, end 2');
});
