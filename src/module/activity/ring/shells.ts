const [RADIUS_X, RADIUS_Y] = [276, 292];

/** Positions of the twelve shells around the submarine, clockwise from the top. */
export const SHELLS = Array.from({ length: 12 }, (_, i) => {
  const angle = (i * Math.PI) / 6;
  return { x: Math.round(RADIUS_X * Math.sin(angle)), y: Math.round(RADIUS_Y * Math.cos(angle)) };
});
