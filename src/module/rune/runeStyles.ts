import { RuneType } from '#config/growth/gear/runes';

/** Name and pictures of each colour of runes. */
export const RUNE_STYLES: Readonly<Record<RuneType, ReturnType<typeof getRuneStyle>>> = {
  [RuneType.Red]: getRuneStyle('红色', 'hong'),
  [RuneType.Green]: getRuneStyle('绿色', 'lv'),
  [RuneType.Blue]: getRuneStyle('蓝色', 'lan'),
};

function getRuneStyle(name: string, color: string) {
  const picturePath = (picture: string) => `rune/ui/fuwen_${picture}${color}`;
  return {
    name,
    filter: picturePath('btn_'),
    socket: picturePath('img_fwk'),
    strap: picturePath('strap_'),
    suit: picturePath('suit_'),
  };
}
