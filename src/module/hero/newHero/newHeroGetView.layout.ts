import { layout } from '#component/kit';
import { parcel } from '../../growth/parcel/parcelElements';

export default layout('hero/prefabs/newHeroGetView', parcel('ui_huodexinwujiang'));
