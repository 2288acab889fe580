import { clock } from '#engine/frame/Clock';
import { timestampText } from './timeTexts';

export class DateUtils {
  /** The device's local date and time, for log lines. */
  static getNowDateString(): string {
    return timestampText(new Date(clock.now()));
  }
}
