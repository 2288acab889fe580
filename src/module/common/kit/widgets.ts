import { common, frame, ink, label, type Spot, sprite } from '#component/kit/basics';
import { part, partRef, type Tree } from '#engine/layout/kit';

/** "战力 128.6万" on red. */
export const fightCap = (name: string, { size = [296, 52], ...spot }: Spot = {}): Tree => {
  const plate = frame(name, 'pill/red', { ...spot, size }, [
    sprite('fight_icon', `${common}attr/attack`, { at: [38 - size[0] / 2, 2], size: [42, 42] }),
    label('fight_title', '战力', { at: [86 - size[0] / 2, 2], style: { size: 27, color: ink.number, outline: 3.4 } }),
    label('fightCapLabel', '', {
      at: [120 - size[0] / 2, 2],
      anchor: [0, 0.5],
      size: [size[0] - 144, 40],
      style: { size: 27, color: ink.number, outline: 3.4, horizontalAlign: 'left', wrap: false },
    }),
  ]);
  const refs = { fightCapLabel: partRef('Label', 'fightCapLabel') };
  return { ...plate, parts: [...plate.parts!, part('CommonFightCapComponent', refs)] };
};
