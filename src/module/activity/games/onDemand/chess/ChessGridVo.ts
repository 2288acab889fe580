import type { Node } from '#engine/scene/Node';
import { GameSprite } from '#extension/component/GameSprite';
import type { GridPoint } from '#rules/games/elimination';

/** Colours of the fields, by the type of toy on them. */
const FIELD_COLORS = [0xffe98c, 0xa9dffa, 0xffbba8, 0xd9b6f8];

/** A field of the board. The board is drawn as a rug. */
export class ChessGridVo {
  private readonly icon: Node;
  private readonly highlight: GameSprite;

  constructor(
    readonly position: GridPoint,
    node: Node,
  ) {
    this.icon = node.find('Icon')!;
    this.highlight = node.find('Light')!.getComponent(GameSprite)!;
  }

  set kind(kind: number) {
    this.icon.color = FIELD_COLORS[kind];
  }

  /** Shows a picture over the field. An empty path removes it. */
  setHighlight(picture: string): void {
    this.highlight.source = picture;
  }
}
