import {
  bindComponent,
  commonButton,
  component,
  componentRef,
  effect,
  frame,
  hidden,
  itemCell,
  label,
  layout,
  list,
  type NodeSpec,
  namePlate,
  node,
  nodeRef,
  richText,
  sheet,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';
import { growthButton } from '../growth/growthElements';
import { cornerLevel } from './slotElements';

const pieceCell = (index: number): NodeSpec =>
  bindComponent(
    node(
      `equipItem${index}`,
      { at: [-370 + 148 * index, 0], size: [112, 112], components: [component('GameButton')] },
      [
        itemCell('equipCell', { props: { isShowNumLabel: false } }),
        sprite('corners', ''),
        cornerLevel('equipLevel', [-42, 34]),
        hidden(effect('selectEffect', 'ui_wupinkuang', {}, { defaultAnimation: 'ui_wupinkuang' })),
      ],
    ),
    'HeroEquipSubViewItem',
    { equipCell: 'BaseItem', corners: 'GameSprite', equipLevel: 'MathLabel', selectEffect: 'Node' },
  );

/** Row with an attribute of the chosen piece. There are up to three. */
const attributeRow = bindComponent(
  node('attr', { size: [180, 40] }, [
    sprite('iconSprite', '', { at: [-72, 0], size: [36, 36] }),
    label('attrName', '', { at: [-50, 0], align: 'left', style: { size: 24, color: TEXT_COLORS.soft } }),
    label('attrValue', '', { at: [90, 0], align: 'right', size: [86, 36], style: { size: 24 } }),
  ]),
  'HeroAttrItemComponent',
  { iconSprite: 'GameSprite', attrName: 'Label', attrValue: 'Label' },
);

/** Slot beside the hero's feet, for its toy or relic. */
const treasureSlot = (
  slot: string,
  x: number,
  emptyImg: string,
  [worn, empty, level]: [string, string, string?],
): NodeSpec =>
  withComponents(
    node(slot, { at: [x, 10], size: [112, 112], scale: 0.94 }, [
      node(empty, { size: [112, 112] }, [
        sprite('ground', 'item_frame/common_img_wppzk_0'),
        sprite('outline', `heroEquip/ui/mainView/${emptyImg}`, { scale: 0.86 }),
      ]),
      itemCell(worn, { props: { isShowNumLabel: false, level: undefined } }),
      sprite('corners', ''),
      ...(level ? [cornerLevel(level, [-42, 34])] : []),
    ]),
    component('TreasurePlace', {
      item: componentRef('BaseItem', worn),
      empty: nodeRef(empty),
      corners: componentRef('GameSprite', 'corners'),
      ...(level && { level: componentRef('MathLabel', level) }),
    }),
  );

export default layout(
  'heroEquip/prefabs/heroEquipSubView',
  node('heroEquipSubView', {}, [
    treasureSlot('artifactSlot', -248, 'toy_icon_07', ['artifactItem', 'emptyArtifactItem']),
    treasureSlot('magicalSlot', 248, 'magical_icon_607', ['magicalItem', 'emptyMagicalItem', 'magicalSpecialLevel']),
    sheet({ at: [0, -139], size: [604, 142], background: 'biscuit' }, [1, 2, 3, 4].map(pieceCell)),
    frame('selected', 'panel/card', { at: [0, -268], size: [604, 102] }, [
      namePlate('equipName', { at: [-286, 26], anchor: [0, 0.5], background: 'panel/leather' }),
      list('attrList', { at: [-286, -20], anchor: [0, 0.5], gap: 14, item: attributeRow }),
    ]),
    richText('suitText', 560, { at: [0, -370] }),
    node('actions', { at: [0, -404] }, [
      commonButton('oneKeyRebornBtn', '全部重置', { at: [-230, 0], size: [144, 72], skin: 'blue' }),
      growthButton('upLevelBtn', { size: [296, 112] }),
      hidden(
        frame('maxLevelTips', 'pill/dark', { size: [280, 60] }, [
          label('lb_maxLevel', '装备已满级', { style: { size: 28, color: TEXT_COLORS.light } }),
        ]),
      ),
      growthButton('oneKeyUpLevelBtn', { at: [230, 0], size: [144, 72], skin: 'green' }, '全部强化'),
    ]),
  ]),
);
