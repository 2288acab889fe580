/** Draws an SVG file, enlarged by `zoom`. */
export async function drawSvg(file: Uint8Array, zoom: number): Promise<OffscreenCanvas> {
  const text = new TextDecoder().decode(file);
  const zoomed = text.replace(
    /width="(\d+)" height="(\d+)"/,
    (_, ...[width, height]) => `width="${Number(width) * zoom}" height="${Number(height) * zoom}"`,
  );
  const image = new Image();
  image.src = URL.createObjectURL(new Blob([zoomed], { type: 'image/svg+xml' }));
  try {
    await image.decode();
    const canvas = new OffscreenCanvas(image.width, image.height);
    // `willReadFrequently` keeps the canvas in main memory, because reading its pixels from the graphics card would
    // take much longer.
    canvas.getContext('2d', { willReadFrequently: true })!.drawImage(image, 0, 0);
    return canvas;
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
