/*
 * Checks reuse at two levels: `PoolMgr` with instances of a small registered class, and
 * `NodeObjectFactory` through the helper components of two lists. Identity checks show whether an
 * object was reused or newly built.
 */
import { expect, test } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { NodeObjectFactory, NodeObjectType } from './NodeObjectFactory';
import { NodePoolForListHelper } from './NodePoolForListHelper';
import { PoolMgr } from './PoolMgr';

@RefClass
class TestRecord {
  uses = 0;
  text = '';
  impl() {
    this.uses++;
  }
  recover() {
    this.text = '';
  }
}

test('an instance that was returned to the pool is reset and reused', () => {
  const firstRecord = PoolMgr.Ins.impl(TestRecord);
  firstRecord.text = 'used';
  // The first record is still in use, so the pool has to create another.
  const secondRecord = PoolMgr.Ins.impl(TestRecord);
  expect(secondRecord).not.toBe(firstRecord);
  PoolMgr.Ins.recover(firstRecord);
  expect(PoolMgr.Ins.impl(TestRecord)).toBe(firstRecord);
  // `impl` ran at creation and again at reuse, which gives 2 uses, while `recover` emptied the
  // text.
  expect(firstRecord).toMatchObject({ uses: 2, text: '' });
});

test('only registered classes can be pooled', () => {
  // Extends a registered class but isn't registered itself, which is what counts.
  class Unnamed extends TestRecord {}
  expect(() => PoolMgr.Ins.impl(Unnamed)).toThrow('Unnamed');
});

test('lists of the same node type share their item nodes', () => {
  const list = new Node().addComponent(NodePoolForListHelper);
  const createdNodes: Node[] = [];
  const createNode = () => {
    createdNodes.push(new Node());
    // Gives the node a parent, so that the test can see `giveBack` detach it.
    list.node.addChild(createdNodes[createdNodes.length - 1]);
    return createdNodes[createdNodes.length - 1];
  };
  list.take(createNode);
  list.take(createNode);
  for (const node of [...createdNodes]) list.giveBack(node);
  expect(list.node.children).toEqual([]);
  expect(NodeObjectFactory.Ins.get(NodeObjectType.BattleHeroObj)).toBeUndefined();

  const other = new Node().addComponent(NodePoolForListHelper);
  expect(createdNodes).toContain(other.take(createNode));
  expect(createdNodes).toContain(NodeObjectFactory.Ins.get(NodeObjectType.ItemCell));
  expect(createdNodes).toHaveLength(2);
  // Two nodes were given back and both have been taken again, so none is left.
  expect(NodeObjectFactory.Ins.get(NodeObjectType.ItemCell)).toBeUndefined();
});
