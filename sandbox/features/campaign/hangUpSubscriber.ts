import * as HangUpSubscriberProto from '#proxy/HangUpSubscriberProto';
import { feature } from '#sandbox/core/Feature';
import { statePart } from '#sandbox/core/State';

/** To whom the host's message service may write when the pot is full. A host allows one message for each consent. */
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
