import {
  button,
  checkBox,
  FILL_PARENT,
  hidden,
  layout,
  type NodeSpec,
  node,
  pinned,
  row,
  screen,
  TEXT_COLORS,
} from '#component/kit';
import { battleScene, type FieldOptions } from '../battle/scene/battleScene';
import { campaignWidgets } from '../battle/widgets/widgetLayouts';
import { bottomBlock, buttonColumns, topBlock } from './home/homeElements';

/**
 * Layout of the fight on the home screen. Buttons and banner take the upper part of the screen, the fight takes the
 * lower part.
 */
const FIELD_VIEW: FieldOptions = { zoom: 0.9, fieldOffsets: [690, 984], bannerOffsets: [382, 442], bannerMargin: 112 };

const buttonRow = (name: string): NodeSpec => row(name, { size: [0, 100], gap: 6 }, []);

/** Buttons for developers. */
const developerButtons = hidden(
  pinned(
    node('gp_test', { size: [340, 60] }, [
      button('btn_report', '打印战报', { at: [-90, 0], size: [150, 56], skin: 'brown' }),
      checkBox('btn_replay', '重复战斗', { at: [90, 0], style: { color: TEXT_COLORS.light, outline: 3 } }),
    ]),
    { bottom: 346, isInSafeArea: true },
  ),
);

export default layout(
  'hangup/prefabs/view/hangUpView',
  screen([
    pinned(node('battle_layer', { size: [720, 1280] }, [battleScene(campaignWidgets(), FIELD_VIEW)]), FILL_PARENT),
    pinned(
      node('btn_layer', { size: [720, 1280] }, [
        topBlock(),
        ...buttonColumns(),
        pinned(buttonRow('TOP'), { top: 230, isInSafeArea: true }),
        pinned(buttonRow('CENTER_BOTTOM'), { bottom: 350, isInSafeArea: true }),
        pinned(buttonRow('RIGHT_BOTTOM'), { right: 30, bottom: 380, isInSafeArea: true }),
        ...bottomBlock(),
        developerButtons,
      ]),
      FILL_PARENT,
    ),
  ]),
);
