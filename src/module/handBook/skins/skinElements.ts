import { frame, type NodeSpec, paragraph, questionPup } from '#component/kit';

/**
 * Returns the nodes that describe the chosen skin below the cards. `height` is the height of the window including this
 * description.
 */
export const skinDescription = (): { footerNodes: NodeSpec[]; height: number } => ({
  height: 510,
  footerNodes: [
    frame('story', 'panel/biscuit', { at: [0, -447], size: [628, 84] }, [
      paragraph('lb_desc', 580, { style: { horizontalAlign: 'center' } }),
    ]),
    questionPup([0, -528]),
  ],
});
