/** The widths of the hardware table, for its heading and its rows. */
export const HARDWARE_COLUMNS = {
  row: 'flex-row items-center gap-1.5',
  name: 'min-w-0 flex-1',
  quantity: 'w-[58px]',
  price: 'w-[92px]',
} as const;
