import { AudioConfig } from '#define/AudioConfig';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, nodeRef, type Props } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { hidden, type NodeOptions, pinned } from './nodeHelpers';

interface TabItemOptions {
  size: [width: number, height: number];
  props?: Props<ComponentTypes['TabBarItemComponent']>;
  children: NodeSpec[];
}

/**
 * Template for the tabs of a tab bar. `children` are the nodes of a tab, and `props` defines how they change when the
 * tab is selected.
 */
export const tabItem = ({ size, props, children }: TabItemOptions): NodeSpec =>
  node(
    'tab_item',
    {
      size,
      components: [component('GameButton', { PressSound: AudioConfig.Tab }), component('TabBarItemComponent', props)],
    },
    children,
  );

/** Properties for the caption of tabs that are gold when selected and leather otherwise. */
export const tabCaptionProps = {
  textLabel: componentRef('Label', 'text'),
  textColorSelected: '0xffffff',
  textColorNormal: '0xffe3b8',
  textOutlineColorSelected: '0x8a3d0c',
  textOutlineColorNormal: '0x3a1c12',
};

/** A tab on the upper edge of a panel. The selected one is gold and higher than the others. */
export const tab = (width: number): NodeSpec =>
  tabItem({
    size: [width, 62],
    props: {
      ...tabCaptionProps,
      foregroundSprite: componentRef('GameSprite', 'chosen'),
      noticeParent: nodeRef('notice'),
    },
    children: [
      frame('idle', 'common/common_img_weixuan', { at: [0, -3], size: [width, 56] }),
      frame('chosen', 'common/common_img_xuanzhong', { size: [width, 64] }),
      label('text', '', { at: [0, -2], size: [width - 16, 50], style: { size: 27, outline: 3.6 } }),
      node('notice', { size: [width, 62] }),
    ],
  });

/** A tab with an icon at the lower edge of the screen. The selected one is gold and higher than the others. */
export const menuTab = (): NodeSpec =>
  tabItem({
    size: [144, 132],
    props: {
      ...tabCaptionProps,
      iconSprite: componentRef('GameSprite', 'icon'),
      foregroundSprite: componentRef('GameSprite', 'chosen'),
      noticeParent: nodeRef('notice'),
    },
    children: [
      // The background of the selected tab extends below the screen's safe area, like the background of the menu.
      pinned(frame('chosen', 'menu/chosen', { at: [0, -17], size: [148, 236] }), { left: -2, right: -2 }),
      sprite('icon', '', { at: [0, 18] }),
      label('text', '', { at: [0, -38], size: [134, 40], style: { size: 26, outline: 3.6 } }),
      node('notice', { at: [0, 10], size: [90, 90] }),
    ],
  });

/** A tab with an icon, placed between the lower edge of a window and the lower edge of the screen. */
const bottomTab = (width: number): NodeSpec =>
  tabItem({
    size: [width, 126],
    props: {
      ...tabCaptionProps,
      iconSprite: componentRef('GameSprite', 'icon'),
      backgroundSprite: componentRef('GameSprite', 'idle'),
      foregroundSprite: componentRef('GameSprite', 'chosen'),
      noticeParent: nodeRef('notice'),
    },
    children: [
      // The backgrounds of the selected tab and of the other tabs extend below the screen's safe area.
      frame('idle', 'menu/idle', { at: [0, -45], size: [width, 200] }),
      frame('chosen', 'menu/chosen', { at: [0, -37], size: [width, 200] }),
      sprite('icon', '', { at: [0, 22] }),
      label('text', '', { at: [0, -26], size: [width - 20, 40], style: { size: 27, outline: 3.6 } }),
      node('notice', { at: [0, -8], size: [width - 12, 126] }),
    ],
  });

/**
 * A tab at the right edge of a sheet, with vertical text. `background` is the node behind the text, and `props` defines
 * how the tab changes when it is selected.
 */
export const verticalTextTab = (
  size: [width: number, height: number],
  background: NodeSpec,
  props: TabItemOptions['props'],
): NodeSpec =>
  tabItem({
    size,
    props: { ...tabCaptionProps, noticeParent: nodeRef('notice'), ...props },
    children: [
      background,
      label('text', '', { at: [-3, 0], size: [40, size[1] - 4], style: { size: 25, lineHeight: 28, outline: 3.4 } }),
      node('notice', { size }),
    ],
  });

/** A tab that shows only a text or an icon, for tab bars with a `marker` behind the selected tab. */
export const plainTab = (size: [width: number, height: number]): NodeSpec =>
  tabItem({
    size,
    props: {
      iconSprite: componentRef('GameSprite', 'icon'),
      textLabel: componentRef('Label', 'text'),
      textColorSelected: '0x7a2e12',
      textColorNormal: '0x62351c',
      noticeParent: nodeRef('notice'),
    },
    children: [
      sprite('icon', ''),
      label('text', '', { size: [size[0] - 12, size[1]], style: { size: 26 } }),
      node('notice', { size }),
    ],
  });

/** A tab that shows only a picture. While the tab is selected, a second picture is visible behind the first. */
export const filterTab = (size: [width: number, height: number]): NodeSpec =>
  tabItem({
    size,
    props: { iconSprite: componentRef('GameSprite', 'icon'), foregroundSprite: componentRef('GameSprite', 'chosen') },
    children: [sprite('chosen', ''), sprite('icon', '')],
  });

export interface TabBarOptions extends NodeOptions {
  tab: NodeSpec;
  /** Whether the first tab starts at the bar's position. By default, the tabs are centred there. */
  isStartAligned?: boolean;
  gap?: number;
  isVertical?: boolean;
  /** Node behind the selected tab. It moves with the selection and has the size of the tab. */
  marker?: NodeSpec;
  props?: Props<ComponentTypes['TabBarComponent']>;
}

export function tabBar(name: string, options: TabBarOptions): NodeSpec {
  const { tab: item, isStartAligned, gap = 6, isVertical = false, marker, props, ...nodeOptions } = options;
  const type = isVertical ? 'vertical' : 'horizontal';
  const components = [
    component('TabBarComponent', {
      tabItemPrefab: item,
      tabItemNode: nodeRef('tab_items'),
      ...(marker && { selectNode: nodeRef(marker.name) }),
      ...props,
    }),
  ];
  return node(name, { ...nodeOptions, components }, [
    ...(marker ? [hidden(marker)] : []),
    node('tab_items', {
      ...(isStartAligned && { anchor: isVertical ? [0.5, 1] : [0, 0.5] }),
      components: [
        component('Arrangement', { type, resizeMode: 'both', align: 'center', spacingX: gap, spacingY: gap }),
        // Blocks touches in the gaps between tabs, so that the touches don't reach the nodes behind the bar.
        component('BlockInput'),
      ],
    }),
  ]);
}

/** Tabs at the lower edge of the screen, for the pages of a window. */
export const bottomTabs = (name: string, width: number): NodeSpec =>
  pinned(node('tabs_place', { size: [720, 126] }, [tabBar(name, { tab: bottomTab(width), gap: 4 })]), { bottom: 0 });

export const pillMarker = (): NodeSpec => frame('marker', 'pill/gold', { size: [100, 50] });
