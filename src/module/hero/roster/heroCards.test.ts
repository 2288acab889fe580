import { afterEach, beforeEach, expect, test } from 'vitest';
import { component, componentRef, hidden, label, list, node } from '#component/kit';
import { ListView } from '#component/list/ListView';
import { isSelected, SelectType } from '#component/list/selection';
import { PopMgr } from '#core/tip/PopMgr';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import '#component/register';
import './HeroDataComponent';
import './HeroDataWithFilterComponent';

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => play.end());

test("the player can't choose more heroes than the list allows", () => {
  const told: string[] = [];
  PopMgr.Ins.showReason = (text) => void told.push(text);
  const card = node('card', { components: [component('HeroDataComponent')] }, [label('heroNameImg', 'a name')]);
  const choice = component('HeroDataWithFilterComponent', {
    touchEnable: true,
    maxSelectNum: 2,
    itemDataComponent: componentRef('HeroDataComponent', 'card'),
  });
  const item = node('hero', { size: [100, 100], components: [choice] }, [card, hidden(node('chosen'))]);
  const heroes = play.add(list('heroes', { item, props: { selectType: SelectType.Multi } })).getComponent(ListView)!;
  heroes.dataProvider = [1, 2, 3].map((code) => ({ vo: { code }, isSelect: false }));
  play.step();
  const tap = (index: number) => {
    play.tap(heroes.getItemCompByIndex(index)!.node);
    return heroes.dataProvider.map(isSelected);
  };
  expect([tap(0), tap(1)].at(-1)).toEqual([true, true, false]);
  expect(tap(2)).toEqual([true, true, false]);
  expect(told).toEqual(['最多选择2只狗将']);
  expect([tap(0), tap(2)].at(-1)).toEqual([false, true, true]);
});
