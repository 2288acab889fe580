import { ErrorCodeLO } from '#config/tables/constant';
import type { IErrorParser } from '#extension/socket/SocketMgr';
import { PopMgr } from '../tip/PopMgr';

/** Shows the player why a server refused a request. */
export class ProxyErrorParser implements IErrorParser {
  error(_module: number, _command: number, code: number): void {
    PopMgr.Ins.showReason(ErrorCodeLO.get(code)?.errorStr || `错误码：${code}`);
  }
}
