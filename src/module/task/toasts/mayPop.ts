import { UIMgr } from '#core/manager/UIMgr';
import { GuideModule } from '../../guide/GuideModule';

/** Neither a story nor a lesson of the guide is disturbed. */
export const mayPop = (): boolean => !GuideModule.Ins.isLeading && !UIMgr.Ins.isOpen('StoryView');
