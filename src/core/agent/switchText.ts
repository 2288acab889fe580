/**
 * Reads switches sent as JSON text: a record or list of "name:value" texts. Each is handed on as soon as it is read, so that
 * a damaged one, which ends the reading with an error, costs none before it.
 */
export function readSwitches(text: string, found: (name: string, value: unknown) => void): void {
  const entries: object = JSON.parse(text) ?? {};
  for (const entry of Object.values(entries)) {
    const pair = String(entry);
    const colon = pair.indexOf(':');
    if (colon < 0) throw new Error(`"${pair}" has no value`);
    found(pair.slice(0, colon), readValue(pair.slice(colon + 1)));
  }
}

/** The answer of a yes-or-no switch, which may be a word, too. Whatever else stands there means yes; what is empty, no. */
export const readYesNo = (value: unknown, byDefault = false): boolean =>
  value === undefined ? byDefault : Boolean(value) && value !== 'false';

function readValue(text: string): unknown {
  if (text.startsWith('[') || text.startsWith('{')) return JSON.parse(text);
  const number = Number.parseInt(text, /^\s*[+-]?0x/i.test(text) ? 16 : 10);
  return Number.isNaN(number) ? text : number;
}
