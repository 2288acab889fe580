import { NoticeContentType } from '#module/app/login/NoticeBoardPanel';
import type { Samples } from '../views';

export default {
  LoadingView: { load: (done: () => void) => done() },
  MaintainedTipsDialogView: { tipStr: '服务器正在维护，预计今晚八点开放，请稍后再来。', comfirmCB: () => {} },
  // With a reason it asks, without one it looks for a server.
  NetRecontentView: { errorCode: 1 },
  NoticeBoardPanel: { type: NoticeContentType.Age16 },
} satisfies Samples;
