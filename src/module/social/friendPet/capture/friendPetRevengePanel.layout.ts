import { column, ink, layout, part, shownBy, withParts } from '#component/kit';

import { petLabel, petRow, playersWindow } from './petRowParts';

const petName = withParts(petLabel('grabPetName', ink.stress, '', 24), part('GameButton'));

const item = shownBy(
  petRow({
    action: ['revengeBtn', '复仇', 'red'],
    beside: [petLabel('playerFightCap', ink.soft)],
    below: [column('grab', { align: 'start' }, [petLabel('grabTime', ink.soft, '', 21), petName])],
  }),
  'FriendPetRevengePanelItem',
  { playerHeadNode: 'showCard', revengeBtn: 'revenge', grabPetName: 'showPet' },
);

export default layout('friendPet/prefabs/friendPetRevengePanel', playersWindow({ title: '复仇', item }));
