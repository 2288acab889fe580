import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '../base/singleton';
import { Dictionary } from '../collection/Dictionary';
import { BaseLog } from '../event/BaseLog';
import { fetchText, type HttpCallback } from './HttpClient';

/** Query parameters. They are sent in the order in which they were added. */
export type HttpParams = Dictionary<string, string>;

export function toParams(record: Readonly<Record<string, string | number>>): HttpParams {
  const params: HttpParams = new Dictionary();
  for (const [name, value] of Object.entries(record)) params.add(name, String(value));
  return params;
}

/**
 * Sends requests to web services. Their parameters contain passwords and tokens, so neither logs nor errors show them.
 */
@RefClass
export class HttpMgr extends BaseLog {
  static get Ins(): HttpMgr {
    return singleton(HttpMgr);
  }

  static get isHttps(): boolean {
    return HttpMgr.Ins.getMainHost().includes('https') || globalThis.location?.protocol === 'https:';
  }

  static getProtocolPrefix(): string {
    return HttpMgr.isHttps ? 'https://' : 'http://';
  }

  /**
   * Returns the full address for an address that a service has sent. Relative addresses are resolved against the main
   * service, whose own address may be relative to the page.
   */
  static resolveAddress(address: string): string {
    if (!address || /^[a-z][a-z\d+.-]*:/i.test(address)) return address;
    return new URL(address, new URL(HttpMgr.Ins.getMainHost(), globalThis.location?.href)).href;
  }

  client = fetchText;
  /** Returns the address of the publisher's main service. Set by the launch settings. */
  getMainHost: () => string = () => '';

  /** Matches characters that aren't allowed in names. */
  private readonly reg = /[^\u4e00-\u9fa5a-zA-Z0-9]/;

  get(address: string, callback: HttpCallback, params: HttpParams): void {
    // An empty address is refused, because the browser would send the password to the page's own server.
    if (!address) {
      callback(new Error('The request has no address'));
      return;
    }
    const query = [...params].map((pair) => pair.map(encodeURIComponent).join('=')).join('&');
    const separator = address.includes('?') ? '&' : '?';
    this.client(address + separator + query, (error, text) => {
      try {
        if (error) callback(new Error(`${address}: ${getMessageWithoutParams(error)}`));
        else callback(null, text);
      } catch (failure) {
        this.logError(`The callback for ${address} failed:`, failure);
      }
    });
  }

  checkStrLegal(text: string, isChecked: boolean): boolean {
    if (!isChecked || !this.reg.test(text)) return true;
    this.log('不能包含特殊字符');
    return false;
  }
}

/**
 * Returns the message of an error. If the message contains request parameters, returns only the error's name, because
 * parameters can be secret.
 */
const getMessageWithoutParams = ({ name, message }: Error): string => (message.includes('?') ? name : message);
