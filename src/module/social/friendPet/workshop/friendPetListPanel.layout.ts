/*
 * Lays out a titled window that lists players with the shared friend row.
 */
import { layout } from '#component/kit';
import { friendRow } from '../../friend/friendRow';
import { playersWindow } from '../capture/petRowElements';

export default layout('friendPet/prefabs/friendPetListPanel', playersWindow({ title: '萌宠名册', item: friendRow }));
