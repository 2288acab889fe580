import { HeroProfessionType_Hero_Enum as Profession } from '#proxy/HeroProto';

export interface ProfessionStyle {
  readonly color: number;
  /** Colour of the wall. */
  readonly wallColor: number;
  /** Colour of the dusk overlay. */
  readonly duskColor: number;
  readonly picture: string;
  /** Effect behind the runner. */
  readonly effect: string;
  /** Offset of the effect from its default position. */
  readonly offset: readonly [x: number, y: number];
  /** Character id of the runner. */
  readonly runner: string;
}

const createStyle = (
  color: number,
  wallColor: number,
  duskColor: number,
  picture: string,
  effect: string,
  runner: string,
  offset: ProfessionStyle['offset'] = [0, 0],
): ProfessionStyle => ({
  color,
  wallColor,
  duskColor,
  offset,
  runner,
  picture: `guild/ui/guildSkill/kjzx_img_tt${picture}`,
  effect: `ui_xunlianjidi_${effect}`,
});

/** Colours, pictures and runner of the training wheel, by profession. */
export const PROFESSION_STYLES: Readonly<Record<number, ProfessionStyle>> = {
  [Profession.Warrior]: createStyle(0xffa9b5, 0xf99c9c, 0xb0123c, 'zhanshi', 'zs', 'shiba_flame'),
  [Profession.Enchanter]: createStyle(0xffe7a9, 0xfbbc72, 0xc25a08, 'tanke', 'tk', 'bulldog_wall', [-6, -8]),
  [Profession.Assassinator]: createStyle(0xf2a9ff, 0xc7a0fc, 0x5c1fc0, 'cike', 'ck', 'shiba_ninja'),
  [Profession.Pastor]: createStyle(0xa9e0ff, 0xa9bfff, 0x1848c8, 'fashi', 'fs', 'collie_star', [0, 10]),
  [Profession.Assistor]: createStyle(0xa9ffe4, 0xa0ebfc, 0x067f92, 'fuzhu', 'fz', 'retriever_sun', [0, 6]),
  [Profession.Shooter]: createStyle(0xc9ffa9, 0xa2fca0, 0x1c8a2c, 'sheshou', 'ss', 'corgi_wind', [0, -10]),
};
