/*
 * Builds the window that sells the paid rewards of a pass. The caller's texts stand beside a hero
 * at the top, two trays of items follow, and the countdown and price button come last. Each layout
 * passes in its wording, while the node names stay the same for all passes.
 */
import {
  heroModel,
  itemCell,
  label,
  type NodeSpec,
  node,
  row,
  scrollerList,
  sheet,
  TEXT_COLORS,
  window,
} from '#component/kit';
import { priceButton } from '../../common/offer/offerElements';

const WIDTH = 560;

/**
 * `name` becomes the name of the list and the prefix of its part, caption and cell, so it must
 * differ between the trays of a window.
 */
const rewardTray = (name: string, caption: string, y: number, empty?: string): NodeSpec =>
  node(`${name}_part`, { at: [0, y] }, [
    label(`${name}_caption`, caption, { at: [0, 82], style: { size: 26, color: TEXT_COLORS.stress } }),
    sheet({ background: 'biscuit', size: [WIDTH, 132] }, [
      scrollerList(name, {
        size: [WIDTH - 20, 116],
        type: 'horizontal',
        gap: 10,
        fadesInto: 'biscuit',
        empty,
        props: { autoFitCenter: true },
        item: itemCell(`${name}_cell`, { width: 96, props: { touchEnable: true } }),
      }),
    ]),
  ]);

interface PassPanelOptions {
  readonly title: string;
  /**
   * Placed in `gp_top` after the hero, so their positions are relative to that node and not to the
   * window.
   */
  readonly texts: readonly NodeSpec[];
  readonly timeCaption: string;
  /** Captions above the list of all paid rewards, and above the list of those that can be claimed at once. */
  readonly captions?: readonly [all: string, now: string];
}

/**
 * `as const` keeps this a tuple of two; a plain `string[]` wouldn't fit the type of `captions`.
 */
const CAPTIONS = ['购买后累计获得', '购买后立即获得'] as const;

/** Window in which a hero presents the paid rewards of a pass for sale. */
export const passPanel = ({ title, texts, timeCaption, captions = CAPTIONS }: PassPanelOptions): NodeSpec =>
  window({ title, size: [640, 960] }, [
    node('gp_top', { at: [0, 290] }, [
      heroModel('heroDynamicModel', { at: [-180, -130], scale: 0.62, size: [240, 300] }, true),
      ...texts,
    ]),
    node('gp_bottom', { at: [0, -70] }, [
      rewardTray('gp_allRewards', captions[0], 120),
      rewardTray('gp_rewards', captions[1], -70, '每升一级，马上就能领'),
    ]),
    row('time', { at: [0, -256], gap: 6 }, [
      label('time_caption', timeCaption, { style: { size: 24 } }),
      label('lb_time', '', { style: { size: 24, color: TEXT_COLORS.warning } }),
    ]),
    priceButton('btn_buy', '购买', { at: [0, -340], size: [300, 100] }),
  ]);
