/** One topic of the guide. */
export interface GuideSection {
  /**
   * Tells topics apart in code: guideSections drops the one whose id is WEB_SECTION, and the tests
   * expect 'inicio' and 'web' by name. The search doesn't look at it, so a word that stands only
   * in the id finds nothing; it has to appear in the title, the summary, the shortcut's label or a
   * step.
   */
  id: string;
  /**
   * A closed list, so a misspelt name doesn't compile. Each name here belongs to one topic; a
   * topic with a new picture has to add its name first. The names also serve shortcuts through
   * GuideIcon, so removing one can break a shortcut as well as a topic.
   */
  icon:
    | 'rocket-launch'
    | 'request-quote'
    | 'bolt'
    | 'tune'
    | 'menu-book'
    | 'folder-open'
    | 'inventory-2'
    | 'precision-manufacturing'
    | 'analytics'
    | 'backup'
    | 'language';
  /**
   * Opens the text that the search goes through. Matches aren't ranked: a topic found by its title
   * keeps its place in the list and doesn't move ahead of one found by a step.
   */
  title: string;
  /**
   * Stands between the title and the shortcut's label in the searched text, so a typed phrase can
   * run from the title into it. Putting another text between them in searchText would lose such
   * matches.
   */
  summary: string;
  /**
   * Kept in the order in which the user carries them out. The search takes parts of words from any
   * step, so one mention is enough to bring up the topic: outside the web topic no step may
   * contain "web", not even within a longer word, or the store edition would find something for
   * it. Readonly because other editions get GUIDE_SECTIONS itself and not a copy; a caller that
   * sorted or changed it would change it for all.
   */
  steps: readonly string[];
  /** Leads to the screen that the topic is about. */
  shortcut?: { label: string; route: GuideRoute; icon: GuideIcon };
}

/**
 * The screens a shortcut may open. The compiler checks a topic's route against this list only, so
 * a screen that moves has to be changed here and in its topic. Two topics share '/settings',
 * 'inicio' and 'seguridad'. '/sync-guide' is reached only from the web topic, so the store
 * edition's guide has no shortcut to it.
 */
type GuideRoute =
  | '/settings'
  | '/quote/client-data'
  | '/quick-quote'
  | '/custom-lines'
  | '/official-catalogs'
  | '/projects'
  | '/inventory'
  | '/work-orders'
  | '/reports'
  | '/sync-guide';

/**
 * A shortcut may take any topic's icon or one of these four, which no topic can have as its own.
 * 'inicio', for example, shows 'rocket-launch' but its button shows 'settings', while 'rapida'
 * uses 'bolt' for both. Taking the names from GuideSection['icon'] means that an icon added for a
 * topic is open to shortcuts at once, without a second list to keep in step.
 */
type GuideIcon = GuideSection['icon'] | 'settings' | 'add-circle-outline' | 'assignment' | 'sync';

/** Only other editions tell of it. */
const WEB_SECTION = 'web';

/** Buttons are named as they read on their screens. The edition of the store says nothing of the one for browsers. */
export const GUIDE_SECTIONS: readonly GuideSection[] = [
  {
    id: 'inicio',
    icon: 'rocket-launch',
    title: 'Empieza por preparar tu taller',
    summary: 'Configura primero los datos que utilizarán tus futuras cotizaciones.',
    steps: [
      'En el escritorio toca el engrane de Configuración.',
      'Elige idioma, país, moneda y unidad de medida.',
      'Revisa perfiles, colores, vidrio, paneles de relleno, herrajes y porcentajes antes de hacer cotizaciones reales.',
      'Toca “Guardar Configuración”. Conserva un respaldo JSON con “Exportar” antes de cambiar precios o de equipo.',
    ],
    shortcut: { label: 'Abrir Configuración', route: '/settings', icon: 'settings' },
  },
  {
    id: 'cotizacion',
    icon: 'request-quote',
    title: 'Crea una cotización completa',
    summary: 'Sigue el flujo principal para registrar una pieza y obtener su desglose.',
    steps: [
      'En el escritorio toca “Nueva cotización”.',
      'Escribe los datos del cliente y elige línea, producto, serie y modulación.',
      'Captura medidas, apertura, color, cuadrícula, panel de relleno y accesorios.',
      'En el resumen revisa materiales, medidas, costos, utilidad y documentos antes de guardar o compartir.',
      'Lo que guardas queda en el Historial. Una cotización aprobada abre su orden de trabajo.',
    ],
    shortcut: { label: 'Nueva cotización', route: '/quote/client-data', icon: 'add-circle-outline' },
  },
  {
    id: 'rapida',
    icon: 'bolt',
    title: 'Usa cotización rápida cuando el trabajo lo permita',
    summary: 'Agiliza trabajos repetitivos sin perder el control de lo que guardas.',
    steps: [
      'En el escritorio toca “Cotización rápida”: estima el precio de una pieza en una sola pantalla.',
      'Confirma producto, medidas y vidrio, y revisa costo y precios en el resumen antes de compartir.',
      'Para conceptos libres, sin cálculo de pieza, toca “Presupuesto” en el escritorio.',
      'La cotización rápida no se guarda. Para conservar, editar o cambiar el estado de un trabajo, usa “Nueva cotización” o guarda el presupuesto en el Historial.',
    ],
    shortcut: { label: 'Abrir cotización rápida', route: '/quick-quote', icon: 'bolt' },
  },
  {
    id: 'lineas',
    icon: 'tune',
    title: 'Crea Líneas personalizadas',
    summary: 'Adapta el cálculo a sistemas propios sin alterar los catálogos estándar.',
    steps: [
      'En Líneas Personalizadas toca “Crear nueva línea” o abre una que ya tengas.',
      'Define perfiles de marco y hoja, fórmulas, herrajes, vidrio, acabados, precios y modulaciones.',
      'Prueba las fórmulas con medidas de ejemplo antes de cotizar.',
      'Tus líneas van aparte de las estándar y sirven para cualquier material que configures.',
    ],
    shortcut: { label: 'Abrir Líneas personalizadas', route: '/custom-lines', icon: 'tune' },
  },
  {
    id: 'catalogos',
    icon: 'menu-book',
    title: 'Consulta los catálogos oficiales de líneas',
    summary: 'Abre fuentes externas de los fabricantes para revisar la documentación de las series estándar.',
    steps: [
      'Entra a los catálogos oficiales desde Configuración.',
      'El documento del fabricante se abre fuera de la app.',
      'Las líneas personalizadas no tienen un catálogo por defecto.',
      'Son enlaces de consulta: no cambian perfiles, costos, cálculos ni cotizaciones.',
    ],
    shortcut: { label: 'Abrir catálogos oficiales', route: '/official-catalogs', icon: 'menu-book' },
  },
  {
    id: 'proyectos',
    icon: 'folder-open',
    title: 'Organiza clientes, levantamientos y proyectos',
    summary: 'Relaciona piezas y documentos con el trabajo real del taller.',
    steps: [
      'Usa Proyectos cuando un trabajo tiene levantamiento, varias aberturas o varias cotizaciones.',
      'En Clientes encuentras los datos de quienes ya cotizaste.',
      'Desde el Historial abres, editas, duplicas, compartes o cambias el estado de una cotización.',
      'Al aprobar una cotización se reserva su material y se prepara la producción.',
    ],
    shortcut: { label: 'Abrir Proyectos', route: '/projects', icon: 'folder-open' },
  },
  {
    id: 'materiales',
    icon: 'inventory-2',
    title: 'Controla materiales y compras',
    summary: 'Registra existencias antes de producir para conocer faltantes y retazos reales.',
    steps: [
      'En Inventario ves existencias, lotes y retazos. Las reservas están en Órdenes de trabajo; ajustes y desperdicio, en Producción.',
      'Abre un material y toca “Agregar existencia”; anota de dónde viene.',
      'En Proveedores usa “Vincular material” para guardar precio, presentación, moneda y entrega.',
      'En Compras, “Nueva compra” agrupa los faltantes; “Recibir” registra cada entrega, también por partes.',
    ],
    shortcut: { label: 'Abrir Inventario', route: '/inventory', icon: 'inventory-2' },
  },
  {
    id: 'produccion',
    icon: 'precision-manufacturing',
    title: 'Pasa de la cotización a la fabricación',
    summary: 'Sigue órdenes, consumos y avances sin perder la trazabilidad.',
    steps: [
      'Cambia a Aprobada una cotización confirmada: así se preparan su orden de trabajo y sus reservas.',
      'En Órdenes de trabajo revisa materiales, faltantes y estado.',
      'En Producción ves consumos, retazos y desperdicio; con “Consumo extra” y “Devolver” registras ajustes y devoluciones.',
      'Al terminar, Instalación lleva la agenda, las tareas, la evidencia y la firma del cliente.',
    ],
    shortcut: { label: 'Abrir Órdenes de trabajo', route: '/work-orders', icon: 'assignment' },
  },
  {
    id: 'finanzas',
    icon: 'analytics',
    title: 'Consulta finanzas y reportes',
    summary: 'Revisa la información capturada, sin sustituir tus controles contables formales.',
    steps: [
      'En Finanzas registra abonos de clientes, pagos de compras y gastos de operación.',
      'Los indicadores de Reportes salen de lo que registraste.',
      'Revisa país y moneda antes de comparar: los importes se quedan como se capturaron.',
      'Estos datos sirven para el seguimiento del taller, no para facturar ni para obligaciones fiscales.',
    ],
    shortcut: { label: 'Abrir Reportes', route: '/reports', icon: 'analytics' },
  },
  {
    id: 'seguridad',
    icon: 'backup',
    title: 'Protege tu información y tu configuración',
    summary: 'Los respaldos y las decisiones de privacidad están bajo tu control.',
    steps: [
      'En Configuración toca “Exportar” antes de cambiar muchos costos, de equipo o de pedir ayuda. Tus cotizaciones se exportan aparte, en el Historial.',
      'Importa sólo respaldos de origen conocido: reemplazan la configuración de este dispositivo. No llevan inventario, proyectos ni Líneas personalizadas.',
      'En “Configuración Profesional” ajustas y restauras los descuentos de corte de las líneas estándar.',
      'Compartir referencias de costos es voluntario y lo puedes desactivar en Configuración.',
    ],
    shortcut: { label: 'Abrir respaldo y privacidad', route: '/settings', icon: 'backup' },
  },
  {
    id: WEB_SECTION,
    icon: 'language',
    title: 'Distingue esta edición Android de la edición Web',
    summary: 'Las dos ediciones nunca mezclan sus datos de operación.',
    steps: [
      'Esta edición guarda sus datos en el dispositivo.',
      'La edición Web guarda los suyos y los sincroniza entre los equipos de una misma empresa y sucursal.',
      'Un respaldo JSON no sustituye esa sincronización, y esta edición no copia nada a la edición Web.',
      'Los pasos están en la guía de sincronización.',
    ],
    shortcut: { label: 'Guía de sincronización Web', route: '/sync-guide', icon: 'sync' },
  },
];

/** The topics of this edition. */
export const guideSections = (isStoreEdition: boolean): readonly GuideSection[] =>
  isStoreEdition ? GUIDE_SECTIONS.filter(({ id }) => id !== WEB_SECTION) : GUIDE_SECTIONS;
