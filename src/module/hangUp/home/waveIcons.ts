import { getRoundType, getWaveCount, RoundType } from '../rounds';

/** Icon of each type of wave. */
export const HangupRoundTypeIcon: Readonly<Record<RoundType, string>> = {
  [RoundType.Normal]: 'wave_foe',
  [RoundType.Boss]: 'wave_boss',
  [RoundType.Tower]: 'wave_tower',
  [RoundType.Crystal]: 'wave_crystal',
};

const BEATEN_ICON = 'common_icon_youling';

/**
 * Returns the icon of the wave that is `offset` waves after the current one, even if that wave belongs to a later
 * stage. Returns '' after the last wave, and the icon of a beaten wave if `offset` is negative.
 */
export function getWaveIcon(sectionId: number, round: number, offset: number): string {
  if (offset < 0) return BEATEN_ICON;
  let stage = sectionId;
  let wave = round + offset;
  for (let waves = getWaveCount(stage); wave > waves; waves = getWaveCount(stage)) {
    wave -= waves;
    stage++;
    if (getWaveCount(stage) === 0) return '';
  }
  return HangupRoundTypeIcon[getRoundType(stage, wave)];
}

/** Returns the first stage with a boss, beginning with the given stage; undefined if there is none. */
export function findNextBossStage(sectionId: number): number | undefined {
  for (let stage = sectionId; getWaveCount(stage) > 0; stage++) {
    if (getRoundType(stage, 1) === RoundType.Boss) return stage;
  }
  return undefined;
}
