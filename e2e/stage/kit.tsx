/*
 * Lays out the shared interface components on one scrolling page with sample data, so that their
 * states can be seen and worked side by side. The page itself holds the width and the number of
 * pieces; the width feeds the pinned drawing, the check behind the continue button and the field
 * in the opening card, so an edit in that field reaches all three. The other cards keep their own
 * state and don't affect one another, apart from the switch for dark mode, which goes through the
 * theme provider. The sample values are component state, so they start afresh when the page is
 * mounted again.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { DarkPalette } from '@/components/providers/dark-palette';
import { useThemeContext } from '@/components/providers/theme-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { BottomSheet } from '@/components/ui/bottom-sheet';
import { Button } from '@/components/ui/button';
import { Chips, Segments } from '@/components/ui/choices';
import { ContinueButton } from '@/components/ui/continue-button';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { EmptyState } from '@/components/ui/empty-state';
import { DecimalField, MeasurementField, TextField } from '@/components/ui/field';
import { FigureTile } from '@/components/ui/figure-tile';
import { FoldingCard } from '@/components/ui/folding-card';
import { Icon } from '@/components/ui/icon';
import { IconButton } from '@/components/ui/icon-button';
import { LoadFailure } from '@/components/ui/load-failure';
import { LoadingState } from '@/components/ui/loading-state';
import { missingLine } from '@/components/ui/missing-line';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { PictureRow } from '@/components/ui/picture-row';
import { PriceField } from '@/components/ui/price-field';
import { QuantityField } from '@/components/ui/quantity-field';
import { QuantityStepper } from '@/components/ui/quantity-stepper';
import { QuickHelpCard } from '@/components/ui/quick-help-card';
import { ScrollPage } from '@/components/ui/scroll-page';
import { SearchBox } from '@/components/ui/search-box';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { FIXED_DARK_INFO, FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import { useWorkInks, WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import { pictures } from '@/lib/platform/pictures';

/** The interface kit as a measures page would use it. */
export default function KitStage() {
  const router = useRouter();
  // The step comes from the address as text, with '1' standing in when it is absent. The continue
  // button turns it into a number before adding, so '1' leads to step 2; adding to the text itself
  // would give '11'.
  const { step = '1' } = useLocalSearchParams<{ step?: string }>();
  // Kept here rather than in the opening card because the pinned drawing and the continue button
  // need it too. It is in centimetres, and null means that there is no width: the pinned card then
  // shows a dash, and missingLine gets the null under the label Ancho.
  const [width, setWidth] = useState<number | null>(150);
  // Used by the stepper alone: neither the drawing nor the next step depends on it.
  const [pieces, setPieces] = useState(1);
  return (
    <ScrollPage
      title={`Medidas, paso ${step}`}
      intro={<AppText tone="primary">Ventana corrediza — Serie 4600</AppText>}
      pinned={<PinnedPiece width={width} />}
      footer={
        <ContinueButton
          blocker={missingLine([['Ancho', width]])}
          onPress={() => router.push({ pathname: '/kit', params: { step: Number(step) + 1 } })}
        />
      }
    >
      <QuickHelpCard
        title="Ayuda rápida para medir"
        summary="Dos decisiones antes de continuar."
        items={[
          { question: '¿Desde dónde mido?', answer: 'De muro a muro, en tres puntos. Escribe la menor de las tres.' },
          { question: '¿Puedo corregir después?', answer: 'Sí, hasta guardar la cotización.' },
        ]}
      />
      <Opening width={width} onWidth={setWidth} />
      <QuantityStepper value={pieces} onChange={setPieces} />
      <Prices />
      <Concepts />
      <Workshop />
      <Photos />
      <Stock />
      <Lines />
      <States />
      <AlwaysDark />
    </ScrollPage>
  );
}

/**
 * The reset key is the width as text, so going from 13 to 130 changes it from '13' to '130' and
 * tells the boundary that there is something new to draw. No width has a key of its own, 'null'.
 * The figure in the aside sits outside the boundary, so it stays when the drawing fails.
 */
function PinnedPiece({ width }: { width: number | null }) {
  return (
    <SectionCard title="Pieza actual en vivo" aside={<AppText tone="primary">{width ?? '—'}</AppText>}>
      <DrawingBoundary resetKey={String(width)}>
        <Frame width={width} />
      </DrawingBoundary>
    </SectionCard>
  );
}

function Frame({ width }: { width: number | null }) {
  // Gives the boundary around it a failure to handle: a width of 13 shows what takes the place of
  // a broken drawing. It has to be thrown while rendering, since React error boundaries don't
  // catch what event handlers throw.
  if (width === 13) throw new Error('This width cannot be drawn');
  // One centimetre is drawn as one unit, up to 300: 150 gives 150, 450 gives 300, and no width
  // gives 60. Zero isn't null, so it stays 0.
  return (
    <View
      style={{
        width: Math.min(width ?? 60, 300),
        height: 64,
        alignSelf: 'center',
        borderWidth: 4,
        borderColor: '#6B7280',
      }}
    />
  );
}

/**
 * The width belongs to the page and is changed through onWidth, while the height and the number of
 * leaves live in this card alone.
 */
function Opening({ width, onWidth }: { width: number | null; onWidth: (width: number | null) => void }) {
  // Null from the start, so the field opens with its error showing. The error depends on null
  // alone: once there is a number, even 0, it becomes undefined.
  const [height, setHeight] = useState<number | null>(null);
  // Has to be one of the offered values 2, 3 and 4. Each option also carries a longer label to be
  // spoken: 3 is written '3 hojas' and spoken 'Modulación de 3 hojas'.
  const [leaves, setLeaves] = useState(2);
  return (
    <SectionCard title="Vano" description="Ventana corrediza de 3 pulgadas">
      <View className="flex-row gap-3">
        <MeasurementField label="Ancho" className="flex-1" valueCm={width} onValueCmChange={onWidth} />
        <MeasurementField
          label="Alto"
          className="flex-1"
          error={height === null ? 'Escribe el alto.' : undefined}
          valueCm={height}
          onValueCmChange={setHeight}
        />
      </View>
      <Segments
        label="Número de hojas"
        options={[2, 3, 4].map((value) => ({
          value,
          label: `${value} hojas`,
          spokenLabel: `Modulación de ${value} hojas`,
        }))}
        value={leaves}
        onChange={setLeaves}
      />
    </SectionCard>
  );
}

function Prices() {
  const { colorScheme, setColorScheme } = useThemeContext();
  // Two fields edit this one number and the caption between them prints it unformatted, so a
  // change made in either reaches the other. The caption reads 850.125 until a field reports
  // another value, even though the first field is limited to two decimals. Null reads 'nada',
  // while 0 is printed as 0.
  const [price, setPrice] = useState<number | null>(850.125);
  const [amount, setAmount] = useState('');
  // What a save records. It follows the draft only when the field loses focus, with the
  // surrounding spaces removed: ' Ana ' becomes 'Ana' here while the draft keeps its spaces. Until
  // then it is an empty text, and a line saved with it reads 'Guardado para nadie'.
  const [client, setClient] = useState('');
  const [draft, setDraft] = useState('');
  // Names in the order they were saved. The same client may be saved twice, so the lines below are
  // keyed by position and not by name.
  const [saved, setSaved] = useState<string[]>([]);
  return (
    <SectionCard title="Precios" aside={<AppText tone="muted">{saved.length} guardados</AppText>}>
      <DecimalField label="Precio por barra" suffix="MXN" maxDecimals={2} value={price} onValueChange={setPrice} />
      <AppText look="caption" tone="muted">
        La barra cuesta {price ?? 'nada'}
      </AppText>
      <AmountField label="Anticipo" value={amount} onChangeText={setAmount} />
      <PriceField label="Precio de la barra, como importe" value={price} onValueChange={setPrice} />
      <TextField
        label="Cliente"
        placeholder="Nombre completo"
        hint="Se guarda al salir del campo."
        value={draft}
        onChangeText={setDraft}
        onBlur={() => setClient(draft.trim())}
      />
      <SwitchRow
        label="Modo oscuro"
        value={colorScheme === 'dark'}
        onValueChange={(dark) => setColorScheme(dark ? 'dark' : 'light')}
      />
      <View className="flex-row gap-3">
        <Button kind="danger" icon="delete-outline" label="Borrar" onPress={() => setSaved([])} className="flex-1" />
        <Button
          icon="save"
          label="Guardar"
          className="flex-1"
          onPress={async () => {
            // Keeps the promise of onPress pending for 400 ms, which leaves time to see how the
            // button behaves while its work is unfinished.
            await new Promise((resolve) => setTimeout(resolve, 400));
            // Adds to the list as it is after the wait, not as it was at the press: if the list is
            // emptied during those 400 ms, only the new name is left and the old ones don't come
            // back. The client, by contrast, is the one from the render in which the press
            // happened.
            setSaved((earlier) => [...earlier, client]);
          }}
        />
      </View>
      {saved.map((name, position) => (
        <AppText key={position}>Guardado para {name || 'nadie'}</AppText>
      ))}
    </SectionCard>
  );
}

/**
 * Edits inside the sheet go through the rows and setRows that it hands to its child function, not
 * through this state. The list on the card changes when the sheet calls onSave; onClose only hides
 * the sheet.
 */
function Concepts() {
  // Must not be changed in place, since the sheet is given this very array. The row handlers keep
  // to that, because with, toSpliced and the spread each return a new array: deleting position 0
  // of two rows moves the second to position 0, where it is labelled 'Partida 1'.
  const [concepts, setConcepts] = useState(['Retiro de la ventana anterior']);
  const [open, setOpen] = useState(false);
  return (
    <SectionCard title="Conceptos adicionales" aside={<AppText tone="muted">{concepts.length} partidas</AppText>}>
      <AppText>{concepts.join(' · ')}</AppText>
      <Button kind="secondary" icon="edit" label="Editar conceptos" onPress={() => setOpen(true)} />
      <EditorSheet
        visible={open}
        title="Conceptos adicionales"
        subtitle="Agrega, revisa o elimina partidas sin salir del Resumen."
        value={concepts}
        onSave={setConcepts}
        onClose={() => setOpen(false)}
        saveLabel="Guardar partidas"
      >
        {(rows, setRows) => (
          <>
            {rows.map((row, position) => (
              <View key={position} style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 4 }}>
                <TextField
                  label={`Partida ${position + 1}`}
                  className="flex-1"
                  value={row}
                  onChangeText={(text) => setRows(rows.with(position, text))}
                />
                <IconButton
                  icon="delete-outline"
                  tone="error"
                  label={`Eliminar partida ${position + 1}`}
                  onPress={() => setRows(rows.toSpliced(position, 1))}
                />
              </View>
            ))}
            <Button kind="secondary" icon="add" label="Agregar partida" onPress={() => setRows([...rows, ''])} />
          </>
        )}
      </EditorSheet>
    </SectionCard>
  );
}

function Workshop() {
  const [open, setOpen] = useState(false);
  const [name, setName] = useState('Aluminio Peñasco');
  // Starts as a copy of the name and then goes its own way while somebody types. Leaving the field
  // trims it into the name, so the summary of the card changes then and not at each key.
  const [draft, setDraft] = useState(name);
  return (
    <FoldingCard icon="storefront" title="Datos del taller" summary={name} open={open} onToggle={() => setOpen(!open)}>
      <TextField label="Nombre" value={draft} onChangeText={setDraft} onBlur={() => setName(draft.trim())} />
    </FoldingCard>
  );
}

function Photos() {
  // Picking replaces the whole list instead of adding to it: two pictures chosen after three leave
  // two, and an empty result leaves none. If the picker rejects, setPhotos isn't reached and the
  // list stays. Removal goes by position, so of two equal addresses just one is removed.
  const [photos, setPhotos] = useState<string[]>([]);
  return (
    <SectionCard title="Fotos del vano">
      <PictureRow
        label="Foto del vano"
        uris={photos}
        onRemove={(position) => setPhotos(photos.toSpliced(position, 1))}
      />
      <Button
        kind="secondary"
        icon="photo-camera"
        label="Elegir fotos"
        onPress={async () => setPhotos((await pictures.pick({ several: true })).map((photo) => photo.uri))}
      />
    </SectionCard>
  );
}

/**
 * The names also serve as React keys in the list below, so no two may be the same.
 */
const MATERIALS = ['Bolsa 3 pulgadas', 'Jamba 3 pulgadas', 'Vidrio claro 6 mm'];

function Stock() {
  const inks = useWorkInks();
  // Matched anywhere in a name, without regard to case: 'JAMBA' finds one material and '3
  // pulgadas' two. An empty search finds them all, since every text includes the empty one. Spaces
  // count as typed, so 'jamba 3 pulgadas' with a space after it finds nothing.
  const [search, setSearch] = useState('');
  // Shown by the tile for whole bars and edited by the quantity field, so going from 12 to 13
  // changes both. The other tiles have fixed figures.
  const [bars, setBars] = useState(12);
  return (
    <SectionCard
      title="Existencias del taller"
      description="Catálogo exacto por línea, perfil y acabado"
      aside={<Badge label="ACTIVO" color={workColors.done} />}
    >
      <View className="flex-row gap-2">
        <FigureTile value="48" label="Con existencia" color={inks.done} />
        <FigureTile value={String(bars)} label="Barras completas" color={inks.accent} />
        <FigureTile value="7" label="Retazos" color={inks.underWay} />
        <FigureTile value="3" label="Hojas/tramos" color={inks.glass} />
      </View>
      <View className="flex-row gap-2">
        <FigureTile value="5" label="En producción" color={inks.partial} icon="precision-manufacturing" />
        <FigureTile value="2" label="Faltantes" color={inks.alert} icon="warning-amber" />
        <FigureTile value="$128,450.00" label="Ingresos" accented className="flex-[2] px-1" />
      </View>
      <SearchBox hint="Buscar nombre, línea o acabado" value={search} onChange={setSearch} />
      {MATERIALS.filter((name) => name.toLowerCase().includes(search.toLowerCase())).map((name) => (
        <AppText key={name}>{name}</AppText>
      ))}
      <QuantityField value={bars} onChange={setBars} />
      <Button fill={WORK_BUTTON_FILL} icon="add" label="Agregar existencia" onPress={() => undefined} />
    </SectionCard>
  );
}

function Lines() {
  const colors = useColors();
  // Has to match the value of a chip letter by letter; the same word serves as value and label.
  // The cards above don't take part in this: the second is selected by a fixed prop, and tapping
  // either changes nothing.
  const [finish, setFinish] = useState('natural');
  return (
    <>
      <OptionCard
        icon="home"
        title="Línea Nacional"
        description="Ventanas, canceles, puertas y fijos"
        onPress={() => undefined}
      />
      <View className="flex-row flex-wrap gap-2">
        <Badge label="PENDIENTE" color={colors.warning} />
        <Badge label="3 FALTANTES" color={colors.error} />
      </View>
      <OptionCard
        icon="tune"
        title="Ventanas de gran formato para terraza con riel embutido"
        description="corrediza • 2H, 4H"
        selected
        onPress={() => undefined}
      />
      <Chips
        label="Acabado"
        options={['natural', 'blanco', 'champagne', 'nogal', 'negro brillante'].map((value) => ({
          value,
          label: value,
        }))}
        value={finish}
        onChange={setFinish}
      />
    </>
  );
}

/**
 * Puts side by side the states that depend on no data. The buttons here have empty handlers; only
 * the retry in Failure changes something.
 */
function States() {
  return (
    <>
      <Notice
        tone="warning"
        title="Sin acabado común disponible"
        text="Configura el mismo acabado con costo para todos los perfiles utilizados."
      />
      <Notice tone="success" title="Serie Taller ya está lista para cotizar" />
      <EmptyState icon="folder-open" title="Todavía no hay proyectos" text="Crea el primero para levantar sus vanos.">
        <Button icon="add" label="Nuevo proyecto" onPress={() => undefined} />
      </EmptyState>
      <Button kind="success" icon="check" label="Finalizar levantamiento" onPress={() => undefined} />
      <Button fill="#B45309" icon="picture-as-pdf" label="Generar PDF" onPress={() => undefined} />
      <LoadingState />
      <Failure />
    </>
  );
}

function Failure() {
  // Counts the presses and starts no load, so the failure stays on the page. At 0 no text is
  // passed; after the first retry it reads 'Intentos: 1', which shows that the press arrived.
  const [attempts, setAttempts] = useState(0);
  return (
    <LoadFailure
      title="No se pudieron leer los proyectos."
      text={attempts > 0 ? `Intentos: ${attempts}` : undefined}
      onRetry={() => setAttempts(attempts + 1)}
    />
  );
}

/**
 * The sheet is rendered inside DarkPalette together with the card, so both come under the same
 * palette. Icon colours go by the key of FixedDarkFills: if info were renamed there, its icon
 * would silently get the light colour of the others, since Object.entries gives the keys as plain
 * strings.
 */
function AlwaysDark() {
  // Two ways lead back to false: the sheet's own onClose and the button inside it.
  const [open, setOpen] = useState(false);
  return (
    <DarkPalette>
      <SectionCard title="Guía general" description="Oscura también en el tema claro">
        <View className="flex-row gap-2">
          {Object.entries(FixedDarkFills).map(([name, fill]) => (
            <View
              key={name}
              className="h-12 flex-1 items-center justify-center rounded-xl"
              style={{ backgroundColor: fill }}
            >
              <Icon name="lightbulb-outline" color={name === 'info' ? FIXED_DARK_INFO : '#F5F7F8'} />
            </View>
          ))}
        </View>
        <Button icon="menu-book" label="Abrir aviso" onPress={() => setOpen(true)} />
        <BottomSheet visible={open} title="Aviso de privacidad" onClose={() => setOpen(false)}>
          <AppText tone="muted">Tu elección no limita ninguna función.</AppText>
          <Button label="Entendido" onPress={() => setOpen(false)} />
        </BottomSheet>
      </SectionCard>
    </DarkPalette>
  );
}
