import { layout, type NodeSpec, pinned, screen, sprite } from '#component/kit';

const framePost = (side: 'left' | 'right'): NodeSpec =>
  pinned(sprite(side, 'window/post', { size: [8, 1280], scale: [side === 'left' ? 1 : -1, 1] }), {
    top: 0,
    bottom: 0,
    [side]: 0,
  });

export default layout('resources/prefabs/view/backGroundView', screen([framePost('left'), framePost('right')]));
