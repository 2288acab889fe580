import { Log } from '#engine/base/Log';

/** What is logged as an error from now on, until the log gets another sink. */
export function hearErrors(): readonly string[] {
  const errors: string[] = [];
  Log.setSink((level, values) => {
    if (level === 'error') errors.push(values.join(' '));
  });
  return errors;
}
