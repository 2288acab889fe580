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
import '../register';
import { SkillItemComponent } from './SkillItemComponent';
import { TimerComponent } from './TimerComponent';

readTables();

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => {
  play.end();
  Log.setSink(null);
});

const pictureIn = (node: Node, name: string) => node.find(name)!.getComponent(GameSprite)!.source.split('/').at(-1);

const skills = SkillBaseLO.store.getValues();
const active = skills.find(({ action }) => action === 2)!.id;
const passive = skills.find(({ action }) => action === 0)!.id;

test.each([
  [{ code: active }, 'jspy_img_jinengk1', 'jspy_img_zbdkhong', undefined],
  [{ code: passive }, 'jspy_img_jinengk2', undefined, 'jspy_img_zbdkh'],
  [{ code: passive, unlock: false }, 'jspy_img_jinengkhui', undefined, 'jspy_img_zbdkhui'],
  [{ code: active, showSkillType: false }, 'jspy_img_jinengk1', undefined, undefined],
  [{ code: 0 }, '', undefined, undefined],
  [{ code: 77 }, '', undefined, undefined],
])('shows the right frame and marks for skill %j', (data, frame, activeMark, passiveMark) => {
  const errors: unknown[] = [];
  Log.setSink((_, values) => errors.push(...values));
  const shown = play.add(skillItem('skill'));
  shown.getComponent(SkillItemComponent)!.setData(data);
  const mark = (name: string) => (shown.find(name)!.active ? pictureIn(shown, name) : undefined);
  expect([pictureIn(shown, 'background'), mark('activeSkill'), mark('passiveSkill')]).toEqual([
    frame,
    activeMark,
    passiveMark,
  ]);
  expect(errors).toEqual(data.code === 77 ? ['code=77技能在配置中不存在，策划自行检查'] : []);
});

test('continues a countdown while it is hidden, and ends it once', () => {
  const shown = play.add(countdown('timer'));
  const timer = shown.getComponent(TimerComponent)!;
  const end = vi.fn();
  const text = () => shown.find('time')!.getComponent(Label)!.string;
  timer.setLeftTime(65, end);
  play.step(1.1);
  expect(text()).toBe('00:01:04');
  timer.hideNode();
  play.clock.step(70_000);
  play.step(2);
  expect(end).not.toHaveBeenCalled();
  timer.showNode();
  play.step(3);
  expect([end.mock.calls.length, text()]).toEqual([1, '00:00:00']);
});

test('lets a small node be touched slightly outside its bounds', () => {
  const dot = play.add(node('dot', { size: [20, 20], components: [component('CommonRewriteHitTestFunComponent')] }));
  expect([dot.contains(20, -20), dot.contains(24, 0)]).toEqual([true, false]);
});
