import { getRoundType, RoundType, wavesOf } from '../rounds';

/** What waits in a wave, by its kind. */
export const HangupRoundTypeIcon: Readonly<Record<RoundType, string>> = {
  [RoundType.Normal]: 'wave_foe',
  [RoundType.Boss]: 'wave_boss',
  [RoundType.Tower]: 'wave_tower',
  [RoundType.Crystal]: 'wave_crystal',
};

const BEATEN = 'common_icon_youling';

/**
 * The icon of a wave that lies `offset` ahead of the present one, and may belong to one of the next stages; an empty text
 * beyond the last one. Waves that lie behind are beaten.
 */
export function getWaveIcon(sectionId: number, round: number, offset: number): string {
  if (offset < 0) return BEATEN;
  let stage = sectionId;
  let wave = round + offset;
  for (let waves = wavesOf(stage); wave > waves; waves = wavesOf(stage)) {
    wave -= waves;
    stage++;
    if (wavesOf(stage) === 0) return '';
  }
  return HangupRoundTypeIcon[getRoundType(stage, wave)];
}

/** The next boss from this stage on, or nothing after the last one. */
export function nextBossStage(sectionId: number): number | undefined {
  for (let stage = sectionId; wavesOf(stage) > 0; stage++) {
    if (getRoundType(stage, 1) === RoundType.Boss) return stage;
  }
  return undefined;
}
