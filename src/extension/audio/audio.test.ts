import { afterEach, beforeEach, expect, test } from 'vitest';
import { assets } from '#engine/assets/AssetStore';
import { NetworkError } from '#engine/assets/download';
import { type PlayOptions, useAudioOutput } from '#engine/audio/AudioOutput';
import { ViewHarness } from '#test/harness/ViewHarness';
import { ResPathUtils } from '../resource/ResPathUtils';
import { AudioMgr } from './AudioMgr';
import { AudioPlayer } from './AudioPlayer';

let harness: ViewHarness;
/** Functions that simulate the end of each clip that was started. */
let endCallbacks: (() => void)[] = [];
/** Name and volume of each clip that is playing. */
const playingClips = new Map<object, string>();
const playingNames = () => [...playingClips.values()].sort();

beforeEach(() => {
  harness = new ViewHarness();
  useAudioOutput({
    play({ uuid }, { volume = 1, onEnd }: PlayOptions) {
      const name = uuid.replace(/.*\/(\w+)\..*/, '$1');
      const playing = {
        position: 0,
        audiblePosition: 0,
        get volume() {
          return volume;
        },
        set volume(next: number) {
          volume = next;
          playingClips.set(playing, `${name} ${next}`);
        },
        stop: () => void playingClips.delete(playing),
      };
      endCallbacks.push(() => {
        playing.stop();
        onEnd?.();
      });
      playingClips.set(playing, `${name} ${volume}`);
      return playing;
    },
  });
});

afterEach(() => {
  expect(assets.cache.assetsInUse().map(({ uuid }) => uuid)).toEqual([]);
  harness.end();
  useAudioOutput(null);
  playingClips.clear();
  endCallbacks = [];
});

function initAudio(settings = {}): AudioMgr {
  const defaultSettings = { bgmEnabled: true, soundEnabled: true, bgmVolume: 0.7, soundVolume: 0.9 };
  AudioMgr.Ins.init(ResPathUtils.getBgmPath(''), ResPathUtils.getSoundPath(''), { ...defaultSettings, ...settings });
  return AudioMgr.Ins;
}

test('applies switches and volumes immediately', async () => {
  const audio = initAudio({ bgmEnabled: false, soundEnabled: false });
  audio.playBgm('bgm');
  audio.playSound('tap');
  await harness.waitForLoading();
  expect(playingNames()).toEqual([]);
  audio.changeSettings({ bgmEnabled: true, soundEnabled: true });
  audio.playSound('tap');
  await harness.waitForLoading();
  expect(playingNames()).toEqual(['bgm 0.7', 'tap 0.9']);
  audio.changeSettings({ bgmVolume: 0.2 });
  expect(playingNames()).toEqual(['bgm 0.2', 'tap 0.9']);
  audio.changeSettings({ bgmEnabled: false });
  expect(playingNames()).toEqual(['tap 0.9']);
  for (const end of endCallbacks) end();
});

test('an effect stays loaded while it plays, and plays once if requested twice at the same time', async () => {
  const audio = initAudio();
  audio.playSound('hit', { volume: 0.5 });
  audio.playSound('hit');
  await harness.waitForLoading();
  expect(playingNames()).toEqual(['hit 0.45']);
  expect(assets.cache.assetsInUse()).toHaveLength(1);
  for (const end of endCallbacks) end();
});

test('a mini-game plays its own music while the background music is paused', async () => {
  const audio = initAudio();
  audio.playBgm('bgm');
  const gameMusic = new AudioPlayer();
  gameMusic.load(ResPathUtils.getBgmPath('moon'), () => audio.pauseBgm());
  gameMusic.play();
  await harness.waitForLoading();
  audio.changeSettings({ soundVolume: 1 });
  expect(playingNames()).toEqual(['moon 0.7']);
  gameMusic.clear();
  audio.resumeBgm();
  expect(playingNames()).toEqual(['bgm 0.7']);
  audio.changeSettings({ bgmEnabled: false });
});

test('music that is chosen while music is paused starts after the pause, and music that failed to load is tried again', async () => {
  const { files } = assets;
  const bytes = files.bytes.bind(files);
  let isOffline = false;
  files.bytes = async (url) => {
    if (isOffline && url.includes('bgm')) throw new NetworkError(url);
    return bytes(url);
  };
  const audio = initAudio();
  audio.pauseBgm();
  audio.playBgm('bgm');
  await harness.waitForLoading();
  expect(playingNames()).toEqual([]);
  isOffline = true;
  audio.resumeBgm();
  await harness.waitForLoading();
  expect(playingNames()).toEqual([]);
  isOffline = false;
  harness.step(5);
  await harness.waitForLoading();
  expect(playingNames()).toEqual(['bgm 0.7']);
  audio.changeSettings({ bgmEnabled: false });
});

test('a new voice line replaces the current one, or is skipped if it should play only in silence', async () => {
  const audio = initAudio();
  audio.playVoice('bark');
  audio.playVoice('bark_happy');
  audio.playVoice('bark_big', true);
  await harness.waitForLoading();
  expect(playingNames()).toEqual(['bark_happy 0.9']);
  for (const end of endCallbacks) end();
  audio.playVoice('bark_big', true);
  await harness.waitForLoading();
  expect(playingNames()).toEqual(['bark_big 0.9']);
  audio.stopVoice();
  expect(playingNames()).toEqual([]);
});
