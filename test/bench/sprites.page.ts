/*
 * Moves the same number of white squares once through engine nodes and once through plain PixiJS
 * sprites, and reports the ratio of the two times. Both cases use one renderer, one texture and
 * one formula for positions, so the difference comes from the engine's own layer. Each has its own
 * stage, and only the stage being timed is rendered.
 */
import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from 'pixi.js';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { engine } from '#engine/frame/Engine';
import { redrawQueue } from '#engine/render/redrawQueue';
import { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { medianTimes, ratioRow } from './measure';

const SPRITE_COUNT = 5000;

export default async function measureSprites() {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, manageImports: false });
  const frame = new SpriteFrame(Texture.WHITE.source, { x: 0, y: 0, width: 1, height: 1 });

  const engineStage = new Container();
  const parent = new Node('sprites');
  engineStage.addChild(engine.root.view);
  engine.root.addChild(parent);
  const nodes = Array.from({ length: SPRITE_COUNT }, () => {
    const node = new Node();
    node.setSize(20, 20);
    node.addComponent(Sprite, { spriteFrame: frame });
    parent.addChild(node);
    return node;
  });
  // Runs the queue by hand, since nothing here calls `engine.step`, so that redraws queued while
  // creating the sprites stay out of the timing.
  redrawQueue.run();

  const pixiStage = new Container();
  const pixiSprites = Array.from({ length: SPRITE_COUNT }, () => pixiStage.addChild(new PixiSprite(Texture.WHITE)));
  for (const sprite of pixiSprites) sprite.setSize(20);

  // Both cases advance this counter, so the positions differ from one call to the next.
  let time = 0;
  const result = medianTimes({
    engine: () => {
      time++;
      // Wraps within 700 by 1200: sprite 100 at time 1 goes to x 1 and y 101.
      for (let i = 0; i < SPRITE_COUNT; i++) nodes[i].setPosition((i * 7 + time) % 700, (i * 13 + time) % 1200);
      renderer.render({ container: engineStage });
    },
    pixi: () => {
      time++;
      for (let i = 0; i < SPRITE_COUNT; i++) pixiSprites[i].position.set((i * 7 + time) % 700, (i * 13 + time) % 1200);
      renderer.render({ container: pixiStage });
    },
  });
  parent.destroy();
  return [ratioRow('5,000 moving sprites, compared with plain PixiJS', result.engine, result.pixi, 1.25)];
}
