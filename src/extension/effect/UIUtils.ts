import type { ConcreteClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Font } from '#engine/text/Font';
import { defaultFont } from '#engine/text/fonts';
import type { Label } from '#engine/text/Label';
import type { Tween } from '#engine/tween/Tween';
import { GrayEffect } from './GrayEffect';
import type { MaterialEffect } from './MaterialEffect';
import { SilhouetteEffect } from './SilhouetteEffect';
import { shake } from './shake';

/** Fonts that many texts share, by name. */
const sharedFonts = new Map<string, Font>([['stfont_0', defaultFont]]);

export class UIUtils {
  static setGrey(node: Node, isGrey: boolean): void {
    setEffect(node, GrayEffect, isGrey);
  }

  /** Shows a node as a black shape, or normally again. Used for things that the player doesn't know yet. */
  static setBlack(node: Node, isBlack: boolean): void {
    setEffect(node, SilhouetteEffect, isBlack);
  }

  /** Shows or hides a node. The components of a hidden node continue to run, unlike those of an inactive node. */
  static setNodeRenderAble(node: Node, isVisible: boolean): void {
    node.renderable = isVisible;
  }

  /** Returns a tween that shakes the node once it is started. See `shake` for the meaning of the parameters. */
  static shake(node: Node, seconds: number, amplitude: number, count: number, damping: number): Tween<Node> {
    return shake(node, moveNode, seconds, amplitude, count, damping);
  }

  static setCommonFont(name: string, label: Label): void {
    label.font = sharedFonts.get(name) ?? null;
  }
}

const moveNode = (node: Node, dx: number, dy: number): void => node.setPosition(node.x + dx, node.y + dy);

function setEffect(node: Node, type: ConcreteClass<MaterialEffect>, on: boolean): void {
  const effect = node.getComponent(type) ?? (on ? node.addComponent(type) : null);
  if (effect) effect.enabled = on;
}
