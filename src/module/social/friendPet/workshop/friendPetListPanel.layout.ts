import { layout } from '#component/kit';
import { friendRow } from '../../friend/friendRow';
import { playersWindow } from '../capture/petRowParts';

export default layout('friendPet/prefabs/friendPetListPanel', playersWindow({ title: '萌宠名册', item: friendRow }));
