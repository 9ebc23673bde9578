/** The fields of the settings record that hold the price per bar of a line's profiles. */
export const PROFILE_PRICE_TABLE_KEYS = [
  'perfilesAluminio3pulg',
  'perfilesAluminio2pulg',
  'perfilesCancelesBano',
  'perfilesSerie4600',
  'perfilesPuertaAbatible',
  'perfilesFija2pulg',
  'perfilesFija3pulg',
  'perfilesFija4600',
  'perfilesCompuesto2pulg',
  'perfilesCompuesto3pulg',
  'perfilesSerie1400',
  'perfilesSerie3500',
  'perfilesSerie4000',
  'perfilesSerie8500',
  'perfilesSerie50',
  'perfilesSerie80',
] as const;

/** The fields of the settings record that hold the hardware of a line. */
export const HARDWARE_CATALOG_KEYS = [
  'herrajesNacional',
  'herrajes2Pulg',
  'herrajes3Pulg',
  'herrajes4600',
  'herrajes3500',
  'herrajesFijoTubular3500',
  'herrajesBano',
  'herrajesPuerta',
  'herrajes1400Ventana',
  'herrajes1400Puerta',
  'herrajes4000Ventana',
  'herrajes4000Puerta',
  'herrajes8500',
  'herrajesSerie50',
  'herrajesSerie80',
  'herrajesVentanaFija',
] as const;
