import { Component, type ReactNode } from 'react';
import { uiText } from '@/lib/localization/ui-text';
import { Notice } from './notice';

interface DrawingBoundaryProps {
  /** The drawing is tried again when it changes: the measures, the record. */
  resetKey: unknown;
  /** Stands in its place. */
  text?: string;
  children: ReactNode;
}

interface DrawingBoundaryState {
  failed: boolean;
  resetKey: unknown;
}

/** Keeps a drawing that cannot be made from taking its whole screen with it. React offers this to classes only. */
export class DrawingBoundary extends Component<DrawingBoundaryProps, DrawingBoundaryState> {
  override state = { failed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps(props: DrawingBoundaryProps, state: DrawingBoundaryState) {
    return props.resetKey === state.resetKey ? null : { failed: false, resetKey: props.resetKey };
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    const { text = uiText('No se pudo dibujar esta pieza. Revisa sus medidas.') } = this.props;
    return <Notice tone="warning" text={text} />;
  }
}
