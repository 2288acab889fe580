/**
 * Pictures are compared at a quarter of their size. This hides small differences in the shading of edges, which vary
 * each time.
 */
const SCALE = 1 / 4;
const MAX_COLOR_DIFFERENCE = 6;

/** Whether two pictures look different. Both are given by their URLs. */
export async function looksDifferent(before: string, now: string): Promise<boolean> {
  if (before === now) return false;
  const [a, b] = await Promise.all([readPixels(before), readPixels(now)]);
  return a.length !== b.length || a.some((value, i) => Math.abs(value - b[i]) > MAX_COLOR_DIFFERENCE);
}

export async function readPicture(url: string): Promise<ImageBitmap> {
  return createImageBitmap(await (await fetch(url)).blob());
}

async function readPixels(url: string): Promise<Uint8ClampedArray> {
  const picture = await readPicture(url);
  const width = Math.ceil(picture.width * SCALE);
  const height = Math.ceil(picture.height * SCALE);
  const context = new OffscreenCanvas(width, height).getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, width, height);
  return context.getImageData(0, 0, width, height).data;
}
