import { int32, string } from '#extension/socket/Field';
import { serverModule } from './serverModules';

const hangUpSubscriber = serverModule('HangUpSubscriber');

/** Reports that the player agreed to receive a message from the mini-game host when the pot is full. */
export class Subscriber_HangUpSubscriber_C2S extends hangUpSubscriber.message({
  appId: string(1),
  cchId: string(2),
  openId: string(3),
  templateId: string(4),
}) {}
export class SubscriberR_HangUpSubscriber_S2C extends hangUpSubscriber.message({ err: int32(1) }) {}
