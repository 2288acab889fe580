import { ReadMail_Mail_C2S } from '#proxy/MailProto';
import { Challenge_ServerBoss_C2S } from '#proxy/ServerBossProto';
import type { Newcomer } from '../Newcomer';

/** The free tries; what the last week's place pays comes by mail. */
export default ({ player, ask }: Newcomer): void => {
  player.world.moments.catchUp(player.now);
  for (let i = 0; i < 3; i++) ask(Challenge_ServerBoss_C2S, {});
  ask(ReadMail_Mail_C2S, { uuid: '' });
};
