import { column, ink, layout, part, shownBy, withParts } from '#component/kit';

import { petLabel, petRow, playersWindow } from './petRowParts';

const petName = withParts(petLabel('grabPetName', ink.stress), part('GameButton'));

const item = shownBy(
  petRow({
    action: ['revengeBtn', '复仇', 'red'],
    beside: [petLabel('playerFightCap', ink.soft)],
    below: [column('grab', { align: 'start', gap: -5 }, [petLabel('grabTime', ink.soft, '', 20), petName])],
  }),
  'FriendPetRevengePanelItem',
  { playerHeadNode: 'showCard', revengeBtn: 'revenge', grabPetName: 'showPet' },
);

export default layout('friendPet/prefabs/friendPetRevengePanel', playersWindow({ title: '复仇', item }));
