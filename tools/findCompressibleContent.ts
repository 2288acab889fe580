import { packUncompressedQuickLZ } from '#extension/stream/packQuickLZ';
import { QuickLZ } from '#extension/stream/QuickLZ';

/** Matches texts and tables. All other files are already as small as possible. */
const COMPRESSIBLE_FILES = /\.(html|js|json|svg|atlas|bin)$/;
/** Minimum size in bytes of files to compress. For smaller ones the gain is at most one network packet. */
const MIN_SIZE = 1000;

/**
 * Returns the bytes that a web server should compress before it sends a file, or undefined if it should send the file
 * as it is.
 */
export function findCompressibleContent(name: string, file: Buffer): Uint8Array | undefined {
  if (!COMPRESSIBLE_FILES.test(name) || file.length < MIN_SIZE) return undefined;
  // Table files are already compressed, but not as well as Brotli or gzip can do it. So they are uncompressed first.
  return name.endsWith('.bin') ? packUncompressedQuickLZ(QuickLZ.decompress(file)) : file;
}
