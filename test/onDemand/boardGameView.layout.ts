import { component, layout, node, screen } from '#component/kit';

export default layout(
  'gallery/prefabs/boardGameView',
  screen([node('piece', { components: [component('BoardGamePiece')] })]),
);
