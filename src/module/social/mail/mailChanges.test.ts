import { testChanges } from '#test/harness/changes';
import { MailModule } from './MailModule';
import { MailProxy } from './MailProxy';

testChanges('mails', {
  known: () => MailModule.Ins.getMailList(),
  requests: {
    'one is read': () => MailProxy.Ins.ReadMailRequest({ uuid: MailModule.Ins.getMailList().get(0)?.uuid }),
    'it is deleted': () => MailProxy.Ins.DelMailRequest({ uuid: MailModule.Ins.getMailList().get(0)?.uuid }),
    'all others are read': () => MailProxy.Ins.ReadMailRequest({ uuid: '' }),
    'all are deleted': () => MailProxy.Ins.DelMailRequest({ uuid: '' }),
  },
});
