import { Log } from '#engine/base/Log';

/** Collects errors that are logged from now on, until the log gets another sink. */
export function collectErrors(): readonly string[] {
  const errors: string[] = [];
  Log.setSink((level, values) => {
    if (level === 'error') errors.push(values.join(' '));
  });
  return errors;
}
