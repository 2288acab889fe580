import { column, component, layout, renderedBy, textColors, withComponents } from '#component/kit';

import { petLabel, petRow, playersWindow } from './petRowElements';

const petName = withComponents(petLabel('grabPetName', textColors.stress), component('GameButton'));

const playerRow = renderedBy(
  petRow({
    action: ['revengeBtn', '复仇', 'red'],
    beside: [petLabel('playerFightCap', textColors.soft)],
    below: [column('grab', { align: 'start', gap: -5 }, [petLabel('grabTime', textColors.soft, '', 20), petName])],
  }),
  'FriendPetRevengePanelItem',
  { playerHeadNode: 'showCard', revengeBtn: 'revenge', grabPetName: 'showPet' },
);

export default layout('friendPet/prefabs/friendPetRevengePanel', playersWindow({ title: '复仇', item: playerRow }));
