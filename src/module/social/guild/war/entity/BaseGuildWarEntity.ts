import type { Node } from '#engine/scene/Node';
import type { GuildWarBattleStatus } from '../GuildWarType';

/** Position and node name of an entity on the map. */
export interface BaseGuildWarEntityVo {
  x: number;
  y: number;
  name: string;
}

/** Creates the nodes of entities. */
export interface EntityNodeFactory {
  createNode(name: string, anchorX?: number, anchorY?: number): Node;
}

/** Base class of soldiers and towers on the guild war map. */
export abstract class BaseGuildWarEntity<V extends BaseGuildWarEntityVo = BaseGuildWarEntityVo> {
  vo!: V;
  protected root: Node | null = null;

  /** Adds the entity's node `root` to the map. Subclasses must create `root` before they call this method. */
  init(parent: Node, vo: V, _factory: EntityNodeFactory): void {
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
