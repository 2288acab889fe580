/*
 * Shows a message of thanks that ends with a contact from the SDK's settings, and closes on
 * confirmation. ActView21 opens it by name from its reward handler.
 */
import { SDKMgr } from '#core/sdk/SDKMgr';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActivityBasePanel } from '../common/page/ActivityBasePanel';

/**
 * Ends in a dash because updateView appends the contact directly.
 */
const THANKS_TEXT = '感谢您的支持，后续我们专属客服会与您联系建立后续服务通道，也可自行扫码添加我们官方企业服务管家-';

/** Tells how the personal customer service gets in touch. */
@RefClass
export class ActView21Kefu extends ActivityBasePanel<Code.UserNameRecharge> {
  override readonly skinName = 'activity/prefabs/views/ActView21Kefu';
  override code = Code.UserNameRecharge;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_confirm', this.close);
  }

  override updateView(): void {
    // The second argument is a text saying that no such contact is configured.
    this.label('lb_tip').string = THANKS_TEXT + SDKMgr.Ins.getPerformConfig(PerformType.VipWx, '未配置vip微信客服');
  }
}
