import type { Node } from '#engine/scene/Node';
import type { GuildWarBattleStatus } from '../GuildWarType';

/** What stands on the map, and where. */
export interface BaseGuildWarEntityVo {
  x: number;
  y: number;
  name: string;
}

/** What entities need of the one who makes them. */
export interface EntityMaker {
  createNode(name: string, anchorX?: number, anchorY?: number): Node;
}

/** Something of its own on the map of the war. */
export abstract class BaseGuildWarEntity<V extends BaseGuildWarEntityVo = BaseGuildWarEntityVo> {
  vo!: V;
  protected root: Node | null = null;

  /** Subclasses make the root first. */
  init(parent: Node, vo: V, _maker: EntityMaker): void {
    this.vo = vo;
    parent.addChild(this.root!);
    this.root!.setPosition(vo.x, vo.y);
  }

  abstract setState(status: GuildWarBattleStatus): void;

  dispose(): void {
    this.root?.destroy();
    this.root = null;
  }
}
