import { type EMailType_Mail_Enum, ReadMail_Mail_C2S } from '#proxy/MailProto';
import { mailsOf } from '#sandbox/features/mail';
import type { SimulatedPlayer } from './SimulatedPlayer';

/** Claims only the mails of one feature, so that the rewards of other features aren't counted for it. */
export function readMails({ player, ask }: SimulatedPlayer, ...kinds: readonly EMailType_Mail_Enum[]): void {
  for (const { key, uuid } of [...mailsOf(player)]) if (kinds.includes(key)) ask(ReadMail_Mail_C2S, { uuid });
}
