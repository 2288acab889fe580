/*
 * Lays out the page of progress bars, a quantity chooser and inputs. FormsPage sets the values of
 * the bars and the chooser, while the check boxes get their state here.
 */
import {
  button,
  checkBox,
  editBox,
  label,
  layout,
  node,
  progressBar,
  quantityChooser,
  stageBar,
  TEXT_COLORS,
} from '#component/kit';
import { section } from './section';

/**
 * Marks the ends of three equal sections of a bar 586 wide, at x = -97, 96 and 289, close to steps
 * of 586 / 3. The numbers must match the `sections` that FormsPage sets.
 */
const stageLabels = [10, 50, 200].map((value, i) =>
  label(`mark${i}`, String(value), { at: [193 * i - 97, -46], style: { size: 22 } }),
);

/**
 * Sections are 16 apart: the first ends at 6 + 196 = 202, and the second starts at 218.
 */
export default layout(
  'gallery/prefabs/formsPage',
  node('root', { size: [660, 960] }, [
    section('进度条', 6, 196, [
      progressBar('experience', { at: [-60, 10], size: [480, 40], textSize: 22, props: { aniDuration: 0.4 } }),
      button('btn_more', '+25', { at: [250, 8], size: [110, 58], skin: 'green' }),
      progressBar('share', {
        at: [0, -54],
        size: [600, 34],
        fill: 'gold',
        textSize: 20,
        props: { percentDecimals: 1 },
      }),
    ]),
    section('阶段进度条：间隔相等，数值不等', 218, 154, [
      stageBar('stages', { at: [0, -8], size: [586, 34], fill: 'blue' }),
      ...stageLabels,
    ]),
    section('数量选择：长按连续增减', 388, 196, [quantityChooser('quantity', { at: [0, 0] })]),
    section('输入', 600, 226, [
      editBox('name', { at: [-130, 16], size: [340, 60], placeholder: '请输入名字', props: { maxLength: 7 } }),
      label('lb_hello', '', { at: [60, 16], align: 'left', style: { size: 26, color: TEXT_COLORS.stress } }),
      checkBox('music', '背景音乐', { at: [-222, -62], props: { isChecked: true } }),
      checkBox('sound', '音效', { at: [-20, -62] }),
    ]),
  ]),
);
