import { afterEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { Atlas } from '#engine/skeleton/read/Atlas';
import { readSkeleton } from '#engine/skeleton/read/readSkeleton';
import { EFFECTS } from './effects';
import { effectFigure } from './effects/effect';
import { figureOf } from './figures';
import { modelFiles } from './index';
import { toyMachine } from './machine/machine';
import { drawParts } from './rig/atlas';
import { drawingsOf, type Figure } from './rig/figure';
import { skeletonJson } from './rig/skeleton';
import { CHARACTERS, characterOf } from './roster';

afterEach(() => Log.setSink(null));

/** Returns the skeleton without drawing its pictures. */
function skeletonOf(figure: Figure) {
  const box = { x: 0, y: 0, width: 10, height: 10 };
  return skeletonJson(
    figure,
    new Map(figure.parts.flatMap(drawingsOf).map(([name, text]) => [text, { name, ...box }])),
  );
}

/** Returns the drawings that an animation shows although their slot doesn't have them. */
function unknownDrawings({ animations, skins }: ReturnType<typeof skeletonOf>) {
  const slotTimelines = Object.values(animations).flatMap(({ slots }) => Object.entries(slots));
  return slotTimelines.flatMap(([slot, { attachment = [] }]) =>
    attachment.map(({ name }) => name).filter((name) => name && !(name in skins[0].attachments[slot])),
  );
}

test('all characters have the animations, events and bones that fights and screens need', () => {
  expect(new Set(CHARACTERS.map(({ id }) => id)).size).toBe(CHARACTERS.length);
  for (const character of CHARACTERS) {
    const figure = figureOf(character);
    const json = skeletonOf(figure);
    const attackNames = ['gongji', 'jineng', ...(character.kind === 'summoner' ? ['gongji2', 'gongji3'] : [])];
    expect(Object.keys(json.animations)).toEqual(
      expect.arrayContaining(['daiji', 'paobu', 'shouji', 'siwang', ...attackNames]),
    );
    for (const attackName of attackNames)
      expect(figure.actions[attackName].events, `${character.id} ${attackName}`).toHaveLength(1);
    expect(json.bones.map(({ name }) => name)).toEqual(expect.arrayContaining(['root', 'hit', 'top']));
    expect(unknownDrawings(json), character.id).toEqual([]);
  }
});

test('each effect has one animation with its own name', () => {
  for (const [name, parts] of Object.entries(EFFECTS)) {
    expect(Object.keys(skeletonOf(effectFigure({ [name]: parts })).animations)).toEqual([name]);
  }
});

test.each(['shiba_flame', 'foe_vacuum'])('the engine can read the model files of %s in every quality', async (id) => {
  const loggedErrors: unknown[] = [];
  Log.setSink((_level, values) => loggedErrors.push(values));
  const modelFileList = await modelFiles(characterOf(id), (name, { parts }, qualities = []) =>
    drawParts(name, parts.flatMap(drawingsOf), qualities, false),
  );
  const files = new Map(modelFileList.map(({ path, data }) => [path, data]));
  const folder = `ext-res/model/${id}/`;
  const json = JSON.parse(String(files.get(`${folder}${id}.json`)));
  const widths = ['0.24/', '', '1/'].map((quality) => {
    const atlas = new Atlas(id, String(files.get(`${folder}${quality}${id}.atlas`)));
    expect(readSkeleton(id, json, atlas).slots.length).toBeGreaterThan(5);
    for (const page of atlas.pages) expect(files.has(folder + quality + page.name)).toBe(true);
    return atlas.regions.get('strike_light')?.width ?? 0;
  });
  expect(widths[1]).toBe(widths[0] * 2);
  expect(widths[2]).toBe(widths[1] * 2);
  expect(loggedErrors).toEqual([]);
});

test('the claw machine has its coloured balls in the slots where the client looks for them', () => {
  const { slots, skins, animations } = skeletonOf(toyMachine());
  for (const [slot, prefix] of Object.entries({ 21: 'zqiu0', 22: 'gqiu0', 23: 'cqiug0', 26: 'tx_0' })) {
    const balls = Object.keys(skins[0].attachments[slots[Number(slot)].name]);
    expect(balls.sort()).toEqual([1, 2, 3, 4, 5, 6].map((rank) => prefix + rank));
    expect(slots[Number(slot)].attachment).toBe(`${prefix}6`);
  }
  expect(animations).toHaveProperty('daiji');
  expect(unknownDrawings(skeletonOf(toyMachine()))).toEqual([]);
});
