import { layout } from '#component/kit';
import { editorPage } from '../../../../formation/editor/editorPage';

export default layout('guild_war/prefabs/view/guild_war_formation_show_view', editorPage({ top: '41%' }));
