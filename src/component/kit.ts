/**
 * The functions that layouts are written with. A typical screen is a window with a list, whose rows are rendered by a
 * component:
 *
 *     const mail = frame('mail', 'panel/card', { size: [560, 112] }, [
 *       label('lb_title', '', { at: [-250, 0], align: 'left', size: [340, 36], style: { size: 28 } }),
 *       button('btn_get', '领取', { at: [196, 0], size: [130, 58] }),
 *     ]);
 *
 *     window({ title: '邮件', size: [648, 960] }, [
 *       listSheet('mails', {
 *         at: [0, 20],
 *         size: [588, 700],
 *         tabs: tabBar('tabs', { tab: tab(184) }),
 *         item: renderedBy(mail, 'MailItem', { btn_get: 'read' }),
 *         empty: '没有邮件',
 *       }),
 *     ]);
 */
export * from '#engine/layout/kit';
export * from './kit/avatars';
export * from './kit/balancingPup';
export * from './kit/basics';
export * from './kit/bunkBeds';
export * from './kit/buttons';
export * from './kit/carriers';
export * from './kit/celebration';
export * from './kit/cells';
export * from './kit/characterModel';
export * from './kit/entities';
export * from './kit/forms';
export * from './kit/guildFlag';
export * from './kit/heroes';
export * from './kit/lists';
export * from './kit/nodeHelpers';
export * from './kit/plates';
export * from './kit/progress';
export * from './kit/resources';
export * from './kit/rewards';
export * from './kit/rowAndColumn';
export * from './kit/sheets';
export * from './kit/tabs';
export * from './kit/teams';
export * from './kit/windows';
