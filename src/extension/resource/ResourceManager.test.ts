/*
 * Loads pictures and layouts from fake files, some of which never arrive, and checks which
 * callbacks still run. The loads share one `ResourceManager`, so each step depends on the slots
 * that earlier loads still occupy.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Asset } from '#engine/assets/Asset';
import { assets } from '#engine/assets/AssetStore';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import type { Class } from '#engine/base/ClassUtils';
import { Prefab } from '#engine/layout/Prefab';
import { TextureSource } from '#engine/render/pixi';
import { clearSingletons } from '../base/singleton';
import { ResourceManager } from './ResourceManager';

const REGION = { page: 0, x: 0, y: 0, w: 9, h: 9 };
/**
 * Lies on the second page, `hangs.png`, whose image never finishes loading.
 */
const HANGING_REGION = { ...REGION, page: 1 };
const FILES: Record<string, unknown> = {
  'pack/index.json': {
    pages: ['0.png', 'hangs.png'],
    pictures: { a: REGION, b: HANGING_REGION, c: HANGING_REGION },
    files: { '0.png': '0.png', 'hangs.png': 'hangs.png' },
    layouts: 'layouts.json',
  },
  'pack/layouts.json': { view: { name: 'view' } },
};

beforeEach(() => {
  assets.files = {
    bytes: async (url) => new TextEncoder().encode(JSON.stringify(FILES[url])),
    image: (url) => (url.includes('hangs') ? new Promise(() => {}) : Promise.resolve(new TextureSource())),
  };
});

afterEach(clearSingletons);

test('loads that hang do not block layouts or pictures', async () => {
  const resources = ResourceManager.sInstance;
  resources.maxRequestCountSimultaneously = 2;
  const loadedPaths: string[] = [];
  const load = (path: string, type: Class<Asset> = SpriteFrame) =>
    resources.load(path, type, () => void loadedPaths.push(path));
  const waitForLoads = () => new Promise((done) => setTimeout(done, 5));

  // Profile pictures from other servers have a separate limit for simultaneous loads.
  for (let face = 0; face < 20; face++) load(`https://hangs.example/${face}`);
  load('pack/a');
  await waitForLoads();
  // `splice(0)` also empties the list, so the next check sees only newer paths.
  expect(loadedPaths.splice(0)).toEqual(['pack/a']);

  const stoppedLoadId = load('pack/b');
  load('pack/c');
  // Has to wait, because `pack/b` and `pack/c` occupy both slots. The next two loads start at
  // once: `pack/a` is already loaded, and prefabs are urgent.
  load('other/a');
  load('pack/a');
  load('pack/view', Prefab);
  await waitForLoads();
  expect(loadedPaths.splice(0)).toEqual(['pack/a', 'pack/view']);
  // Frees one of the two slots, which lets `other/a` start while `pack/c` still hangs.
  resources.stopLoad(stoppedLoadId);
  await waitForLoads();
  expect(loadedPaths).toEqual(['other/a']);
});
