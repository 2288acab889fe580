import { Widget } from '#engine/arrange/Widget';
import { Node } from '#engine/scene/Node';
import { EnumUtils } from '../collection/EnumUtils';

/** Layers of views, from bottom to top. */
export enum UILayerType {
  FullScreen,
  Battle,
  Menu,
  View,
  Guide,
  Story,
  Tooltip,
  Loading,
  PopTip,
  Post,
  GM,
  SideCover,
}

export interface UILayerConfig {
  /** Whether the layer avoids the device's status bar and home bar. */
  saveAreaEnable: boolean;
}

export const LAYER_CONFIGS: Record<UILayerType, UILayerConfig> = {
  [UILayerType.FullScreen]: { saveAreaEnable: true },
  [UILayerType.Battle]: { saveAreaEnable: true },
  [UILayerType.Menu]: { saveAreaEnable: true },
  [UILayerType.View]: { saveAreaEnable: true },
  [UILayerType.Guide]: { saveAreaEnable: false },
  [UILayerType.Story]: { saveAreaEnable: false },
  [UILayerType.Tooltip]: { saveAreaEnable: true },
  [UILayerType.Loading]: { saveAreaEnable: false },
  [UILayerType.PopTip]: { saveAreaEnable: false },
  [UILayerType.Post]: { saveAreaEnable: false },
  [UILayerType.GM]: { saveAreaEnable: false },
  [UILayerType.SideCover]: { saveAreaEnable: true },
};

export const allLayers = EnumUtils.getDic(UILayerType).getValues();

export function createLayer(layer: UILayerType, parent: Node, width: number, height: number): Node {
  const node = new Node(UILayerType[layer]);
  node.setSize(width, height);
  parent.addChild(node);
  node.addComponent(Widget, { top: 0, bottom: 0, isInSafeArea: LAYER_CONFIGS[layer].saveAreaEnable }).updateAlignment();
  return node;
}
