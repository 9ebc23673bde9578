import { useFormats } from '@/components/ui/use-formats';
import type { ProjectOpening } from '@/lib/projects/types';

/** Writes width and height of an opening as "120 cm × 150 cm"; null while one of them isn't taken. */
export function useOpeningMeasures() {
  const { measure } = useFormats();
  return ({ widthCm, heightCm }: Pick<ProjectOpening, 'widthCm' | 'heightCm'>): string | null =>
    widthCm && heightCm ? `${measure(widthCm)} × ${measure(heightCm)}` : null;
}
