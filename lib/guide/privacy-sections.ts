/** The privacy notice, a promise: a change of what the app sends or stores changes it too. */
export const PRIVACY_SECTIONS: readonly { title: string; body: string }[] = [
  {
    title: 'Responsable y alcance',
    body: 'TOLVARINESCA es responsable de los datos que se tratan para ofrecer esta aplicación. Este aviso cubre la aplicación Android, la edición Web y la cuenta TOLVARINESCA. La aplicación de cotización independiente de TOLVARINESCA es otro producto, con sus propios avisos y controles de privacidad.',
  },
  {
    title: 'Cuenta y dispositivo',
    body: 'Si eliges iniciar sesión con Google, tratamos el identificador estable que Google asigna a tu cuenta y el nombre y el correo que Google verifica. Nunca recibimos ni guardamos tu contraseña de Google. No recopilamos IMEI, IMSI, número de la SIM ni tu ubicación precisa.',
  },
  {
    title: 'Datos operativos y sincronización Web',
    body: 'En Android, las cotizaciones, los proyectos, las fotografías, los PDF, la configuración y los datos de clientes permanecen en el dispositivo, salvo lo que tú decides compartir. La edición Web sólo trata las cotizaciones, los proyectos y el inventario que una persona decide sincronizar, y sólo después de que esa persona configura voluntariamente la sincronización de una organización y sus equipos Web. Esa sincronización no copia nada hacia la aplicación Android ni desde ella.',
  },
  {
    title: 'Fotografías, archivos y permisos',
    body: 'La cámara o la galería se solicitan sólo cuando eliges tomar o seleccionar una fotografía. Las fotografías se usan en el proyecto o documento que estás haciendo y nunca se suben automáticamente al servidor. Los PDF y archivos sólo se guardan o comparten por una acción que tú inicias.',
  },
  {
    title: 'Referencias estadísticas voluntarias',
    body: 'Si aceptas participar, la aplicación puede aportar valores genéricos de materiales estándar, costos con IVA incluido y el estado de México que elegiste como referencia. Las aportaciones van desvinculadas de tu cuenta, con un identificador al azar; después se reducen a rangos y se combinan con muchas otras. Nunca se envían clientes, cotizaciones, proyectos, proveedores, ubicaciones precisas, información financiera, datos de la cuenta o del dispositivo, el resto de tu configuración ni líneas o materiales personalizados. Puedes desactivar tu participación en Configuración.',
  },
  {
    title: 'Eliminación de cuenta y datos',
    body: 'Desde la cuenta puedes solicitar la eliminación global de la cuenta vinculada. La solicitud se coordina con todos los productos de TOLVARINESCA ligados a esa identidad, esta aplicación y la de cotización independiente cuando corresponda, y no se presenta como terminada hasta que cada producto confirma su parte. Requiere escribir la frase de confirmación y una verificación reciente con Google: una sesión abierta no basta. No elimina las cotizaciones, fotografías, PDF ni configuración guardados en el dispositivo; esos los eliminas ahí. La página pública de eliminación atiende las solicitudes o casos que no se pueden completar en la aplicación.',
  },
  {
    title: 'Seguridad y tus opciones',
    body: 'La comunicación con el servidor y con Google usa HTTPS. Puedes cerrar sesión, desactivar las referencias estadísticas, eliminar los datos locales y solicitar la eliminación de la cuenta. Para consultar, corregir o pedir que se elimine información, usa el contacto de privacidad o la página pública que se indican abajo.',
  },
];
