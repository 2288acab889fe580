import { layout, sprite } from '#component/kit';
import { pairWindow } from '../../hero/putDown/pairElements';
import { heroCell } from '../../hero/roster/heroCells';

export default layout(
  'formation/prefabs/battleFormationMapChangePanel',
  pairWindow({
    title: '宠物共鸣',
    background: 'formation/ui/howl',
    gift: sprite('gift', 'formation/ui/note'),
    listTitle: '主队宠物库',
    item: heroCell('singer', { type: 'BattleFormationMapChangePanelHeroItem', badgeText: '共鸣' }),
    okCaption: '共鸣',
  }),
);
