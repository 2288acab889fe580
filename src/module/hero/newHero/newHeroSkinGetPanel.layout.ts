/*
 * Lays out the screen for a new skin with the shared parcel screen.
 */
import { layout } from '#component/kit';
import { parcelScreen } from '../../growth/parcel/parcelElements';

export default layout('heroDerma/prefabs/newHeroSkinGetPanel', parcelScreen('ui_huodexinpifu'));
