import { closeSync, constants, openSync, readSync, rmSync, writeSync } from 'node:fs';

const END = '\n';
const CHUNK = 2 ** 20;

/** File that grows line by line. It can be larger than the longest possible string. */
export class Journal {
  /** Length of the complete lines in bytes. An incomplete line after them is overwritten by the next one. */
  length = 0;

  constructor(readonly file: string) {}

  add(line: string): void {
    const bytes = Buffer.from(line + END);
    const file = openSync(this.file, constants.O_WRONLY | constants.O_CREAT);
    try {
      for (let done = 0; done < bytes.length; )
        done += writeSync(file, bytes, done, bytes.length - done, this.length + done);
    } finally {
      closeSync(file);
    }
    this.length += bytes.length;
  }

  /** Reads all complete lines. An incomplete last line is ignored, because the process was killed while writing it. */
  *lines(): Iterable<string> {
    const file = openSync(this.file, 'r');
    const chunk = Buffer.alloc(CHUNK);
    let line: Buffer[] = [];
    try {
      for (let size = readSync(file, chunk); size > 0; size = readSync(file, chunk)) {
        const news = chunk.subarray(0, size);
        let start = 0;
        for (let end = news.indexOf(END); end >= 0; end = news.indexOf(END, start)) {
          yield Buffer.concat([...line, news.subarray(start, end)]).toString();
          line = [];
          start = end + 1;
        }
        line.push(Buffer.from(news.subarray(start)));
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
