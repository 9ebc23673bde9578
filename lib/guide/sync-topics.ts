/** One topic on the branches of a company that share their records in the edition for browsers. */
export interface SyncGuideTopic {
  /**
   * A short slug, different for each topic below; the type asks only for a string, so a repeated
   * id would still compile.
   */
  id: string;
  /**
   * A closed set: a topic with any other icon name fails the type check, so a new icon has to be
   * added here first.
   */
  icon: 'rocket-launch' | 'sync' | 'cloud-off' | 'compare-arrows' | 'account-tree' | 'backup';
  title: string;
  summary: string;
  /**
   * Whole sentences whose order can matter: those of 'inicio' and 'sucursales' are steps to follow
   * from first to last. The readonly binds the type checker alone; nothing is frozen at run time.
   */
  items: readonly string[];
}

/**
 * The topics run from the first connection through daily use and work without internet to
 * conflicts, a change of branch and backups. All of it is fixed Spanish text, so nothing ties it
 * to the code that synchronises: the 20 seconds in 'diario', for instance, are words in a sentence
 * and have to be edited by hand when that interval changes. The same holds for the screen name
 * quoted in 'inicio' and for the steps in 'sucursales', where local work comes before the choice
 * of the new branch.
 */
export const SYNC_GUIDE_TOPICS: readonly SyncGuideTopic[] = [
  {
    id: 'inicio',
    icon: 'rocket-launch',
    title: 'Primeros pasos',
    summary: 'Conecta un navegador por primera vez.',
    items: [
      'En la edición Web abre “Empresa y sincronización” y elige la empresa y la sucursal.',
      'Empieza a sincronizar con esa sucursal.',
      'Espera a que el indicador muestre la sincronización activa antes de trabajar.',
    ],
  },
  {
    id: 'diario',
    icon: 'sync',
    title: 'Uso diario',
    summary: 'Primero se guarda en la computadora, después se comparte.',
    items: [
      'Los cambios se envían al guardar, al abrir inventario, órdenes de trabajo o producción, al recuperar la conexión y cada 20 segundos, aproximadamente.',
      'Un contador de pendientes en cero significa que todo lo guardado ya se compartió.',
      'La sincronización manual sólo pide una revisión: no hace falta después de cada cambio.',
      'Se comparten proyectos, cotizaciones, inventario, reservas, órdenes de trabajo y producción de la sucursal activa.',
    ],
  },
  {
    id: 'offline',
    icon: 'cloud-off',
    title: 'Trabajar sin internet',
    summary: 'El trabajo sigue y los cambios esperan.',
    items: [
      'Cada cambio queda en la computadora como pendiente; las demás no lo ven hasta que vuelve la conexión.',
      'Al reconectarte, deja abierta la edición Web hasta que el contador de pendientes vuelva a cero.',
      'En una ventana privada del navegador, los cambios sin conexión se pierden al cerrarla.',
    ],
  },
  {
    id: 'conflictos',
    icon: 'compare-arrows',
    title: 'Conflictos: elegir sin perder información',
    summary: 'Dos computadoras cambiaron el mismo registro.',
    items: [
      'Hay un conflicto cuando dos equipos cambian lo mismo antes de ver el cambio del otro. Ninguna copia se descarta.',
      'Toma la copia del servidor si la nube tiene razón o si esta computadora está vacía: reemplaza la copia local.',
      'Conserva la copia de esta computadora sólo si es la correcta: será la nueva versión compartida.',
      'Si tienes duda, descarga primero el respaldo de recuperación y revisa qué equipo hizo cada cambio.',
    ],
  },
  {
    id: 'sucursales',
    icon: 'account-tree',
    title: 'Cambiar de sucursal con seguridad',
    summary: 'Cada sucursal tiene su propio inventario, reservas y producción.',
    items: [
      'Cambia la computadora a trabajo local antes de cambiar de sucursal.',
      'Elige la nueva sucursal y sincroniza con ella. Se guarda una copia por sucursal y primero se carga la de destino.',
      'Revisa en inventario y órdenes de trabajo que sólo aparezcan datos de la sucursal elegida.',
    ],
  },
  {
    id: 'respaldo',
    icon: 'backup',
    title: 'Respaldo y solución rápida',
    summary: 'Qué hacer antes de un cambio delicado o si algo falta.',
    items: [
      'Descarga el respaldo JSON de recuperación antes de cambiar de sucursal, de resolver un conflicto dudoso o de pedir ayuda.',
      'Si una computadora nueva muestra el inventario vacío, vincúlala con la sucursal correcta y toma la copia del servidor.',
      'Si se eliminó una empresa, una sucursal o un vínculo, la sincronización se detiene y los datos locales permanecen en la computadora.',
    ],
  },
];
