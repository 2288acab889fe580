import { afterEach, expect, test } from 'vitest';
import { RefClass } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { engine } from '../frame/Engine';
import { Component } from '../scene/Component';
import { clone } from '../scene/clone';
import type { Node } from '../scene/Node';
import { Prefab } from './Prefab';

@RefClass
class Panel extends Component {
  title = '';
  box: Node | null = null;
  rows: Panel[] = [];
  item: Prefab | null = null;
  seen = '';
  protected loadId = 0;
  override onLoad(): void {
    this.loadId = 7;
    this.seen = `${this.title}:${this.box?.name}:${this.rows.map((row) => row.title)}`;
  }
}

afterEach(() => {
  Log.setSink(null);
  engine.root.destroyAllChildren();
  engine.step(0);
});

const createRowSpec = (name: string) => ({ name, components: [{ type: 'Panel', props: { title: name } }] });

const tree = {
  name: 'window',
  size: [100, 50],
  components: [
    {
      type: 'Panel',
      props: {
        title: 'mail',
        box: { node: 'b' },
        rows: [
          { component: 'Panel', node: 'a' },
          { component: 'Panel', node: 'b' },
        ],
        item: { name: 'cell', children: [] },
      },
    },
  ],
  children: [createRowSpec('a'), { ...createRowSpec('b'), active: false }],
} as unknown as Prefab['tree'];

test('a prefab creates its nodes with settings and references before any component loads', () => {
  const node = new Prefab(tree).instantiate();
  const panel = node.getComponent(Panel)!;
  expect(panel.seen).toBe('');
  engine.root.addChild(node);
  expect(panel.seen).toBe('mail:b:a,b');
  expect(panel.item?.instantiate().name).toBe('cell');
  expect([node.width, node.height, node.anchorX]).toEqual([100, 50, 0.5]);
});

test('unknown components and nodes are logged, and everything else is created', () => {
  const loggedLines: string[] = [];
  Log.setSink((_level, values) => loggedLines.push(values.join(' ')));
  const components = [{ type: 'Nobody' }, { type: 'Panel', props: { title: 'x', box: { node: 'gone' } } }];
  const node = new Prefab({ name: 'w', components } as unknown as Prefab['tree'], undefined, 'bag/w').instantiate();
  expect(node.getComponent(Panel)?.title).toBe('x');
  expect(loggedLines).toEqual([
    'Layout bag/w: node "w" names the unknown component "Nobody"',
    'Layout bag/w: there is no node "gone"',
  ]);
});

test('a clone has the current settings and refers to its own nodes', () => {
  const node = new Prefab(tree).instantiate();
  node.find('a')!.getComponent(Panel)!.title = 'changed';
  const copy = clone(node);
  const panel = copy.getComponent(Panel)!;
  expect(panel.box).toBe(copy.find('b'));
  expect(panel.rows.map((r) => r.node.parent)).toEqual([copy, copy]);
  expect(panel.rows[0].title).toBe('changed');
  expect(copy.find('b')!.active).toBe(false);
});

test('a clone copies fields that code set on an inactive branch, but not the state of an active one', () => {
  const node = new Prefab(tree).instantiate();
  const inactiveNode = node.find('b')!;
  inactiveNode.getComponent(Panel)!.seen = 'set';
  expect(clone(inactiveNode).getComponent(Panel)!.seen).toBe('set');
  engine.root.addChild(node);
  expect(clone(node).getComponent(Panel)).toMatchObject({ title: 'mail', seen: '', loadId: 0 });
});

test('branches of a prefab can use the same node names', () => {
  const createCellSpec = (title: string) => ({
    name: 'cell',
    components: [{ type: 'Panel', props: { title, box: { node: 'icon' } } }],
    children: [{ name: 'icon', size: [title.length, 0] }],
  });
  const node = new Prefab({
    name: 'w',
    children: [createCellSpec('a'), createCellSpec('bb')],
  } as unknown as Prefab['tree']).instantiate();
  expect(node.getComponentsInChildren(Panel).map(({ box }) => box?.width)).toEqual([1, 2]);
});
