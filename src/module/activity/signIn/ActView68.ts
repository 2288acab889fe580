import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { ActView68Component } from './ActView68Component';
import { signInDays } from './signInDays';

const CODE = Code.DailyLogin;

/** Sign-in of the moon festival. Each night, a dog feeds the moon a cake, until the moon is round. */
@RefClass
export class ActView68 extends ActivityBaseView<Code.DailyLogin> {
  override readonly skinName = 'activity/prefabs/views/ActView68';
  override code = CODE;

  override updateView(): void {
    const week = this.component('week', ActView68Component);
    week.onClaim = (day) => this.claim({ day }, 'btn_ope');
    week.data = signInDays(CODE);
    this.decorateTitleImg(this.sprite('img_title'));
    this.decorateTimer(this.label('lb_time'));
  }
}
