const [WIDTH, HEIGHT] = [276, 292];

/** Where the twelve shells lie around the boat, clockwise from the uppermost one. */
export const SHELLS = Array.from({ length: 12 }, (_, i) => {
  const angle = (i * Math.PI) / 6;
  return { x: Math.round(WIDTH * Math.sin(angle)), y: Math.round(HEIGHT * Math.cos(angle)) };
});
