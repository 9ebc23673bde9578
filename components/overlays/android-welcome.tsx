/*
 * Shows a welcome sheet with three first steps and a way to the guide. Two sources open it: the
 * stored completion, read once after mounting, and a request that can come at any time while it is
 * mounted. They share `visible`, and both only ever set it to true. The ways out go through
 * `close`, so leaving the sheet counts as completing it, whether or not the guide is opened.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppModal } from '@/components/ui/app-modal';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { IconTile } from '@/components/ui/icon-tile';
import { PressArea } from '@/components/ui/press-area';
import { FixedDarkFills } from '@/components/ui/theme';
import {
  completeAndroidWelcome,
  hasCompletedAndroidWelcome,
  subscribeToAndroidWelcomeRequest,
} from '@/lib/guide/welcome';

/**
 * The number of a step is its place here, from "1" for index 0. The title is also the React key,
 * so no two may be equal. The sentence above the steps says "tres pasos" and has to change along
 * with the length of this list.
 */
const STEPS = [
  {
    title: 'Configura tu base',
    text: 'Define moneda, unidades, materiales y costos antes de cotizar trabajos reales.',
  },
  {
    title: 'Crea tu primera cotización',
    text: 'Elige una línea, captura las medidas y revisa el resumen antes de guardar.',
  },
  {
    title: 'Conserva un respaldo',
    text: 'Exporta tu configuración JSON antes de hacer cambios importantes o cambiar de equipo.',
  },
];

/** Greets the user at the first start, and again on request from the settings. Spanish in every language. */
export function AndroidWelcome() {
  const router = useRouter();
  const { bottom, top } = useSafeAreaInsets();
  const [visible, setVisible] = useState(false);

  // The empty dependency list gives one read and one subscription for each mount. A request opens
  // the sheet without looking at the stored completion, so a user who finished it earlier can see
  // it again.
  useEffect(() => {
    let mounted = true;
    void hasCompletedAndroidWelcome().then((done) => {
      // The read may end after unmounting, hence the check of `mounted`. A completed welcome
      // changes nothing here, so it can't close a sheet that a request has opened in the meantime.
      if (mounted && !done) setVisible(true);
    });
    const unsubscribe = subscribeToAndroidWelcomeRequest(() => setVisible(true));
    // Both halves are needed: the flag silences a read still under way, and `unsubscribe` stops
    // later requests from reaching a component that is gone.
    return () => {
      mounted = false;
      unsubscribe();
    };
  }, []);

  // Hides the sheet at once and returns the promise of the recording, for `showGuide` to wait on.
  const close = () => {
    setVisible(false);
    return completeAndroidWelcome();
  };
  // Opens the guide only after the completion is recorded; the sheet is already told to hide by
  // then.
  const showGuide = async () => {
    await close();
    router.push('/erp-guide');
  };

  // The sheet sits at the bottom and keeps the top inset plus 24 free above it: an inset of 30
  // leaves 54. `shrink grow-0` lets it be as low as its content on a tall screen and scroll on a
  // short one. The bottom inset is added inside the scrolled content, so the last button can be
  // moved clear of it.
  return (
    <DarkPalette>
      <AppModal visible={visible} label="Bienvenido a tu taller digital" onClose={() => void close()}>
        <View className="flex-1 justify-end" style={{ paddingTop: top + 24 }}>
          <View className="max-h-full shrink rounded-t-[25px] border border-b-0 border-border bg-background">
            <ScrollView
              className="shrink grow-0"
              contentContainerClassName="gap-4 p-5"
              contentContainerStyle={{ paddingBottom: bottom + 12 }}
            >
              <View className="flex-row items-center gap-3">
                <IconTile icon="menu-book" />
                <View className="flex-1">
                  <AppText look="eyebrow" tone="primary">
                    TOLVARINESCA ERP
                  </AppText>
                  <AppText look="title" role="heading">
                    Bienvenido a tu taller digital
                  </AppText>
                </View>
              </View>
              <AppText tone="muted">
                Comienza con estos tres pasos. La guía completa permanecerá disponible desde Configuración cuando la
                necesites.
              </AppText>
              {STEPS.map(({ title, text }, index) => (
                <Step key={title} number={String(index + 1)} title={title} text={text} />
              ))}
              <Button trailingIcon="arrow-forward" label="Ver guía general" onPress={showGuide} />
              <PressArea onPress={close} className="min-h-12 items-center justify-center">
                <AppText look="label" tone="muted">
                  Empezar a trabajar
                </AppText>
              </PressArea>
            </ScrollView>
          </View>
        </View>
      </AppModal>
    </DarkPalette>
  );
}

/**
 * One row of the list: a numbered circle beside a title and its text. `flex-1` on the text column
 * makes long text wrap next to the circle instead of running past the edge.
 */
const Step = ({ number, title, text }: { number: string; title: string; text: string }) => (
  <View className="flex-row gap-3">
    <View
      className="h-8 w-8 items-center justify-center rounded-full border"
      style={{ backgroundColor: FixedDarkFills.primary, borderColor: '#86562C' }}
    >
      <AppText look="label" tone="primary">
        {number}
      </AppText>
    </View>
    <View className="flex-1 gap-0.5">
      <AppText look="label">{title}</AppText>
      <AppText look="caption" tone="muted">
        {text}
      </AppText>
    </View>
  </View>
);
