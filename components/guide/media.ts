import type { VideoSource } from 'expo-video';
import type { ImageSourcePropType } from 'react-native';
import { uiText } from '@/lib/localization/ui-text';

/** `npm run guide-media` makes the files anew, from the screens as they are. */

interface GuideScreenshot {
  title: string;
  caption: string;
  source: ImageSourcePropType;
}

export const guideScreenshots = (): readonly GuideScreenshot[] => [
  {
    title: 'Escritorio',
    caption: 'Punto de partida',
    source: require('@/assets/images/guide/escritorio.webp'),
  },
  {
    title: uiText('Cotización'),
    caption: 'Datos iniciales',
    source: require('@/assets/images/guide/cotizacion.webp'),
  },
  {
    title: 'Inventario',
    caption: 'Existencias y retazos',
    source: require('@/assets/images/guide/inventario.webp'),
  },
  {
    title: 'Líneas propias',
    caption: 'Sistemas personalizados',
    source: require('@/assets/images/guide/lineas-propias.webp'),
  },
  {
    title: 'Órdenes',
    caption: 'Seguimiento del taller',
    source: require('@/assets/images/guide/ordenes.webp'),
  },
];

interface TrainingVideo {
  title: string;
  summary: string;
  source: VideoSource;
}

export const TRAINING_VIDEOS: readonly TrainingVideo[] = [
  {
    title: 'Tu primera cotización',
    summary: 'Captura al cliente y continúa el flujo.',
    source: require('@/assets/videos/primera-cotizacion.mp4'),
  },
  {
    title: 'Alta de inventario',
    summary: 'Revisa existencias y registra material.',
    source: require('@/assets/videos/alta-inventario.mp4'),
  },
  {
    title: 'Paso a producción',
    summary: 'Confirma la orden y prepara el taller.',
    source: require('@/assets/videos/paso-a-produccion.mp4'),
  },
];
