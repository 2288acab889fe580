import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BoardGamePiece: BoardGamePiece;
  }
}

/** Example of a component that only a layout refers to. */
@RefClass
export class BoardGamePiece extends Component {}
