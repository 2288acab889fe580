import { afterEach, beforeEach, expect, test } from 'vitest';
import { Log } from '../base/Log';
import { ManualClock, useClock } from '../frame/Clock';
import { Prefab } from '../layout/Prefab';
import { TextureSource } from '../render/pixi';
import { Sprite } from '../sprite/Sprite';
import { assets as store } from './AssetStore';
import { type BundleIndex, resolutionOf } from './BundleIndex';
import { JsonAsset, TextureAsset } from './basicAssets';
import { NetworkError } from './download';
import type { FileSource } from './FileSource';
import { DecodeError } from './retryLater';
import { SpriteFrame } from './SpriteFrame';

const INDEX: BundleIndex = {
  pages: ['0.png', 'broken.png'],
  pictures: {
    'ui/box': { page: 0, x: 10, y: 20, w: 30, h: 40, border: [5, 6, 7, 8] },
    'ui/lid': { page: 0, x: 0, y: 0, w: 3, h: 4 },
    'ui/broken': { page: 1, x: 0, y: 0, w: 1, h: 1 },
  },
  files: {
    '0.png': '0.png',
    '0@2x.png': '0@2x.png',
    'broken.png': 'broken.png',
    'data/good.json': 'good.json',
    'data/bad.json': 'bad.json',
  },
  layouts: 'layouts.json',
};

const createSpriteSpec = (name: string, path: string) => ({
  name,
  components: [{ type: 'Sprite', props: { spriteFrame: { asset: 'SpriteFrame', path } } }],
});

const fileContents: Record<string, string> = {
  'bag/index.json': JSON.stringify(INDEX),
  'ext-res/version.json': JSON.stringify({
    'shuzhi/apple.png': 'shuzhi/icons.png#10,20,30,40,-1,5,36,48',
    'shuzhi/icons.png': 'shuzhi/icons_1a2b3.png',
  }),
  'bag/good.json': '{"a":1}',
  'bag/bad.json': '{"a":',
  'bag/layouts.json': JSON.stringify({
    view: {
      name: 'view',
      children: [createSpriteSpec('good', 'bag/ui/box'), createSpriteSpec('bad', 'bag/ui/broken')],
    },
  }),
};

class FakeFiles implements FileSource {
  prefersHighRes = false;
  readonly requestedUrls: string[] = [];
  /** URL of a file that can't be reached at the moment. */
  unreachableUrl = '';
  async bytes(url: string) {
    this.onRequest(url);
    if (!(url in fileContents)) throw new Error(`${url}: the server answered 404`);
    return new TextEncoder().encode(fileContents[url]);
  }
  async image(url: string) {
    this.onRequest(url);
    if (url.includes('broken')) throw new DecodeError(`${url} cannot be decoded`);
    return new TextureSource({ width: 100, height: 100, resolution: resolutionOf(url) });
  }
  private onRequest(url: string) {
    this.requestedUrls.push(url);
    if (url === this.unreachableUrl) throw new NetworkError(url);
  }
}

let files: FakeFiles;
let clock: ManualClock;

beforeEach(() => {
  files = new FakeFiles();
  store.files = files;
  clock = new ManualClock();
  useClock(clock);
});

afterEach(() => {
  useClock(null);
  Log.setSink(null);
  while (store.cache.size > 0) store.cache.removeUnused(Number.NEGATIVE_INFINITY);
});

test('two simultaneous loads of a picture request its file once and return the same asset', async () => {
  const [one, other] = await Promise.all([
    store.load('bag', 'ui/box', SpriteFrame),
    store.load('bag', 'ui/box', SpriteFrame),
  ]);
  expect(one).toBe(other);
  expect([one.width, one.height, one.border.bottom]).toEqual([30, 40, 8]);
  expect(files.requestedUrls).toEqual(['bag/index.json', 'bag/0.png']);
});

test('an asset in use is kept; an unused one is freed after a minute, and its atlas page one minute later', async () => {
  const frame = await store.load('bag', 'ui/box', SpriteFrame);
  store.cache.addRef(frame);
  clock.step(100_000);
  store.cache.removeUnused(60_000);
  expect(store.get('bag', 'ui/box', SpriteFrame)).toBe(frame);
  store.cache.releaseRef(frame);
  store.cache.releaseRef(frame);
  clock.step(59_000);
  store.cache.removeUnused(60_000);
  expect([frame.refCount, store.get('bag', 'ui/box', SpriteFrame)]).toEqual([0, frame]);
  clock.step(1_000);
  store.cache.removeUnused(60_000);
  expect(store.cache.size).toBe(1);
  clock.step(60_000);
  store.cache.removeUnused(60_000);
  expect(store.cache.size).toBe(0);
});

test('errors name the broken file, and a prefab with a broken picture opens without it', async () => {
  await expect(store.load('bag', 'data/bad', JsonAsset)).rejects.toThrow('bag/data/bad.json is not valid JSON');
  await expect(store.load('bag', 'ui/none', SpriteFrame)).rejects.toThrow('There is no file bag/ui/none.png');
  await expect(store.load('shop', 'x', JsonAsset)).rejects.toThrow('shop/index.json: the server answered 404');
  const loggedLines: string[] = [];
  Log.setSink((_level, values) => loggedLines.push(values.join(' ')));
  const node = (await store.load('bag', 'view', Prefab)).instantiate();
  expect(node.find('good')?.getComponent(Sprite)?.spriteFrame).toBe(store.get('bag', 'ui/box', SpriteFrame));
  expect(node.find('bad')?.getComponent(Sprite)?.spriteFrame).toBe(null);
  expect(loggedLines).toEqual(['Layout bag/view lacks bag/ui/broken: bag/broken.png cannot be decoded']);
  expect(store.get('bag', 'ui/none', TextureAsset)).toBe(null);
});

test.each(['bag/layouts.json', 'bag/0.png'])(
  'a prefab can be loaded again after %s was temporarily unreachable',
  async (file) => {
    Log.setSink(() => {});
    files.unreachableUrl = file;
    await expect(store.load('bag', 'view', Prefab)).rejects.toThrow(file);
    files.unreachableUrl = '';
    const node = (await store.load('bag', 'view', Prefab)).instantiate();
    expect(node.find('good')?.getComponent(Sprite)?.spriteFrame).toBeInstanceOf(SpriteFrame);
  },
);

test('no unused assets are freed while another asset is loading', async () => {
  Log.setSink(() => {});
  const boxFrame = await store.load('bag', 'ui/box', SpriteFrame);
  clock.step(100_000);
  const loading = store.load('bag', 'view', Prefab);
  store.removeUnused(60_000);
  const node = (await loading).instantiate();
  expect(node.find('good')?.getComponent(Sprite)?.spriteFrame).toBe(boxFrame);
  clock.step(100_000);
  store.removeUnused(60_000);
  expect([boxFrame.refCount, store.cache.size]).toEqual([0, 2]);
});

test('a picture is available without waiting once its atlas page is loaded', async () => {
  expect(store.get('bag', 'ui/lid', SpriteFrame)).toBe(null);
  await store.load('bag', 'ui/box', SpriteFrame);
  const lidFrame = store.get('bag', 'ui/lid', SpriteFrame);
  expect([lidFrame?.width, lidFrame === store.get('bag', 'ui/lid', SpriteFrame)]).toEqual([3, true]);
});

test('a high-resolution screen loads the atlas page with twice the pixels, and the picture keeps its size', async () => {
  files.prefersHighRes = true;
  const { texture, width } = await store.load('bag', 'ui/box', SpriteFrame);
  expect(files.requestedUrls).toContain('bag/0@2x.png');
  expect(width).toBe(30);
  expect(texture.uvs).toMatchObject({ x0: 0.1, y0: 0.2, x2: 0.4 });
});

test('a picture of the external bundle can be a part of an atlas page', async () => {
  const { texture, ...frame } = await store.load('ext-res', 'shuzhi/apple', SpriteFrame);
  expect(files.requestedUrls).toEqual(['ext-res/version.json', 'ext-res/shuzhi/icons_1a2b3.png']);
  expect(texture.frame).toMatchObject({ x: 10, y: 20, width: 30, height: 40 });
  expect(frame).toMatchObject({ trimX: -1, trimY: 5, width: 36, height: 48 });
});
