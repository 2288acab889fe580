/*
 * Fills the tabbed flag window for founding a guild: name field and join form on the condition
 * page, and a cost button for confirming.
 */
import { costButton, editBox, greyable, iconButton, layout } from '#component/kit';
import { fieldCaption } from './flagElements';
import { flagTabsWindow } from './flagTabs';
import { joinForm } from './joinFormElements';

/**
 * The y values count from the centre of the 400 high condition page, so 146 is 54 below its upper
 * edge.
 */
export default layout(
  'guild/prefabs/view/guildCreationView2',
  flagTabsWindow(
    '创建联盟',
    [
      fieldCaption('name', '联盟名称:', 146),
      editBox('nameEdt', {
        at: [68, 146],
        size: [440, 60],
        placeholder: '请输入联盟名称',
        props: { maxLength: 8 },
      }),
      iconButton('random_name_btn', 'shuzhi/dice', { at: [256, 146], size: [52, 52] }),
      joinForm([0, 100]),
    ],
    greyable(costButton('confirmBtn', '创建', { size: [340, 108] })),
  ),
);
