import { RefClass } from '#engine/base/ClassUtils';
import { EditingRun } from './EditingRun';

/** The line-up with which a run begins. */
@RefClass
export class CanyonConfirmFormationView extends EditingRun {
  override updateView(): void {
    super.updateView();
    this.label('format_tip_lb').string = '所有狗将都能上阵，伤势会带到下一波';
  }
}
