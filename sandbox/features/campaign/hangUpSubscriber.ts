import * as HangUpSubscriberProto from '#proxy/HangUpSubscriberProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';

/**
 * Data with which the host's message service can tell the player that the pot is full. The host allows one message per
 * consent.
 */
export const subscription = playerState('hangUpSubscription', () => ({
  appId: '',
  cchId: '',
  openId: '',
  templateId: '',
}));

handleRequests(HangUpSubscriberProto, {
  Subscriber({ player }, { appId = '', cchId = '', openId = '', templateId = '' }) {
    Object.assign(subscription(player), { appId, cchId, openId, templateId });
    return {};
  },
});
