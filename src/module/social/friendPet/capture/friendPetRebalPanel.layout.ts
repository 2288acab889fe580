/*
 * Configures the shared duel window for a fight against one's own master.
 */
import { button, greyable, layout } from '#component/kit';
import { duelWindow } from './duelElements';

export default layout(
  'friendPet/prefabs/friendPetRebalPanel',
  duelWindow({
    title: '我的主人',
    height: 1040,
    challengeCaption: '反叛',
    // The additional 60 pixels over the challenge window make room for this second row of buttons.
    extraElements: (yFromTop) => [
      button('askHelpBtn', '求救', { at: [-155, yFromTop(964)], size: [290, 82], skin: 'purple' }),
      greyable(button('interactBtn', '互动', { at: [155, yFromTop(964)], size: [290, 82], skin: 'green' })),
    ],
  }),
);
