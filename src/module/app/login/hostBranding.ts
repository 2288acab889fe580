import { DeviceUtils } from '#core/sdk/DeviceUtils';
import { SDKMgr } from '#core/sdk/SDKMgr';
import type { BaseView } from '#core/view/BaseView';
import { PerformType } from '#define/PerformType';
import { Widget } from '#engine/arrange/Widget';

const DEFAULT_LOGO = 'login/ui/login/logo/icon_logo_default.png';
const DEFAULT_NOTICE_COLOR = 0x3d5f5d;
const BACKGROUND_Y = 420;

const hostTextOf = (type: PerformType): string => String(SDKMgr.Ins.getPerformConfig(type, '') ?? '');

/** Applies the host platform's logo, background, text colour and publisher to the login screen. */
export function applyHostBranding(view: BaseView): void {
  view.sprite('sp_logo').source = hostTextOf(PerformType.LogoImg) || DEFAULT_LOGO;
  const image = hostTextOf(PerformType.LoginBg);
  const background = view.sprite('bg_use');
  background.source = image;
  background.node.active = image !== '';
  background.node.y = BACKGROUND_Y + DeviceUtils.Ins.statusBarHeight / 2;
  view.node('gp_bg').active = image === '';
  for (const name of ['tipText2_1', 'tipText2']) view.label(name).color = readNoticeColor();
  showPublisher(view);
}

/** Returns the text colour that the launch switches set. It can be a text such as "#3D5F5D", or a number. */
function readNoticeColor(): number {
  const value = SDKMgr.Ins.getPerformConfig(PerformType.LoginFontArgs);
  const color = typeof value === 'number' ? value : Number.parseInt(String(value).replace('#', ''), 16);
  return Number.isNaN(color) ? DEFAULT_NOTICE_COLOR : color;
}

/** Shows publisher and licence at the bottom of the screen, and moves the other elements above them. */
function showPublisher(view: BaseView): void {
  const { publishInfo0: first, publishInfo7: last } = PerformType;
  const lines: string[] = [];
  for (let line = first; line <= last; line++) lines.push(hostTextOf(line));
  const text = lines.filter(Boolean).join('　');
  const footer = view.node('gp_publish');
  footer.active = text !== '';
  view.label('lb_publish').string = text;
  view.runAfterLayout(() => {
    view.component('stand', Widget).bottom = footer.active ? footer.height : 0;
  });
}
