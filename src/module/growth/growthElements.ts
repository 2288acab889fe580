/*
 * Builds node trees for upgrades: a row that compares two values, a button with a cost, a place
 * for strength tips and the screen that celebrates a success. The button and the row are tied to
 * GrowthButton and HeroUpgradeAttrItem by component type and node names. The success screen
 * repeats the row for its changes, and GrowthSuccessPanel looks up its nodes by name, so names
 * must change in both places.
 */
import {
  bindComponent,
  type ComponentSpec,
  celebrationBackdrop,
  characterModel,
  column,
  component,
  componentRef,
  costButton,
  effect,
  frame,
  heroModel,
  hidden,
  label,
  list,
  type NodeOptions,
  type NodeSpec,
  node,
  nodeRef,
  pinned,
  screen,
  sprite,
  TEXT_COLORS,
} from '#component/kit';
import { ROLE_ACTION } from '#extension/component/modelEnums';

/** A value before and after, with an arrow between them. */
export const valueChangeRow = (name: string, { size = [520, 50], ...options }: NodeOptions = {}): NodeSpec => {
  // The columns are fractions of the width, so they move with it. At 520 the old value ends at 62,
  // the arrow is centred at 94 and the new value starts at 125.
  const [width] = size;
  const style = { size: 27, color: TEXT_COLORS.light, outline: 3.4 };
  const row = frame(name, 'pill/dark', { ...options, size }, [
    label('valueName', '', { at: [24 - width / 2, 1], align: 'left', size: [width * 0.34, 40], style }),
    label('leftAttr', '', { at: [width * 0.12, 1], align: 'right', size: [width * 0.26, 40], style }),
    sprite('upArrow', 'player/ui/arrow', { at: [width * 0.18, 1], scale: 0.6 }),
    label('rightAttr', '', {
      at: [width * 0.24, 1],
      align: 'left',
      size: [width * 0.24, 40],
      style: { ...style, color: 0xc8ff7a },
    }),
  ]);
  return bindComponent(row, 'HeroUpgradeAttrItem', { valueName: 'Label', leftAttr: 'Label', rightAttr: 'Label' });
};

/** Button with a cost that upgrades a hero or gear. */
export function growthButton(name: string, options?: Parameters<typeof costButton>[2], caption = '升级'): NodeSpec {
  const button = costButton(name, caption, options);
  // Half of this height is the button's upper edge, where the paid cost starts.
  const [, height = 108] = button.size ?? [];
  const paidCost = hidden(
    node('paid', { at: [0, height / 2], size: [170, 44] }, [
      sprite('cost_icon', '', { at: [-52, 0], size: [46, 46] }),
      label('cost_label', '', { at: [24, 0], size: [110, 40], style: { size: 30, color: 0xffe14a, outline: 4 } }),
    ]),
  );
  // Moves `paid` up by 24 pixels, from 54 to 78 for a button 108 high.
  const costTips = node('costTips', {
    components: [
      component('CostTipsComponent', { tweenNode: nodeRef('paid'), originY: height / 2, targetY: height / 2 + 24 }),
    ],
  });
  // Swaps only the component's type and keeps the props that costButton has set, which works
  // because GrowthButton extends ColorCostBtnComponent. The added costTips reference is what
  // showPaid plays; without it nothing would rise.
  const toGrowthButton = ({ type, props }: ComponentSpec): ComponentSpec =>
    type === 'ColorCostBtnComponent'
      ? component('GrowthButton', { ...props, costTips: componentRef('CostTipsComponent', 'costTips') })
      : { type, props };
  // The paid cost comes last among the children so that it is drawn over the button.
  return {
    ...button,
    components: button.components?.map(toGrowthButton),
    children: [...(button.children ?? []), costTips, paidCost],
  };
}

/** Where changes of the player's strength are shown: beside the title of a page, where they cover nothing. */
export const strengthTipPosition = (): NodeSpec =>
  pinned(node('strength_place', { scale: 0.86 }), { top: 142, right: 208 });

/**
 * Content of a panel that celebrates an upgrade. `belowChanges` is placed below the changed values, `besideHero` next
 * to the hero.
 */
export function successScreen(title: string, belowChanges: NodeSpec[] = [], besideHero: NodeSpec[] = []): NodeSpec {
  // Without anything below the changes, the content sits 60 pixels lower. The backdrop is placed
  // from the same value and moves along, from 250 to 190.
  const at: NodeSpec['at'] = [0, belowChanges.length > 0 ? 0 : -60];
  // The sign of `side` sets both place and direction: -1 gives x = -290 with a horizontal scale of
  // 0.28, and 1 gives x = 290 with -0.28, a mirror image.
  const cheeringDog = (name: string, side: -1 | 1) =>
    characterModel(name, name, { at: [290 * side, 0], scale: [-0.28 * side, 0.28], action: ROLE_ACTION.QZ });
  // `maskNode` starts with height 0, so the changes are cut off until GrowthSuccessPanel animates
  // it to the height of `layoutGroup`. Both are anchored at the top, which makes the list unroll
  // downwards.
  const content = node('told', { at }, [
    effect(
      'starEffect',
      'ui_shengxingchenggong_03',
      { at: [0, 170] },
      { defaultAnimation: 'ui_shengxingchenggong_03' },
    ),
    effect('titleEffect', title, { at: [0, 470] }, { defaultAnimation: title }),
    node('modelGroup', { at: [0, 10] }, [
      sprite('podium', 'podium'),
      heroModel('heroDynamicModel', { at: [0, 10], scale: 0.76 }, true),
      ...besideHero,
    ]),
    node('maskNode', { at: [0, -70], size: [560, 0], anchor: [0.5, 1], components: [component('Mask')] }, [
      column('layoutGroup', { gap: 14, anchor: [0.5, 1] }, [
        list('attrs', { type: 'vertical', gap: 8, item: valueChangeRow('attr') }),
        ...belowChanges,
      ]),
    ]),
  ]);
  return screen([
    celebrationBackdrop(at[1] + 250),
    content,
    pinned(node('fans', { size: [720, 0] }, [cheeringDog('corgi_rookie', -1), cheeringDog('husky_page', 1)]), {
      bottom: 16,
    }),
    pinned(label('closeTips', '点击空白处关闭', { style: { size: 24, color: TEXT_COLORS.lightSoft } }), { bottom: 40 }),
  ]);
}
