import {
  button,
  buttonRow,
  celebrationBackdrop,
  column,
  component,
  frame,
  label,
  layout,
  type NodeSpec,
  node,
  screen,
  sprite,
  withComponents,
} from '#component/kit';
import { talentCell } from './talentElements';

const LIGHT_TEXT_STYLE = { color: 0xe6f3ff, outline: 3, outlineColor: 0x0d1f4c } as const;

/** Talent that appears a moment after the previous one. */
const animatedTalent = (i: number, at: [number, number]): NodeSpec =>
  withComponents(
    {
      ...talentCell(`item0${i}`, { at }),
      components: [component('GameButton'), ...talentCell(`item0${i}`).components!],
    },
    component('PopUpAnimation', { delay: 0.08 * i, depth: -60, duration: 0.22 }),
  );

export default layout(
  'canyon/prefabs/view/canyon_select_buff_view',
  screen([
    celebrationBackdrop(160),
    node('title', { at: [0, 430] }, [
      frame('title_plate', 'pill/red', { size: [380, 74] }, [
        label('title_text', '选择一个天赋', {
          at: [0, 3],
          style: { size: 36, color: 0xfff6d8, outline: 4.4, outlineColor: 0x6e1710 },
        }),
      ]),
    ]),
    sprite('cord', 'canyon/ui/cord', { at: [0, 236] }),
    animatedTalent(1, [-236, 41]),
    animatedTalent(2, [0, 158]),
    animatedTalent(3, [236, 41]),
    column('below', { at: [0, -190], anchor: [0.5, 1], gap: 18 }, [
      label('auto_select_tip_lb', '', { size: [500, 40], style: { ...LIGHT_TEXT_STYLE, size: 27 } }),
      buttonRow([
        button('quick_get_btn', '一键获取', { size: [240, 96], skin: 'blue' }),
        button('comfirm_btn', '确定', { size: [260, 100] }),
      ]),
      label('quick_get_tip_lb', '所有天赋', { size: [500, 36], style: { ...LIGHT_TEXT_STYLE, size: 23 } }),
    ]),
  ]),
);
