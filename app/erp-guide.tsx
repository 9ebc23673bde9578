/*
 * Shows the general guide as one fixed page: an introduction, a hint, screenshots, clips, the
 * manual and a closing note. It holds no state, and the strips and the manual get no props, so
 * each can change without touching this page.
 */
import { GuideManual } from '@/components/guide/guide-manual';
import { HeroCard } from '@/components/guide/hero-card';
import { HintCard } from '@/components/guide/hint-card';
import { ClipStrip, ScreenshotStrip } from '@/components/guide/media-strips';
import { DarkPage } from '@/components/ui/dark-page';

export default function ErpGuideScreen() {
  // The texts written here are plain Spanish and skip uiText, so this component does not call the
  // hook that the translated screens use.
  return (
    <DarkPage eyebrow="TOLVARINESCA ERP" title="Guía general" backLabel="Volver">
      <HeroCard
        icon="menu-book"
        title="Usa ERP paso a paso, con el flujo correcto."
        text="Abre un tema para conocer qué hacer y usa sus accesos directos para entrar al área correspondiente."
      />
      <HintCard
        icon="lightbulb-outline"
        look="info"
        text="Antes de trabajar con información real, configura materiales y descarga un respaldo. En tareas nuevas, prueba primero con datos temporales."
      />
      <ScreenshotStrip />
      <ClipStrip />
      <GuideManual />
      <HintCard
        icon="verified-user"
        look="success"
        text="Esta guía describe las funciones actuales de ERP. La configuración, los respaldos y la privacidad se mantienen bajo el control de cada usuario."
      />
    </DarkPage>
  );
}
