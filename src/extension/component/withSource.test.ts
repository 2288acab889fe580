/*
 * Checks how sprites, labels, texts and skeletons load and release the assets that their paths
 * name. `beforeEach` replaces the asset store's file access with the in-memory table `files` and
 * records requested URLs and logged values. A test adds components below `engine.root`, waits for
 * loading, and then compares what is shown, the reference counts and the two records. All tests
 * share these records, so `afterEach` empties them once it has checked that no asset is still in
 * use.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets } from '#engine/assets/AssetStore';
import { NetworkError } from '#engine/assets/download';
import { DecodeError } from '#engine/assets/retryLater';
import { Log } from '#engine/base/Log';
import { engine } from '#engine/frame/Engine';
import { TextureSource } from '#engine/render/pixi';
import type { Component } from '#engine/scene/Component';
import { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { ViewHarness } from '#test/harness/ViewHarness';
import { GameLabel } from './GameLabel';
import { GameRichText } from './GameRichText';
import { GameSpine } from './GameSpine';
import { GameSprite } from './GameSprite';
import { MathLabel } from './MathLabel';
import { MODEL_QUALITY } from './modelEnums';
import { RoleSpine } from './RoleSpine';

/**
 * The text starts and ends with a line break, so pages joined without a separator still have an
 * empty line between them. Each page has one region that covers all of its 10 by 10 pixels.
 */
const atlasPage = (name: string) => `\n${name}\nsize: 10, 10\n${name} box\nxy: 0, 0\nsize: 10, 10\n`;
/**
 * The only key is at 1 second, which makes each animation last 1 second. The steps of 0.9, 0.2 and
 * 1.1 seconds in the last test depend on this.
 */
const ANIMATION = { bones: { root: { rotate: [{ time: 1, angle: 9 }] } } };
const SKELETON_JSON = {
  bones: [{ name: 'root' }],
  slots: [],
  skins: [],
  animations: { daiji: ANIMATION, gongji: ANIMATION, paobu: ANIMATION },
};
/**
 * Each path stands for itself in `version.json`, so a file is requested as `ext-res/` plus its
 * path. `model/gone/gone` isn't listed, which makes it a missing model.
 */
const EXTERNAL_FILES = [
  'shuzhi/gift.png',
  'model/dog/dog.json',
  'model/dog/dog.atlas',
  'model/dog/a.png',
  'model/dog/0.24/dog.atlas',
  'model/dog/0.24/a.png',
  'model/dog/0.24/b.png',
  'model/dog/0.24/c.png',
  'model/torn/torn.json',
  'model/torn/torn.atlas',
  'model/bare/bare.json',
  'model/bare/bare.atlas',
];
/**
 * Both pictures lie on page 0 and therefore share one texture source, which the mipmap test relies
 * on.
 */
const PICTURE_REGION = { page: 0, x: 0, y: 0, w: 9, h: 9 };
/**
 * Only `bytes` looks up its URL here; `image` answers any URL with a new texture. The torn model
 * has JSON that breaks off and the bare one has an empty atlas, so they fail for different
 * reasons.
 */
const files: Record<string, string> = {
  'pack/index.json': JSON.stringify({
    pages: ['0.png'],
    pictures: { 'ui/a': PICTURE_REGION, 'ui/b': PICTURE_REGION },
    files: { '0.png': '0.png', 'fonts/round.ttf': 'round.ttf' },
    layouts: '',
  }),
  'ext-res/version.json': JSON.stringify(Object.fromEntries(EXTERNAL_FILES.map((path) => [path, path]))),
  'ext-res/model/dog/dog.json': JSON.stringify(SKELETON_JSON),
  'ext-res/model/dog/dog.atlas': atlasPage('a.png').trim(),
  'ext-res/model/dog/0.24/dog.atlas': ['a.png', 'b.png', 'c.png'].map(atlasPage).join(''),
  'ext-res/model/torn/torn.json': '{"bones":',
  'ext-res/model/torn/torn.atlas': atlasPage('a.png'),
  'ext-res/model/bare/bare.json': JSON.stringify(SKELETON_JSON),
  'ext-res/model/bare/bare.atlas': '',
  'pack/round.ttf': 'not parsed without a DOM',
};

let harness: ViewHarness;
const requestedUrls: string[] = [];
const loggedValues: unknown[] = [];

beforeEach(() => {
  harness = new ViewHarness();
  Log.setSink((_, values) => loggedValues.push(...values));
  assets.files = {
    async bytes(url) {
      requestedUrls.push(url);
      // A URL without an entry gives empty bytes instead of an error, because `encode(undefined)`
      // returns an empty array.
      return new TextEncoder().encode(files[url]);
    },
    async image(url) {
      requestedUrls.push(url);
      return new TextureSource({ width: 10, height: 10 });
    },
  };
});

afterEach(() => {
  harness.end();
  assets.cache.removeUnused(Number.NEGATIVE_INFINITY);
  expect(assets.cache.assetsInUse().map(({ uuid }) => uuid)).toEqual([]);
  Log.setSink(null);
  requestedUrls.length = loggedValues.length = 0;
});

function addComponent<T extends Component>(type: new () => T, fields?: Partial<T>): T {
  const node = new Node();
  engine.root.addChild(node);
  return node.addComponent(type, fields);
}

test('loads only the last path set in a frame, and keeps the picture if the next one is missing', async () => {
  const sprite = addComponent(GameSprite, { source: 'pack/ui/gone' });
  sprite.source = 'pack/ui/a.png';
  await harness.waitForLoading();
  const firstPicture = sprite.spriteFrame!;
  expect([requestedUrls.splice(0), loggedValues]).toEqual([['pack/index.json', 'pack/0.png'], []]);

  const onComplete = vi.spyOn(sprite, 'onComplete');
  sprite.source = 'pack/ui/a.png';
  await harness.waitForLoading();
  expect(onComplete).not.toHaveBeenCalled();

  sprite.source = 'pack/ui/gone';
  await harness.waitForLoading();
  expect([sprite.spriteFrame === firstPicture, firstPicture.refCount]).toEqual([true, 1]);

  // `replace` doesn't keep the previous picture while the next one is missing.
  sprite.replace('pack/ui/lost');
  await harness.waitForLoading();
  expect([sprite.spriteFrame, firstPicture.refCount]).toEqual([null, 0]);
  sprite.replace('pack/ui/a');
  await harness.waitForLoading();
  // The picture had no references left but was still cached, so the same object comes back.
  expect([sprite.spriteFrame === firstPicture, firstPicture.refCount]).toEqual([true, 1]);

  // An empty path isn't skipped when it is set twice. The second round checks that the picture
  // isn't released again, which would take its count from 0 to -1.
  for (const _ of [1, 2]) {
    sprite.source = '';
    await harness.waitForLoading();
    expect([sprite.spriteFrame, firstPicture.refCount]).toEqual([null, 0]);
  }
  // The sprite also holds a reference to a picture that was set through `spriteFrame` instead of `source`.
  sprite.spriteFrame = firstPicture;
  expect(firstPicture.refCount).toBe(1);
});

test('loads a picture when the sprite is enabled again after a network error', async () => {
  const { image } = assets.files;
  assets.files.image = (url) => Promise.reject(new NetworkError(url));
  const sprite = addComponent(GameSprite, { source: 'pack/ui/a' });
  await harness.waitForLoading();
  assets.files.image = image;
  expect(sprite.spriteFrame).toBe(null);
  // No `harness.step` runs here, so the new attempt has to come from enabling the node.
  sprite.node.active = false;
  sprite.node.active = true;
  await harness.waitForLoading();
  expect(sprite.spriteFrame).not.toBe(null);
});

test('a texture page keeps its mipmaps when a picture without them is shown', async () => {
  addComponent(GameSprite, { source: 'pack/ui/a', genMipmaps: true });
  await harness.waitForLoading();
  const spriteWithoutMipmaps = addComponent(GameSprite, { source: 'pack/ui/b' });
  await harness.waitForLoading();
  expect(spriteWithoutMipmaps.spriteFrame!.texture.source.autoGenerateMipmaps).toBe(true);
});

// The number is how many seconds pass before the check: 10 after a network error, 70 after a
// decoding error. The retry must be due by then.
test.each([
  ['the server can be reached again', NetworkError, 10],
  ['the device has enough memory', DecodeError, 70],
])('assets that failed to load are loaded again when %s', async (_, ErrorType, seconds) => {
  const { image } = assets.files;
  assets.files.image = (url) => Promise.reject(new ErrorType(url));
  const [sprite, spine] = [
    addComponent(GameSprite, { source: 'pack/ui/a' }),
    addComponent(GameSpine, { source: 'model/dog/dog' }),
  ];
  const text = addComponent(GameRichText, { string: '<img src="shuzhi/gift.png"/>' });
  await harness.waitForLoading();
  assets.files.image = image;
  harness.step(seconds);
  await harness.waitForLoading();
  expect([sprite.spriteFrame, spine.skeletonData]).not.toContain(null);
  expect(text.node.width).toBe(10);
});

test('a text shows a picture that was loaded while the text was disabled', async () => {
  const text = addComponent(GameRichText, { string: '<img src="shuzhi/gift.png"/>' });
  text.node.active = false;
  await harness.waitForLoading();
  // If the disabled text holds no reference, the picture can be dropped here, and the text has to
  // load it again when it is enabled.
  assets.cache.removeUnused(Number.NEGATIVE_INFINITY);
  text.node.active = true;
  await harness.waitForLoading();
  expect(text.node.width).toBe(10);
});

test('a destroyed text releases its picture only once', async () => {
  const sprite = addComponent(GameSprite, { source: 'shuzhi/gift.png' });
  await harness.waitForLoading();
  const text = addComponent(GameRichText, { string: '<img src="shuzhi/gift.png"/>' });
  await harness.waitForLoading();
  expect(sprite.spriteFrame!.refCount).toBe(2);
  text.node.destroy();
  await harness.waitForLoading();
  harness.step(0.1);
  expect(sprite.spriteFrame!.refCount).toBe(1);
  // A destroyed text can still be given a string. It must measure the new text without releasing
  // the picture again, which would take away the sprite's own reference.
  text.string = '汪';
  expect([text.node.width > 0, sprite.spriteFrame!.refCount]).toEqual([true, 1]);
});

test('loads pictures from the external store and from other servers', async () => {
  for (const source of ['shuzhi/gift.png', 'https://faces.example/7?big']) addComponent(GameSprite, { source });
  await harness.waitForLoading();
  // The second sprite's request comes first: its full URL is used as it is, while the gift has to
  // wait for `version.json`.
  expect(requestedUrls.filter((url) => !url.endsWith('.json'))).toEqual([
    'https://faces.example/7?big',
    'ext-res/shuzhi/gift.png',
  ]);
});

test('a text with pictures of the external store reports the widths of its lines', async () => {
  const text = addComponent(GameRichText, {
    string: '<img src="shuzhi/gift.png"/>汪<br/><img src="shuzhi/gift" width=7/>',
  });
  await harness.waitForLoading();
  // The first line is the picture's 10 plus 24 for the character, 34 in all. The second is 7, from
  // the `width` attribute. The node takes the wider line.
  expect([text.lineWidths, text.node.width]).toEqual([[10 + 24, 7], 34]);
});

test('a label ignores the extension in its font path, and releases a font that it no longer shows', async () => {
  const label = addComponent(GameLabel, { source: 'pack/fonts/round.ttf', string: '1' });
  await harness.waitForLoading();
  const roundFont = label.font!;
  expect(roundFont.refCount).toBe(1);
  label.source = 'pack/fonts/gone';
  await harness.waitForLoading();
  expect([label.font, roundFont.refCount]).toEqual([null, 0]);
  label.source = 'pack/fonts/round.fnt';
  await harness.waitForLoading();
  // No wait follows, so an empty path has to remove the font immediately.
  label.source = '';
  expect([label.font, roundFont.refCount]).toEqual([null, 0]);
});

test('a number that is counted up shows whole numbers only', () => {
  const label = addComponent(MathLabel, { value: 4.35 });
  expect(label.string).toBe('4.35');
  label.value = 0;
  tween(label).to(1, { tempValue: 7 }).start();
  // Halfway from 0 to 7 the value is 3.5, so 3 and 4 are both accepted. The next step brings the
  // total to 1.1 seconds, past the end of the tween.
  harness.step(0.5);
  expect(['3', '4']).toContain(label.string);
  harness.step(0.6);
  expect([label.string, label.value]).toEqual(['7', 7]);
});

test('a skeleton is assembled once per quality, with all pages of its atlas', async () => {
  const spines = [1, 2].map(() =>
    addComponent(GameSpine, { source: 'model/dog/dog', qualityLevel: MODEL_QUALITY.LOW }),
  );
  await harness.waitForLoading();
  // Two spines need only six requests because they share one skeleton. `splice` also empties the
  // list, so the check for the next spine sees only its own requests.
  expect(requestedUrls.splice(0).sort()).toEqual([
    'ext-res/model/dog/0.24/a.png',
    'ext-res/model/dog/0.24/b.png',
    'ext-res/model/dog/0.24/c.png',
    'ext-res/model/dog/0.24/dog.atlas',
    'ext-res/model/dog/dog.json',
    'ext-res/version.json',
  ]);
  const [lowQualitySkeleton] = spines.map((spine) => spine.skeletonData);
  expect([lowQualitySkeleton?.uuid, lowQualitySkeleton?.refCount]).toEqual(['model/dog/dog_2.sp', 2]);

  addComponent(GameSpine, { source: 'model/dog/dog' });
  await harness.waitForLoading();
  expect(requestedUrls).toEqual(['ext-res/model/dog/dog.atlas', 'ext-res/model/dog/a.png']);
});

test('an animation requested while the skeleton loads starts when loading has ended, even if it failed', async () => {
  const spine = addComponent(GameSpine, { source: 'model/dog/dog' });
  const calls: string[] = [];
  // The handler removes itself on its first call, so `calls` keeps one entry through the two
  // failed loads below.
  spine.setLoadCompletedHandle(() => {
    calls.push(spine.animation);
    spine.removeLoadCompletedHandle();
  });
  // While the skeleton loads, `play` has no track to return. The second request replaces the
  // first, and `action` already names it.
  expect([spine.play('gongji'), spine.play('paobu', true), spine.action]).toEqual([null, null, 'paobu']);
  await harness.waitForLoading();
  expect([calls, spine.animation, spine.loop]).toEqual([['paobu'], 'paobu', true]);

  // `paobu` is already playing, so a plain call changes nothing; the third argument makes it start
  // again at time 0.
  expect(spine.play('paobu', true)).toBeNull();
  expect(spine.play('paobu', true, true)?.time).toBe(0);
  spine.play('tiaowu');
  expect([spine.animation, loggedValues.splice(0)]).toEqual(['paobu', ['模型model/dog/dog找不到对应动画tiaowu']]);

  const dogSkeleton = spine.skeletonData;
  spine.source = 'model/torn/torn';
  spine.play('gongji');
  await harness.waitForLoading();
  expect([spine.skeletonData, spine.animation, calls]).toEqual([dogSkeleton, 'gongji', ['paobu']]);
  spine.source = 'model/bare/bare';
  await harness.waitForLoading();
  expect(loggedValues).toEqual([
    '加载spine json失败，资源：model/torn/torn.json',
    'atlas model/bare/bare names no page',
  ]);
});

test('a character returns to its default action after a one-time action, even if its skeleton lacks the one-time action', async () => {
  const role = addComponent(RoleSpine, { source: 'model/dog/dog', qualityLevel: MODEL_QUALITY.NORMAL });
  await harness.waitForLoading();
  expect([role.animation, role.loop]).toEqual(['daiji', true]);
  const calls: string[] = [];
  // The callback runs after the return to the default action, so it records `daiji` instead of
  // `gongji`.
  role.playOnceAction('gongji', () => calls.push(role.animation));
  harness.step(0.9);
  expect([role.animation, calls]).toEqual(['gongji', []]);
  harness.step(0.2);
  expect([role.animation, role.loop, calls.splice(0)]).toEqual(['daiji', true, ['daiji']]);

  // An action started in the callback must win over the default action.
  role.playOnceAction('gongji', () => role.playAction('paobu'));
  harness.step(1.1);
  expect(role.animation).toBe('paobu');
  // Neither this action nor the next can be played, one for lack of the animation, the other for
  // lack of the skeleton. Both callbacks must still run, or a caller would wait forever.
  role.playOnceAction('tiaowu', () => calls.push('no dance'));
  harness.step(1.1);
  const missingRole = addComponent(RoleSpine, { source: 'model/gone/gone' });
  missingRole.playOnceAction('gongji', () => calls.push('no dog'));
  await harness.waitForLoading();
  harness.step(1.1);
  expect(calls).toEqual(['no dance', 'no dog']);

  role.scale = 0.5;
  role.isFlipX = true;
  expect([role.getTopPosition(), role.node.scaleX, role.node.scaleY]).toEqual([{ x: 0, y: 230 }, -0.5, 0.5]);
});
