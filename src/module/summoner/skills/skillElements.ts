/*
 * Builds the row of skill slots and the arrows between them, and binds the row to
 * SummonerSkillSetComponent. The names of the three children match the component's fields in the
 * binding, so a rename has to be made in both places. Callers place the row through the options
 * and set fields such as canSelect through the props.
 */
import {
  bindComponent,
  hidden,
  label,
  list,
  type NodeOptions,
  type NodeSpec,
  node,
  renderedBy,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import type { Props } from '#engine/layout/kit';
import type { SummonerSkillSetComponent } from './SummonerSkillSetComponent';

const SLOT_SIZE = 84;
/**
 * Step from one slot to the next. Each list subtracts the width of its own items to get its gap:
 * 118 - 84 = 34 for slots and 118 - 20 = 98 for arrows. Both lists therefore advance by the same
 * 118.
 */
const SLOT_SPACING = 118;
const ARROW_WIDTH = 20;

/**
 * Serves both as the list's item and as the enlarged copy that follows the finger. The node names
 * must match the methods of SummonerSkillItem.
 */
const skillSlot = (name: string): NodeSpec =>
  renderedBy(
    node(name, { size: [SLOT_SIZE, SLOT_SIZE] }, [
      sprite('itemBg', '', { size: [SLOT_SIZE, SLOT_SIZE] }),
      sprite('itemIcon', '', { size: [66, 66] }),
      sprite('addImg', 'summoner/ui/add'),
      hidden(sprite('selectImg', 'item_frame/chosen', { size: [94, 94] })),
      sprite('itemPosBg', 'summoner/ui/number', { at: [-34, 34] }),
      label('itemPos', '', { at: [-34, 35], style: { size: 20, color: TEXT_COLORS.light } }),
      label('nameLabel', '', { at: [0, -61], size: [114, 30], style: { size: 22 } }),
    ]),
    'SummonerSkillItem',
  );

const slotArrow = renderedBy(
  node('arrow', { size: [ARROW_WIDTH, SLOT_SIZE] }, [sprite('arrowImg', 'summoner/ui/next_skill')]),
  'SummonerArrowItem',
);

/** The leader's battle skills side by side, in casting order. */
export const skillSet = (
  name: string,
  options: NodeOptions = {},
  props: Props<SummonerSkillSetComponent> = {},
): NodeSpec =>
  bindComponent(
    node(name, { size: [460, 150], ...options }, [
      list('arrowList', { gap: SLOT_SPACING - ARROW_WIDTH, item: slotArrow }),
      list('skillList', { gap: SLOT_SPACING - SLOT_SIZE, item: skillSlot('skillSlot') }),
      { ...skillSlot('tempSkillItem'), scale: 1.12 },
    ]),
    'SummonerSkillSetComponent',
    { skillList: 'ListView', arrowList: 'ListView', tempSkillItem: 'SummonerSkillItem' },
    props,
  );

export const DRAG_HINT = 'Ps:拖拽图标更改技能施法顺序';
