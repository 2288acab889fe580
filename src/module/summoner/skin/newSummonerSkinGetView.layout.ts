import { layout } from '#component/kit';
import { parcel } from '../../growth/parcel/parcelElements';

export default layout('summoner/prefabs/newSummonerSkinGetView', parcel('ui_huodexinpifu'));
