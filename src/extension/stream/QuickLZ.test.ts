/*
 * Checks `QuickLZ.decompress` against fixture blocks and against the output of `packQuickLZ`, then
 * feeds it damaged input. A fixed seed gives each run the same bytes, so a failure can be
 * repeated.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { packQuickLZ } from './packQuickLZ';
import { QuickLZ } from './QuickLZ';

const readFixture = (name: string) => new Uint8Array(readFileSync(new URL(`fixtures/${name}`, import.meta.url)));

/** Generates pseudo-random numbers, the same ones in each run. */
function* randomNumbers(): Generator<number, never> {
  for (let seed = 1; ; ) {
    // `Math.imul` keeps the exact low 32 bits of the product, which a plain multiplication could
    // round.
    seed = (Math.imul(seed, 1103515245) + 12345) >>> 0;
    yield seed >>> 8;
  }
}

test('decompresses blocks of level 1 and 3 that other programs have written', () => {
  for (const name of ['rows.l1.qlz', 'rows.l3.qlz']) {
    const rows = QuickLZ.decompress(readFixture(name));
    expect(createHash('md5').update(rows).digest('hex'), name).toBe('b70b9c47b14e3bbe7f85ad9364425e9d');
  }
  for (const block of ['RRUqgAAAgGhlbGxvIGgwqh9sbG8K', 'TRQqQAAAgGhlbGxvIHsDAGxsbwo=']) {
    const text = QuickLZ.decompress(Buffer.from(block, 'base64'));
    expect(Buffer.from(text).toString()).toBe('hello hello hello hello hello hello hello\n');
  }
});

test('compresses and decompresses bytes of any length', () => {
  const random = randomNumbers();
  // The lengths surround limits in the format: a reference can start only from 11 bytes on, a
  // control word covers 31 items, and from 216 bytes on the header takes 9 bytes instead of 3.
  const lengths = [0, 1, 10, 11, 12, 31, 32, 215, 216, 217, 5000];
  for (const length of lengths) {
    for (const letters of [1, 3, 256]) {
      const bytes = new Uint8Array(length).map(() => random.next().value % letters);
      const block = packQuickLZ(bytes);
      expect(Buffer.compare(QuickLZ.decompress(block), bytes)).toBe(0);
      expect(block.length).toBeLessThanOrEqual(length + 9);
    }
  }
});

test('every damaged block causes the same clear error', () => {
  const random = randomNumbers();
  const validBlocks = [readFixture('rows.l1.qlz'), readFixture('rows.l3.qlz')];
  // The header announces 2 ** 32 - 1 bytes of output, while its block length of 20 is right. Only
  // the size checks can refuse it before the output is allocated.
  const hugeBlock = Uint8Array.of(0x4f, 20, 0, 0, 0, 255, 255, 255, 255, ...new Uint8Array(11));
  const blocks = [new Uint8Array(), Uint8Array.of(0x47), hugeBlock, ...validBlocks.map((block) => block.slice(0, -1))];
  for (const block of blocks) expect(() => QuickLZ.decompress(block)).toThrow('The compressed block is damaged.');

  for (let i = 0; i < 200; i++) {
    const block = validBlocks[i % 2].slice();
    for (let change = 0; change < 3; change++) block[random.next().value % block.length] = random.next().value;
    // A changed block may also decompress without an error, because it has no checksum; only a
    // different error fails the test.
    try {
      QuickLZ.decompress(block);
    } catch (error) {
      expect(String(error)).toBe('RangeError: The compressed block is damaged.');
    }
  }
});
