import { UIMgr } from '#core/manager/UIMgr';
import { UILayerType } from '#extension/view/layers';
import type { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';
import { BlockTouchView } from './BlockTouchView';

/** Blocks all touches while a feature requires it. Features send `BlockTouchEvent` to begin and to end this. */
export function blockTouches(commonModule: CommonModule): void {
  commonModule.listen(commonModule, CommonModuleEventType.BlockTouchEvent, (_, [isBlocked, tip = '']) => {
    if (isBlocked) UIMgr.Ins.open(BlockTouchView, UILayerType.Tooltip, tip);
    else UIMgr.Ins.close(BlockTouchView);
  });
}
