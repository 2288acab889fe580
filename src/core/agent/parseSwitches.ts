/**
 * Reads switches from JSON text, which is an object or list of "name:value" texts. Passes each switch to `onSwitch` as
 * soon as it is read. A damaged switch throws an error, but doesn't affect the switches before it.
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
