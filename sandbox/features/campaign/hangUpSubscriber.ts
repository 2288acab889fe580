import * as HangUpSubscriberProto from '#proxy/HangUpSubscriberProto';
import { feature } from '#sandbox/core/Feature';
import { statePart } from '#sandbox/core/State';

/**
 * Data with which the host's message service can tell the player that the pot is full. The host allows one message per
 * consent.
 */
export const subscription = statePart('hangUpSubscription', () => ({
  appId: '',
  cchId: '',
  openId: '',
  templateId: '',
}));

feature(HangUpSubscriberProto, {
  Subscriber({ player }, { appId = '', cchId = '', openId = '', templateId = '' }) {
    Object.assign(subscription(player), { appId, cchId, openId, templateId });
    return {};
  },
});
