import { clock } from '#engine/frame/Clock';
import { formatTimestamp } from './timeTexts';

export class DateUtils {
  /** The device's local date and time, for log lines. */
  static getNowDateString(): string {
    return formatTimestamp(new Date(clock.now()));
  }
}
