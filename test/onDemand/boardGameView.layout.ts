import { layout, node, part, screen } from '#component/kit';

export default layout('gallery/prefabs/boardGameView', screen([node('piece', { parts: [part('BoardGamePiece')] })]));
