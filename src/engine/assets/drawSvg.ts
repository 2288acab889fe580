/** Draws an SVG file with so many pixels for each of its own. */
export async function drawSvg(file: Blob, zoom: number): Promise<HTMLImageElement> {
  const text = await file.text();
  const zoomed = text.replace(
    /width="(\d+)" height="(\d+)"/,
    (_, ...[width, height]) => `width="${Number(width) * zoom}" height="${Number(height) * zoom}"`,
  );
  const image = new Image();
  image.src = URL.createObjectURL(new Blob([zoomed], { type: 'image/svg+xml' }));
  try {
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
