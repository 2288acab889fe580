import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BoardGamePiece: BoardGamePiece;
  }
}

/** Nothing but the layout names it. */
@RefClass
export class BoardGamePiece extends Component {}
