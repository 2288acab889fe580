/** Units for showing large numbers, largest first. */
export const NUMBER_UNITS = [
  { size: 1e12, name: '万亿' },
  { size: 1e8, name: '亿' },
  { size: 1e4, name: '万' },
] as const;
