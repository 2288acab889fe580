import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SkillBaseLO } from '#config/tables/skill';
import { Log } from '#engine/base/Log';
import { component, node } from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { countdown, skillItem } from '../kit';
import '../registerComponents';
import { SkillItemComponent } from './SkillItemComponent';
import { TimerComponent } from './TimerComponent';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => {
  harness.end();
  Log.setSink(null);
});

const pictureName = (node: Node, name: string) => node.find(name)!.getComponent(GameSprite)!.source.split('/').at(-1);

const skills = SkillBaseLO.store.getValues();
const ACTIVE_SKILL_ID = skills.find(({ action }) => action === 2)!.id;
const PASSIVE_SKILL_ID = skills.find(({ action }) => action === 0)!.id;

test.each([
  [{ code: ACTIVE_SKILL_ID }, 'jspy_img_jinengk1', 'jspy_img_zbdkhong', undefined],
  [{ code: PASSIVE_SKILL_ID }, 'jspy_img_jinengk2', undefined, 'jspy_img_zbdkh'],
  [{ code: PASSIVE_SKILL_ID, unlock: false }, 'jspy_img_jinengkhui', undefined, 'jspy_img_zbdkhui'],
  [{ code: ACTIVE_SKILL_ID, showSkillType: false }, 'jspy_img_jinengk1', undefined, undefined],
  [{ code: 0 }, '', undefined, undefined],
  [{ code: 77 }, '', undefined, undefined],
])('shows the right frame and marks for skill %j', (data, frame, activeMark, passiveMark) => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(...values));
  const root = harness.add(skillItem('skill'));
  root.getComponent(SkillItemComponent)!.setData(data);
  const mark = (name: string) => (root.find(name)!.active ? pictureName(root, name) : undefined);
  expect([pictureName(root, 'background'), mark('activeSkill'), mark('passiveSkill')]).toEqual([
    frame,
    activeMark,
    passiveMark,
  ]);
  expect(errors).toEqual(data.code === 77 ? ['code=77技能在配置中不存在，策划自行检查'] : []);
});

test('continues a countdown while it is hidden, and ends it once', () => {
  const root = harness.add(countdown('timer'));
  const timer = root.getComponent(TimerComponent)!;
  const onEnd = vi.fn();
  const text = () => root.find('time')!.getComponent(Label)!.string;
  timer.setLeftTime(65, onEnd);
  harness.step(1.1);
  expect(text()).toBe('00:01:04');
  timer.hideNode();
  harness.clock.step(70_000);
  harness.step(2);
  expect(onEnd).not.toHaveBeenCalled();
  timer.showNode();
  harness.step(3);
  expect([onEnd.mock.calls.length, text()]).toEqual([1, '00:00:00']);
});

test('lets a small node be touched slightly outside its bounds', () => {
  const dot = harness.add(node('dot', { size: [20, 20], components: [component('CommonRewriteHitTestFunComponent')] }));
  expect([dot.contains(20, -20), dot.contains(24, 0)]).toEqual([true, false]);
});
