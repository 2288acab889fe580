import { layout } from '#component/kit';
import { parcel } from '../../growth/parcel/parcelElements';

export default layout('heroDerma/prefabs/newHeroSkinGetPanel', parcel('ui_huodexinpifu'));
