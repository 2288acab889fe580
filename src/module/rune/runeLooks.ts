import { RuneType } from '#config/growth/gear/runes';

/** Name and pictures of each colour of runes. */
export const RUNE_LOOKS: Readonly<Record<RuneType, ReturnType<typeof look>>> = {
  [RuneType.Red]: look('红色', 'hong'),
  [RuneType.Green]: look('绿色', 'lv'),
  [RuneType.Blue]: look('蓝色', 'lan'),
};

function look(name: string, color: string) {
  const ui = (picture: string) => `rune/ui/fuwen_${picture}${color}`;
  return { name, filter: ui('btn_'), socket: ui('img_fwk'), strap: ui('strap_'), suit: ui('suit_') };
}
