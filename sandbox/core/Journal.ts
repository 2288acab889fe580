import { closeSync, constants, openSync, readSync, rmSync, writeSync } from 'node:fs';

const LINE_END = '\n';
const CHUNK_SIZE = 2 ** 20;

/** File that grows line by line. It can be larger than the longest possible string. */
export class Journal {
  /** Length of the complete lines in bytes. An incomplete line after them is overwritten by the next one. */
  length = 0;

  constructor(readonly file: string) {}

  append(line: string): void {
    const bytes = Buffer.from(line + LINE_END);
    const file = openSync(this.file, constants.O_WRONLY | constants.O_CREAT);
    try {
      for (let written = 0; written < bytes.length; )
        written += writeSync(file, bytes, written, bytes.length - written, this.length + written);
    } finally {
      closeSync(file);
    }
    this.length += bytes.length;
  }

  /** Reads all complete lines. An incomplete last line is ignored, because the process was killed while writing it. */
  *lines(): Iterable<string> {
    const file = openSync(this.file, 'r');
    const chunk = Buffer.alloc(CHUNK_SIZE);
    let lineParts: Buffer[] = [];
    try {
      for (let size = readSync(file, chunk); size > 0; size = readSync(file, chunk)) {
        const newBytes = chunk.subarray(0, size);
        let start = 0;
        for (let end = newBytes.indexOf(LINE_END); end >= 0; end = newBytes.indexOf(LINE_END, start)) {
          yield Buffer.concat([...lineParts, newBytes.subarray(start, end)]).toString();
          lineParts = [];
          start = end + 1;
        }
        lineParts.push(Buffer.from(newBytes.subarray(start)));
      }
    } finally {
      closeSync(file);
    }
  }

  remove(): void {
    rmSync(this.file);
    this.length = 0;
  }
}
