import { layout } from '#component/kit';
import { successScreen } from '../growth/growthElements';

export default layout('summoner/prefabs/summonerUpSectionSuccessView', successScreen('ui_shengjiechenggong'));
