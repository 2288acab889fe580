/**
 * Reads switches from JSON text: an object or list of "name:value" texts. Each is passed to `onSwitch` as soon as it is
 * read. A damaged one throws an error, but doesn't affect those before it.
 */
export function parseSwitches(text: string, onSwitch: (name: string, value: unknown) => void): void {
  const entries: object = JSON.parse(text) ?? {};
  for (const entry of Object.values(entries)) {
    const pair = String(entry);
    const colon = pair.indexOf(':');
    if (colon < 0) throw new Error(`Switch "${pair}" has no value`);
    onSwitch(pair.slice(0, colon), parseValue(pair.slice(colon + 1)));
  }
}

/** Reads a yes-or-no switch. Empty values, 0 and "false" mean no, everything else means yes. */
export const parseBoolean = (value: unknown, defaultValue = false): boolean =>
  value === undefined ? defaultValue : Boolean(value) && value !== 'false';

function parseValue(text: string): unknown {
  if (text.startsWith('[') || text.startsWith('{')) return JSON.parse(text);
  const number = Number.parseInt(text, /^\s*[+-]?0x/i.test(text) ? 16 : 10);
  return Number.isNaN(number) ? text : number;
}
