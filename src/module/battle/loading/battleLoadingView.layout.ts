import { layout } from '#component/kit';
import { battleLoading } from './loadingScene';

export default layout('battle/prefabs/view/battle_loading_view', battleLoading());
