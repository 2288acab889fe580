/*
 * Lists the players on whom revenge is possible, with the time and the name of the taken pet in
 * place of the usual info labels.
 */
import { column, component, layout, renderedBy, TEXT_COLORS, withComponents } from '#component/kit';

import { petLabel, petRow, playersWindow } from './petRowElements';

/**
 * GameButton makes the label tappable, which the showPet entry below relies on.
 */
const petName = withComponents(petLabel('grabPetName', TEXT_COLORS.stress), component('GameButton'));

const playerRow = renderedBy(
  petRow({
    action: ['revengeBtn', '复仇', 'red'],
    beside: [petLabel('playerFightCap', TEXT_COLORS.soft)],
    below: [column('grab', { align: 'start', gap: -5 }, [petLabel('grabTime', TEXT_COLORS.soft, '', 20), petName])],
  }),
  'FriendPetRevengePanelItem',
  { playerHeadNode: 'showCard', revengeBtn: 'revenge', grabPetName: 'showPet' },
);

export default layout('friendPet/prefabs/friendPetRevengePanel', playersWindow({ title: '复仇', item: playerRow }));
