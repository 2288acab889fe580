import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { engine } from '#engine/frame/Engine';
import { ImageSource } from '#engine/render/pixi';
import { Screen } from '#engine/render/Screen';
import { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { tween } from '#engine/tween/Tween';

const screen = new Screen(document.querySelector<HTMLCanvasElement>('#game')!);
await screen.open();
const c = document.createElement('canvas');
c.width = c.height = 64;
const g = c.getContext('2d')!;
g.fillStyle = '#f80';
g.fillRect(0, 0, 64, 64);
g.fillStyle = '#08f';
g.fillRect(16, 16, 32, 32);
g.fillStyle = '#fff';
g.fillRect(0, 0, 16, 16);
const source = new ImageSource({ resource: c });
const frame = new SpriteFrame(source, {
  x: 0,
  y: 0,
  width: 64,
  height: 64,
  border: { left: 16, top: 16, right: 16, bottom: 16 },
});
const types = ['simple', 'sliced', 'tiled', 'filled'] as const;
types.forEach((type, i) => {
  const n = new Node(type);
  n.setSize(150, 200);
  n.setPosition(-270 + i * 180, 300);
  n.addComponent(Sprite, { spriteFrame: frame, type, fillType: 'radial', fillRange: 0.85, fillStart: 0.25 });
  engine.root.addChild(n);
  tween(n).to(1, { angle: 10 }).to(1, { angle: 0 }).repeatForever().start();
});
engine.run();
