import { afterEach, beforeEach, expect, test } from 'vitest';
import { drawPrize, getPrizeChances, heroColorOf } from '#config/gashapon';
import { HeroLO } from '#config/tables/hero';
import { ItemLO } from '#config/tables/item';
import { item } from '#content/tables/items';
import { GashaponConfig } from '#define/GashaConfig';
import { Compound_Bag_C2S, UseProp_Bag_C2S } from '#proxy/BagProto';
import * as Proto from '#proxy/GashaponProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { RandomStream } from '#rules/RandomStream';
import { grant } from '#sandbox/common/trade';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { getShardsForCopy } from './heroes/copies';
import { heroesOf } from './heroes/rosterOf';

const { Type, Once, Ten } = GashaponConfig.High;
const [PURPLE, RED, LEGEND] = [4, 6, 7];

let harness: FeatureHarness;
let bob: ProtocolClient;
beforeEach(() => {
  harness = createFeatureHarness((_, other) => grant(other, [item('call', 200)]));
  bob = harness.otherClient;
});
afterEach(() => harness.end());

let drawCount = 0;
const drawHeroes = (code: number) => {
  const answer = bob.ask(Proto.Draw_Gashapon_C2S, { code, draws: drawCount }) as Proto.DrawR_Gashapon_S2C;
  drawCount = answer.infos?.[0].draws ?? 0;
  return [...(answer.catches ?? [])].map(({ prize, shards }) => ({
    color: heroColorOf([prize!.type!, prize!.code!, 1]),
    code: prize!.code!,
    shards,
  }));
};

test('draws prizes with the probabilities that the preview shows', () => {
  const random = new RandomStream('draws');
  const counts = new Map<string, number>();
  const totalDraws = 100_000;
  for (let i = 0; i < totalDraws; i++) {
    const key = String(drawPrize(Type, 0, random.next()));
    counts.set(key, (counts.get(key) ?? 0) + 1);
  }
  for (const { prize, probability } of getPrizeChances(Type, 0)) {
    const tolerance = 4 * Math.sqrt((probability * (1 - probability)) / totalDraws);
    expect(Math.abs((counts.get(String(prize)) ?? 0) / totalDraws - probability), String(prize)).toBeLessThan(
      tolerance,
    );
  }
});

test('makes the first hero purple and each tenth one red, for single draws and for ten at once', () => {
  drawCount = 0;
  const colors = [Once, Once, Once, Ten, Once, Ten, Ten].flatMap((code) => drawHeroes(code).map(({ color }) => color));
  expect([colors[0], colors[9], colors[19], colors[29]]).toEqual([PURPLE, RED, RED, RED]);
  expect(colors).toHaveLength(34);
});

test('replaces heroes that the player already has with shards, even if both are drawn at once', () => {
  drawCount = 0;
  const ownedTypes = new Set(heroesOf(bob.player).map(({ code }) => HeroLO.get(code)?.subType));
  for (let i = 0; i < 10; i++) {
    for (const { color, code, shards } of drawHeroes(Ten)) {
      const heroType = HeroLO.get(code)?.subType;
      expect(shards !== undefined, String(code)).toBe(color !== undefined && ownedTypes.has(heroType));
      if (color) ownedTypes.add(heroType);
    }
  }
  expect(heroesOf(bob.player)).toHaveLength(ownedTypes.size);
});

test("gives universal shards of the hero's colour if the player's hero already has all stars", () => {
  const [hero] = heroesOf(bob.player);
  const { subType = 0, color } = HeroLO.get(hero.code) ?? {};
  const shardsForHero = () => getShardsForCopy(bob.player, hero.code)[0];
  expect(ItemLO.get(shardsForHero()[1])?.type).toBe(Prop.EPropTypeChip);
  hero.code = Math.max(...HeroLO.store.getValues().flatMap((row) => (row.subType === subType ? row.code : [])));
  expect(ItemLO.get(shardsForHero()[1])).toMatchObject({ type: Prop.EPropTypeSecondChip, color });
});

test("exchanges thirty universal shards of legends for a legendary hero of the player's choice", () => {
  grant(bob.player, [item('legendShard', 30)]);
  bob.ask(Compound_Bag_C2S, { code: item('legendShard')[1], num: 1 });
  bob.ask(UseProp_Bag_C2S, { code: item('legendChoice')[1], num: 1, index: 2 });
  expect(heroesOf(bob.player).map(({ code }) => HeroLO.get(code)?.color)).toContain(LEGEND);
});
