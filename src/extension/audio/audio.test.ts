import { afterEach, beforeEach, expect, test } from 'vitest';
import { assets } from '#engine/assets/AssetStore';
import { NetworkError } from '#engine/assets/download';
import { type PlayOptions, useAudioOutput } from '#engine/audio/AudioOutput';
import { ViewHarness } from '#test/harness/ViewHarness';
import { ResPathUtils } from '../resource/ResPathUtils';
import { AudioMgr } from './AudioMgr';
import { AudioPlayer } from './AudioPlayer';

let play: ViewHarness;
/** Functions that simulate the end of each clip that was started. */
let ends: (() => void)[] = [];
/** Name and volume of each clip that is playing. */
const sounding = new Map<object, string>();
const heard = () => [...sounding.values()].sort();

beforeEach(() => {
  play = new ViewHarness();
  useAudioOutput({
    play({ uuid }, { volume = 1, onEnd }: PlayOptions) {
      const name = uuid.replace(/.*\/(\w+)\..*/, '$1');
      const playing = {
        position: 0,
        heard: 0,
        get volume() {
          return volume;
        },
        set volume(next: number) {
          volume = next;
          sounding.set(playing, `${name} ${next}`);
        },
        stop: () => void sounding.delete(playing),
      };
      ends.push(() => {
        playing.stop();
        onEnd?.();
      });
      sounding.set(playing, `${name} ${volume}`);
      return playing;
    },
  });
});

afterEach(() => {
  expect(assets.cache.held().map(({ uuid }) => uuid)).toEqual([]);
  play.end();
  useAudioOutput(null);
  sounding.clear();
  ends = [];
});

function open(settings = {}): AudioMgr {
  const on = { bgmEnabled: true, soundEnabled: true, bgmVolume: 0.7, soundVolume: 0.9 };
  AudioMgr.Ins.init(ResPathUtils.getBgmPath(''), ResPathUtils.getSoundPath(''), { ...on, ...settings });
  return AudioMgr.Ins;
}

test('applies switches and volumes immediately', async () => {
  const audio = open({ bgmEnabled: false, soundEnabled: false });
  audio.playBgm('bgm');
  audio.playSound('tap');
  await play.waitForLoading();
  expect(heard()).toEqual([]);
  audio.change({ bgmEnabled: true, soundEnabled: true });
  audio.playSound('tap');
  await play.waitForLoading();
  expect(heard()).toEqual(['bgm 0.7', 'tap 0.9']);
  audio.change({ bgmVolume: 0.2 });
  expect(heard()).toEqual(['bgm 0.2', 'tap 0.9']);
  audio.change({ bgmEnabled: false });
  expect(heard()).toEqual(['tap 0.9']);
  for (const end of ends) end();
});

test('an effect stays loaded while it plays, and plays once if requested twice at the same time', async () => {
  const audio = open();
  audio.playSound('hit', { volume: 0.5 });
  audio.playSound('hit');
  await play.waitForLoading();
  expect(heard()).toEqual(['hit 0.45']);
  expect(assets.cache.held()).toHaveLength(1);
  for (const end of ends) end();
});

test('a mini-game plays its own music while the background music is paused', async () => {
  const audio = open();
  audio.playBgm('bgm');
  const own = new AudioPlayer();
  own.load(ResPathUtils.getBgmPath('moon'), () => audio.pauseBgm());
  own.play();
  await play.waitForLoading();
  audio.change({ soundVolume: 1 });
  expect(heard()).toEqual(['moon 0.7']);
  own.clear();
  audio.resumeBgm();
  expect(heard()).toEqual(['bgm 0.7']);
  audio.change({ bgmEnabled: false });
});

test('music chosen during a pause waits for its end, and music that failed to load starts as soon as it can', async () => {
  const { files } = assets;
  const bytes = files.bytes.bind(files);
  let isOffline = false;
  files.bytes = async (url) => {
    if (isOffline && url.includes('bgm')) throw new NetworkError(url);
    return bytes(url);
  };
  const audio = open();
  audio.pauseBgm();
  audio.playBgm('bgm');
  await play.waitForLoading();
  expect(heard()).toEqual([]);
  isOffline = true;
  audio.resumeBgm();
  await play.waitForLoading();
  expect(heard()).toEqual([]);
  isOffline = false;
  play.step(5);
  await play.waitForLoading();
  expect(heard()).toEqual(['bgm 0.7']);
  audio.change({ bgmEnabled: false });
});

test('a voice line stops the current one, unless it is set to wait', async () => {
  const audio = open();
  audio.playVoice('bark');
  audio.playVoice('bark_happy');
  audio.playVoice('bark_big', true);
  await play.waitForLoading();
  expect(heard()).toEqual(['bark_happy 0.9']);
  for (const end of ends) end();
  audio.playVoice('bark_big', true);
  await play.waitForLoading();
  expect(heard()).toEqual(['bark_big 0.9']);
  audio.stopVoice();
  expect(heard()).toEqual([]);
});
