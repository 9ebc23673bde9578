/*
 * Holds the Spanish texts and links of the commercial site and puts together its contact details.
 * The navigation and the questions are fixed lists, the same in every build. The contact details
 * come from the build's own settings instead, and are read afresh and checked field by field at
 * each call, so a missing or malformed setting doesn't reach the caller as it is.
 */
import { buildInfo } from '@/lib/platform/build-info';
import { isRecord } from '@/lib/records/is-record';
import { readList, readRecord, readText } from '@/lib/records/stored-values';

/** What the site of the edition for browsers says. No screen of this edition shows it. */

export type CommercialPageKey = 'home' | 'pro' | 'erp' | 'services' | 'pricing' | 'downloads' | 'help' | 'legal';

/**
 * The path of 'home' is the beginning of all the others, so the current page must be found by the
 * whole path, not by its start. 'legal' is a page key without an entry here.
 */
export const NAVIGATION: readonly { label: string; page: CommercialPageKey; path: string }[] = [
  { label: 'Inicio', page: 'home', path: '/comercial' },
  { label: 'Pro', page: 'pro', path: '/comercial/pro' },
  { label: 'ERP', page: 'erp', path: '/comercial/erp' },
  { label: 'Servicios', page: 'services', path: '/comercial/servicios' },
  { label: 'Precios', page: 'pricing', path: '/comercial/precios' },
  { label: 'Descargas', page: 'downloads', path: '/comercial/descargas' },
  { label: 'Ayuda', page: 'help', path: '/comercial/ayuda' },
];

/**
 * Several answers state how the app behaves, such as where Android keeps the working data or that
 * custom lines leave the standard ones alone. They have to change along with that behaviour.
 */
export const FREQUENT_QUESTIONS: readonly { question: string; answer: string }[] = [
  {
    question: '¿Qué hace TOLVARINESCA ERP?',
    answer: 'Calcula cortes, vidrio, herrajes, costos y precio de ventanas, puertas y canceles, y lleva el taller.',
  },
  {
    question: '¿Cuál es la diferencia entre Pro y ERP?',
    answer: 'Pro es una aplicación independiente para cotizar. ERP agrega inventario, órdenes, compras y finanzas.',
  },
  {
    question: '¿Necesito internet para cotizar?',
    answer: 'No. En Android los datos de trabajo están en el dispositivo.',
  },
  {
    question: '¿Puedo usar mis propios precios?',
    answer: 'Sí. Perfiles, vidrio, herrajes, acabados y márgenes se capturan en Configuración.',
  },
  {
    question: '¿Puedo cotizar un sistema que no está en el catálogo?',
    answer: 'Sí. Una línea personalizada lleva tus perfiles, fórmulas, herrajes y modulaciones.',
  },
  {
    question: '¿Las líneas personalizadas son sólo para aluminio?',
    answer: 'No. Sirven para cualquier material que configures, como PVC, madera o acero.',
  },
  {
    question: '¿Mis líneas cambian los catálogos estándar?',
    answer: 'No. Van aparte: los cálculos de las líneas estándar siguen iguales.',
  },
  {
    question: '¿Qué se aprende en los cursos?',
    answer: 'A medir, cortar, armar e instalar, con práctica en el taller.',
  },
  {
    question: '¿Hay cursos para grupos?',
    answer: 'Sí. Pregunta por fechas y modalidades en el chat de cursos.',
  },
  {
    question: '¿Fabrican trabajos de aluminio y vidrio?',
    answer: 'Sí. Envía medidas y fotografías por el chat de fabricación y recibe una propuesta.',
  },
  {
    question: '¿Cómo pido ayuda con la aplicación?',
    answer: 'Escribe al correo de contacto y cuenta qué hacías cuando surgió la duda.',
  },
];

/**
 * Every text is present but may be empty, so whoever makes a link of one has to look at it first.
 */
export interface CommercialContact {
  phone: string;
  email: string;
  /** Chats that open with an enquiry already written. */
  fabricationWhatsapp: string;
  coursesWhatsapp: string;
  /** Where the workshop is on a map. */
  maps: string;
  /**
   * May be empty, and holds four places at most.
   */
  social: readonly { label: string; icon: string; url: string }[];
}

/**
 * Further places in the build's settings are dropped without a message.
 */
const SOCIAL_PLACES = 4;

/** Settings of the build; texts that it doesn't name are empty. */
export function commercialContact(): CommercialContact {
  const named = buildInfo.extras.commercialContact;
  // The fields are read from the result without another check, so this has to give an object even
  // when the build names no contact.
  const settings = readRecord(named);
  // Filtering comes before cutting, so that a malformed entry doesn't use up a place: of six
  // entries whose second is a plain string, the first, third, fourth and fifth remain.
  const social = readList(settings.social).filter(isRecord).slice(0, SOCIAL_PLACES);
  // Copies just the known fields, so anything else in the settings stays out. A place that lacks
  // its address is kept, with an empty `url`.
  return {
    phone: readText(settings.phone),
    email: readText(settings.email),
    fabricationWhatsapp: readText(settings.fabricationWhatsapp),
    coursesWhatsapp: readText(settings.coursesWhatsapp),
    maps: readText(settings.maps),
    social: social.map((place) => ({
      label: readText(place.label),
      icon: readText(place.icon),
      url: readText(place.url),
    })),
  };
}
