import { column, component, ink, layout, renderedBy, withComponents } from '#component/kit';

import { petLabel, petRow, playersWindow } from './petRowElements';

const petName = withComponents(petLabel('grabPetName', ink.stress), component('GameButton'));

const item = renderedBy(
  petRow({
    action: ['revengeBtn', '复仇', 'red'],
    beside: [petLabel('playerFightCap', ink.soft)],
    below: [column('grab', { align: 'start', gap: -5 }, [petLabel('grabTime', ink.soft, '', 20), petName])],
  }),
  'FriendPetRevengePanelItem',
  { playerHeadNode: 'showCard', revengeBtn: 'revenge', grabPetName: 'showPet' },
);

export default layout('friendPet/prefabs/friendPetRevengePanel', playersWindow({ title: '复仇', item }));
