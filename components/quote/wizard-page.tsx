import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { ScrollPage } from '@/components/ui/scroll-page';

interface WizardPageProps {
  title: string;
  /** What is being measured or chosen for; it scrolls away above the drawing. */
  intro?: ReactNode;
  /** The drawing of the piece: it stays in sight while the rest scrolls. */
  preview?: ReactNode;
  /** The button that leads to the next step. */
  footer?: ReactNode;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
}

/** What all steps of the quotation wizard share. */
export function WizardPage({ title, intro, preview, footer, scrollRef, children }: WizardPageProps) {
  return (
    <ScrollPage title={title} pinned={preview} footer={footer} scrollRef={scrollRef}>
      {intro}
      {children}
    </ScrollPage>
  );
}
