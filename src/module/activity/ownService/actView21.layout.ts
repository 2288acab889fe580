/*
 * Builds the window of ActView21: a picture with a heading, the privileges, the rewards, a note
 * and the claim button. The view looks up rewardList, buyBtn and buy_dot by name, while the texts
 * are fixed here.
 */
import {
  button,
  label,
  layout,
  redDot,
  rewardList,
  richText,
  sheet,
  sprite,
  TEXT_COLORS,
  window,
} from '#component/kit';

/**
 * The lines stand at 48, 0 and -48 in a sheet 168 high. A fourth would land at -96, beyond the
 * edge at -84.
 */
const PRIVILEGES = ['1、游戏版本内容信息抢先知情', '2、专属服务，更优先的需求反馈渠道', '3、专属福利礼包'];
/**
 * Contains colour markup, so it goes into a richText and not a label.
 */
const PRIVILEGE_NOTE = '（<color=#d44c31>完成认证且添加专属微信客服</color>后即可享受以上特权）';

export default layout(
  'activity/prefabs/views/ActView21',
  window({ title: 'Thornvale特权', size: [680, 870] }, [
    sprite('scene', 'activity/ui/21/butler', { at: [0, 266] }),
    label('lb_joy', '恭喜您获得', { at: [-100, 346], style: { size: 30, color: TEXT_COLORS.light, outline: 4 } }),
    label('lb_prize', '尊享服务专属特权', {
      at: [-100, 298],
      size: [400, 54],
      style: { size: 42, color: TEXT_COLORS.number, outline: 5, outlineColor: 0x6e1710 },
    }),
    sheet({ at: [0, 48], size: [600, 168], background: 'biscuit' }, [
      ...PRIVILEGES.map((text, i) =>
        label(`lb_privilege${i + 1}`, text, { at: [-264, 48 - 48 * i], align: 'left', style: { size: 27 } }),
      ),
    ]),
    rewardList('rewardList', { at: [0, -108], gap: 20 }),
    richText('rt_note', 0, { at: [0, -194], style: { string: PRIVILEGE_NOTE } }),
    button('buyBtn', '前往认证', { at: [0, -296], size: [300, 100] }),
    redDot('buy_dot', { at: [140, -256] }),
  ]),
);
