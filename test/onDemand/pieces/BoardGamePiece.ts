import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';

declare module '#engine/layout/Parts' {
  interface Parts {
    BoardGamePiece: BoardGamePiece;
  }
}

/** Nothing but the layout names it. */
@RefClass
export class BoardGamePiece extends Component {}
