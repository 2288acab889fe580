/*
 * Adds one square sprite for each glyph texture when the component is attached. Textures created
 * later don't appear until it is attached again.
 */
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { RefClass } from '#engine/base/ClassUtils';
import { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { glyphStore } from '#engine/text/GlyphStore';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GMLettersAltasCom: GMLettersAltasCom;
  }
}

/** Shows the textures with all cached glyphs, one below the other. */
@RefClass
export class GMLettersAltasCom extends BaseComponent {
  content: Node | null = null;

  protected override attach(): void {
    const size = this.content!.width;
    for (const { source, width, height } of glyphStore.textures) {
      const node = new Node('page');
      const frame = new SpriteFrame(source, { x: 0, y: 0, width, height });
      // Scales the texture to the width of `content`, whatever its own size.
      node.setSize(size, size);
      node.addComponent(Sprite, { spriteFrame: frame });
      this.content!.addChild(node);
      // Runs once for each page. The node goes first, so that no sprite still uses the frame when
      // it is released.
      this.addCleanup(() => {
        node.destroy();
        frame.release();
      });
    }
  }
}
