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

const picture = (name: string): string => `hero/ui/newHeroGet/hdxwj_img_${name}`;
const spine = (name: string): string => `hero/ui/spine/${name}/${name}`;

const artOf = (rarity: string, plate: string): RarityArt => ({
  icon: picture(rarity),
  titleBg: picture(plate),
  openEffect: spine(`ui_hdgx_${rarity}`),
  effect1: spine(`ui_hdxwj_${rarity}_01`),
  effect2: spine(`ui_hdxwj_${rarity}_02`),
});

const LOWEST = 4;
/** Starts with the lowest quality. */
const ART = [artOf('xiyou', 'hfzi'), artOf('jingying', 'hfcheng'), artOf('chuanshuo', 'hfhong')];

/**
 * Returns the pictures and effects for a quality. A quality without its own ones uses those of the nearest quality,
 * with its own badge.
 */
export function rarityArt(quality: number): RarityArt {
  const place = quality - LOWEST;
  const nearest = ART[Math.min(Math.max(place, 0), ART.length - 1)];
  return ART[place] ?? { ...nearest, icon: ResPathUtils.getCommonTexturePath(`grade/${quality}`) };
}
