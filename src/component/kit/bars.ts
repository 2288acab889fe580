import { node, part, partRef, type Tree } from '#engine/layout/kit';
import { common, frame, iconButton, label, type Spot, sprite } from './basics';

/** How much the player has of a currency; the plus behind it, "btn_<name>", leads to more. The text is "lb_<name>". */
export function resource(name: string, icon: string, { size = [176, 46], ...spot }: Spot = {}): Tree {
  const [width] = size;
  const plus = iconButton(`btn_${name}`, 'btn/plus', { at: [width / 2 - 22, 2], scale: 0.42 });
  return frame(name, 'pill/cocoa', { ...spot, size }, [
    sprite('icon', `shuzhi/${icon}`, { at: [12 - width / 2, 4], size: [58, 58] }),
    label(`lb_${name}`, '', { at: [2, 2], size: [width - 84, 34], style: { size: 26, color: 0xfff3d2 } }),
    plus,
  ]);
}

/** A few words on a dark ground. */
export const tag = (name: string, text: string, { size = [160, 44], ...spot }: Spot = {}): Tree =>
  frame(name, 'pill/dark', { ...spot, size }, [
    label(`lb_${name}`, text, { size: [size[0] - 28, size[1]], style: { size: 25, color: 0xd9fff6 } }),
  ]);

/** The ground of the menu at the lower edge of the screen. */
export const menuStrip = (name: string): Tree =>
  sprite(name, `${common}menu/strip`, { size: [720, 132] }, { type: 'sliced' });

/** The life of a unit, with its level in front; the bar is "life", the level "lb_level". */
export function lifeBar(isOurs: boolean, spot: Spot = {}): Tree {
  const side = isOurs ? 'ours' : 'theirs';
  const filling = frame('filling', `bar/life_${side}`, { at: [-36, 0], size: [72, 9], anchor: [0, 0.5] });
  const bar = frame('life', 'bar/life_trough', { at: [8, 0], size: [78, 15] }, [filling]);
  const progress = part('ProgressBar', { barSprite: partRef('GameSprite', 'filling'), totalLength: 72, progress: 1 });
  return node('unit_bar', spot, [
    { ...bar, parts: [...bar.parts!, progress] },
    sprite('level', `${common}bar/level_${side}`, { at: [-36, 0] }),
    label('lb_level', '', { at: [-36, 0], size: [30, 24], style: { size: 17, color: 0xffffff } }),
  ]);
}
