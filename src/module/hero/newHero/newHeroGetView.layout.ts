/*
 * Lays out the screen for a new hero with the shared parcel screen.
 */
import { layout } from '#component/kit';
import { parcelScreen } from '../../growth/parcel/parcelElements';

export default layout('hero/prefabs/newHeroGetView', parcelScreen('ui_huodexinwujiang'));
