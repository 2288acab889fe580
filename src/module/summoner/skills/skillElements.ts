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
  textColors,
} from '#component/kit';
import type { Props } from '#engine/layout/kit';
import type { SummonerSkillSetComponent } from './SummonerSkillSetComponent';

const SLOT = 84;
const STEP = 118;
const ARROW = 20;

const slot = (name: string): NodeSpec =>
  renderedBy(
    node(name, { size: [SLOT, SLOT] }, [
      sprite('itemBg', '', { size: [SLOT, SLOT] }),
      sprite('itemIcon', '', { size: [66, 66] }),
      sprite('addImg', 'summoner/ui/add'),
      hidden(sprite('selectImg', 'item_frame/chosen', { size: [94, 94] })),
      sprite('itemPosBg', 'summoner/ui/number', { at: [-34, 34] }),
      label('itemPos', '', { at: [-34, 35], style: { size: 20, color: textColors.light } }),
      label('nameLabel', '', { at: [0, -61], size: [114, 30], style: { size: 22 } }),
    ]),
    'SummonerSkillItem',
  );

const arrow = renderedBy(
  node('arrow', { size: [ARROW, SLOT] }, [sprite('arrowImg', 'summoner/ui/next_skill')]),
  'SummonerArrowItem',
);

/** The leader's battle skills side by side, in casting order. */
export const skillSet = (
  name: string,
  spot: NodeOptions = {},
  props: Props<SummonerSkillSetComponent> = {},
): NodeSpec =>
  bindComponent(
    node(name, { size: [460, 150], ...spot }, [
      list('arrowList', { gap: STEP - ARROW, item: arrow }),
      list('skillList', { gap: STEP - SLOT, item: slot('skillSlot') }),
      { ...slot('tempSkillItem'), scale: 1.12 },
    ]),
    'SummonerSkillSetComponent',
    { skillList: 'ListView', arrowList: 'ListView', tempSkillItem: 'SummonerSkillItem' },
    props,
  );

export const DRAG_HINT = 'Ps:拖拽图标更改技能施法顺序';
