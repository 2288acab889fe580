import { ResPathUtils } from '#extension/resource/ResPathUtils';

interface RarityArt {
  /** Badge of the quality. */
  readonly icon: string;
  /** Background of the name. */
  readonly titleBg: string;
  readonly openEffect: string;
  readonly effect1: string;
  readonly effect2: string;
}

const picturePath = (name: string): string => `hero/ui/newHeroGet/hdxwj_img_${name}`;
const effectPath = (name: string): string => `hero/ui/spine/${name}/${name}`;

const createArt = (rarity: string, nameBackground: string): RarityArt => ({
  icon: picturePath(rarity),
  titleBg: picturePath(nameBackground),
  openEffect: effectPath(`ui_hdgx_${rarity}`),
  effect1: effectPath(`ui_hdxwj_${rarity}_01`),
  effect2: effectPath(`ui_hdxwj_${rarity}_02`),
});

const MIN_QUALITY = 4;
/** Pictures and effects of each quality, starting with `MIN_QUALITY`. */
const ART_BY_QUALITY = [createArt('xiyou', 'hfzi'), createArt('jingying', 'hfcheng'), createArt('chuanshuo', 'hfhong')];

/**
 * Returns the pictures and effects for a quality. A quality that isn't in the list uses the pictures of the nearest
 * one, except for the badge.
 */
export function rarityArt(quality: number): RarityArt {
  const index = quality - MIN_QUALITY;
  const nearest = ART_BY_QUALITY[Math.min(Math.max(index, 0), ART_BY_QUALITY.length - 1)];
  return ART_BY_QUALITY[index] ?? { ...nearest, icon: ResPathUtils.getCommonTexturePath(`grade/${quality}`) };
}
