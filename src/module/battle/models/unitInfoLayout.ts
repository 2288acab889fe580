import {
  bindComponent,
  frame,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  row,
  sprite,
  withComponents,
} from '#component/kit';

const BAR_WIDTH = 66;
/**
 * Left end of the bars. Leaves space for a level with three digits, and keeps the bars clear of the buttons at the side
 * of the home screen.
 */
const BAR_LEFT = -17;

/** Plain strip that begins at its left end. The picture is white, so it can take any colour. */
const colorStrip = (name: string, y: number, height: number, color: number, width = 0): NodeSpec =>
  frame(name, 'battle/ui/line', { at: [BAR_LEFT, y], size: [width, height], anchor: [0, 0.5], color });

const buffIcon = (): NodeSpec =>
  bindComponent(
    node('buff_icon', { size: [24, 24] }, [
      sprite('icon', '', { size: [24, 24] }),
      label('level', '', { at: [8, -7], style: { size: 20, color: 0xffffff, outline: 3 } }),
    ]),
    'BattleBuffIcon',
    { icon: 'GameSprite', level: 'Label' },
  );

const buffList = (options: NodeOptions): NodeSpec => {
  const list = row('bufflst', { ...options, gap: 1, size: [0, 24], anchor: [0, 0.5] }, []);
  return withComponents(list, { type: 'BattleBuffList', props: { cell: buffIcon() } });
};

/**
 * Node with the level, life bar, anger and buffs above a unit. The colours depend on the side for which the unit
 * fights.
 */
export const unitInfoNode = (): NodeSpec =>
  bindComponent(
    node('battle_entity_model_hp_node', {}, [
      node('node_top', {}, [
        frame('hpBg', 'bar/life_trough', { at: [BAR_LEFT + BAR_WIDTH / 2, 0], size: [BAR_WIDTH + 8, 20] }),
        colorStrip('hpLine_2', 2.5, 9, 0xfff3c0),
        frame('hpLine', 'bar/life_ours', { at: [BAR_LEFT, 2.5], size: [0, 9], anchor: [0, 0.5] }),
        colorStrip('shieldNode', 5, 4, 0xbfeaff),
        colorStrip('angerBg', -5, 3.5, 0x2e1710, BAR_WIDTH),
        colorStrip('angerLine', -5, 3.5, 0xffc93c),
        sprite('angerFull', 'battle/ui/anger_full', { at: [BAR_LEFT + BAR_WIDTH + 2, 8] }),
        sprite('Sprite_type', '', { at: [BAR_LEFT + BAR_WIDTH + 2, 0], scale: 0.6 }),
        sprite('img_level', 'bar/level_ours', { at: [BAR_LEFT - 3, 0] }),
        label('Label_level', '', { at: [BAR_LEFT - 3, 0], style: { size: 23, color: 0xffffff, outline: 3 } }),
        buffList({ at: [BAR_LEFT + 8, 23] }),
      ]),
    ]),
    'BattleEntityUIInfo',
    {
      Label_level: 'Label',
      img_level: 'GameSprite',
      Sprite_type: 'GameSprite',
      hpLine: 'GameSprite',
      hpLine_2: 'Node',
      angerLine: 'Node',
      angerFull: 'Node',
      shieldNode: 'Node',
      bufflst: 'BattleBuffList',
      node_top: 'Node',
    },
    { hpWidth: BAR_WIDTH, angerWidth: BAR_WIDTH },
  );
