import { layout } from '#component/kit';
import { parcel } from '../../growth/parcel/parcelParts';

export default layout('summoner/prefabs/newSummonerSkinGetView', parcel('ui_huodexinpifu'));
