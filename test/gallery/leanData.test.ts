/*
 * Opens the activity views with data from which top-level lists and plain values have been
 * removed, and expects neither logged errors nor labels with NaN.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { ActivityModule } from '#module/activity/common/ActivityModule';
import type { ActivityWish } from '#module/activity/common/page/showingActivity';
import { readTables } from '#sandbox/core/tables';
import { hearErrors } from '../harness/hearErrors';
import { type Play, playViews } from '../harness/Play';
import { findViews } from './views';

// Runs before the views are collected below, since creating them and their sample data may read
// the tables.
readTables();

let play: Play;
let errors: readonly string[];
beforeEach(() => {
  play = playViews();
  errors = hearErrors();
});
afterEach(() => {
  play.end();
  Log.setSink(null);
});

/** A stream always has goods, and jars are of a kind. */
const NEVER_EMPTY = ['ActViewLiveStream', 'ActView340Chose'];
/**
 * Creates an instance of every view, because a `code` property can be seen only on an instance.
 */
const views = (await findViews()).filter(
  ({ name, type }) => 'code' in new type() && name.startsWith('Act') && !NEVER_EMPTY.includes(name),
);

test.each(views)('$name opens though the server leaves out lists and zeros', async ({ type, makeData }) => {
  const wish = makeData() as ActivityWish | undefined;
  const { Ins } = ActivityModule;
  const code = wish?.activityCode ?? 0;
  // Keeps objects and drops numbers, strings, booleans and arrays: { level: 0, list: [1], info: {
  // a: 1 } } becomes { info: { a: 1 } }. Null stays, as its type is 'object', and lists inside
  // kept objects stay too.
  const told = Object.entries(Ins.getData(code) ?? {}).filter(
    ([, value]) => typeof value === 'object' && !Array.isArray(value),
  );
  Ins.readData(code, JSON.stringify(Object.fromEntries(told)));
  UIMgr.Ins.open(type, UILayerType.View, wish);
  await play.settle();
  play.step(1);
  const texts = engine.root.getComponentsInChildren(Label).map(({ string }) => string);
  // Compares both lists at once, so that a failure shows the errors together with the faulty
  // texts.
  expect([errors, texts.filter((text) => /NaN/.test(text))]).toEqual([[], []]);
});
