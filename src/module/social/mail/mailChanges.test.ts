/*
 * Gives `testChanges` the client's mail list and four requests that read or delete one mail or all
 * mails. The first mail is looked up when a request runs, since earlier requests may change the
 * list.
 */
import { testChanges } from '#test/harness/testChanges';
import { MailModule } from './MailModule';
import { MailProxy } from './MailProxy';

testChanges('mails', {
  readClientData: () => MailModule.Ins.getMailList(),
  requests: {
    'one mail is read': () => MailProxy.Ins.ReadMailRequest({ uuid: MailModule.Ins.getMailList().get(0)?.uuid }),
    'one mail is deleted': () => MailProxy.Ins.DelMailRequest({ uuid: MailModule.Ins.getMailList().get(0)?.uuid }),
    'all other mails are read': () => MailProxy.Ins.ReadMailRequest({ uuid: '' }),
    'all mails are deleted': () => MailProxy.Ins.DelMailRequest({ uuid: '' }),
  },
});
