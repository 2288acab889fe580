import { afterEach, beforeEach, expect, test } from 'vitest';
import { component, componentRef, hidden, label, list, node } from '#component/kit';
import { ListView } from '#component/list/ListView';
import { isSelected, SelectType } from '#component/list/selection';
import { PopMgr } from '#core/tip/PopMgr';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import '#component/registerComponents';
import './HeroDataComponent';
import './HeroDataWithFilterComponent';

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => harness.end());

test("the player can't choose more heroes than the list allows", () => {
  const shownReasons: string[] = [];
  PopMgr.Ins.showReason = (text) => void shownReasons.push(text);
  const card = node('card', { components: [component('HeroDataComponent')] }, [label('heroNameImg', 'a name')]);
  const choice = component('HeroDataWithFilterComponent', {
    touchEnable: true,
    maxSelectNum: 2,
    itemDataComponent: componentRef('HeroDataComponent', 'card'),
  });
  const item = node('hero', { size: [100, 100], components: [choice] }, [card, hidden(node('chosen'))]);
  const heroes = harness.add(list('heroes', { item, props: { selectType: SelectType.Multi } })).getComponent(ListView)!;
  heroes.dataProvider = [1, 2, 3].map((code) => ({ vo: { code }, isSelect: false }));
  harness.step();
  const tap = (index: number) => {
    harness.tap(heroes.getItemCompByIndex(index)!.node);
    return heroes.dataProvider.map(isSelected);
  };
  expect([tap(0), tap(1)].at(-1)).toEqual([true, true, false]);
  expect(tap(2)).toEqual([true, true, false]);
  expect(shownReasons).toEqual(['最多选择2只狗将']);
  expect([tap(0), tap(2)].at(-1)).toEqual([false, true, true]);
});
