import { layout } from '#component/kit';
import { battleLoadingScene } from './loadingScene';

export default layout('battle/prefabs/view/battle_loading_view', battleLoadingScene());
