import * as HangUpSubscriberProto from '#proxy/HangUpSubscriberProto';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { playerState } from '#sandbox/core/State';

/**
 * Data that the host app needs to notify the player when the pot is full. Each time the player agrees, the app is
 * allowed to send one message.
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
