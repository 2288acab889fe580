/** Returns the width of a letter relative to the font size. */
export type MeasureLetter = (code: number, family: string, bold: boolean) => number;

// Widths of the letters from space to "~" in thousandths of the font size, for the bold Chinese sans-serif fonts of the
// platforms.
const LATIN_WIDTHS = [
  227, 370, 574, 590, 590, 963, 740, 325, 378, 378, 507, 590, 325, 370, 325, 387, 590, 590, 590, 590, 590, 590, 590,
  590, 590, 590, 325, 325, 590, 590, 590, 514, 1007, 641, 681, 656, 714, 615, 585, 717, 757, 330, 568, 686, 578, 853,
  749, 770, 667, 770, 682, 624, 625, 748, 619, 915, 627, 580, 613, 378, 387, 378, 590, 567, 626, 591, 644, 527, 644,
  581, 372, 597, 640, 304, 306, 604, 315, 964, 641, 626, 644, 644, 436, 495, 421, 637, 576, 863, 562, 574, 511, 378,
  296, 378, 590,
];

/**
 * Returns letter widths from a table, for clients without a screen. They are close to what a browser measures, and the
 * same on every machine.
 */
const measureByTable: MeasureLetter = (code) => (LATIN_WIDTHS[code - 32] ?? 1000) / 1000;

/** Font size for measuring, in pixels. Large enough that hinting doesn't round the widths. */
const MEASURING_FONT_SIZE = 200;

function measureByCanvas(): MeasureLetter {
  const context = document.createElement('canvas').getContext('2d')!;
  return (code, family, bold) => {
    context.font = cssFont(MEASURING_FONT_SIZE, family, bold);
    return context.measureText(String.fromCodePoint(code)).width / MEASURING_FONT_SIZE;
  };
}

export const cssFont = (size: number, family: string, bold: boolean): string =>
  `${bold ? 'bold ' : ''}${size}px ${family}`;

export const measureLetter = typeof document === 'undefined' ? measureByTable : measureByCanvas();
