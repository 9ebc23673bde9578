/*
 * Draws the choice between horizontal and vertical and reports the pick; the current value is the
 * caller's. It is memoized, so it is skipped when the card around it draws again with the same
 * orientation and the same `onChange`, which callers therefore keep stable.
 */
import { memo } from 'react';
import { Segments } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { useColors } from '@/components/ui/use-colors';
import type { CustomOrientation } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';

interface OrientationControlProps {
  orientation: CustomOrientation;
  onChange: (orientation: CustomOrientation) => void;
}

/** Whether the piece lies or stands: its length starts from the opening's base or height. */
export const OrientationControl = memo(function OrientationControl({ orientation, onChange }: OrientationControlProps) {
  const { primary } = useColors();
  const label = uiText('Orientación');
  return (
    <Field label={label}>
      <Segments label={label} options={ORIENTATIONS} value={orientation} onChange={onChange} ink={primary} />
    </Field>
  );
});

/**
 * `as const` keeps the values as the literals 'horizontal' and 'vertical'; without it they would
 * widen to `string`. Outside the component, the list is one array for all renders.
 */
const ORIENTATIONS = [
  { value: 'horizontal', label: 'Horizontal', icon: 'horizontal-rule' },
  { value: 'vertical', label: 'Vertical', icon: 'height' },
] as const;
