import { clock } from '#engine/frame/Clock';
import { momentText } from './timeTexts';

export class DateUtils {
  /** The device's local date and time, for log lines. */
  static getNowDateString(): string {
    return momentText(new Date(clock.now()));
  }
}
