import { layout } from '#component/kit';
import { parcelScreen } from '../../growth/parcel/parcelElements';

export default layout('summoner/prefabs/newSummonerSkinGetView', parcelScreen('ui_huodexinpifu'));
