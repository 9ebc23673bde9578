/** What the owner ticks in either dialog before the workshop takes part. */
export const CONSENT = 'Quiero aportar voluntariamente valores de configuración para referencias nacionales agregadas.';
