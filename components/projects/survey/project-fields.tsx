/*
 * Draws the form for what belongs to the project as a whole: its name, the client, who is
 * responsible, the visit date and the general notes. The fields hold no state of their own. A
 * typed letter goes to change as an edit function, and comes back as a new value in the props.
 * changeClient and changeSurvey merge a single field into its part of the project, while the
 * project's name is written in two places at once.
 */
import { memo } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { Field, TextField } from '@/components/ui/field';
import { Input } from '@/components/ui/input';
import { INPUT_TEXT, InputFrame } from '@/components/ui/input-frame';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';
import type { Client } from '@/lib/quote/client';
import type { Project, ProjectSurvey } from '@/lib/projects/types';
import type { ChangeProject } from './use-stored-survey';

/**
 * Leaves the openings out, so that changeSurvey can't be given a list that replaces them.
 */
type SurveyTexts = Pick<ProjectSurvey, 'technician' | 'visitDate' | 'generalNotes'>;

interface ProjectFieldsProps extends Pick<Project, 'title' | 'client'>, SurveyTexts {
  change: ChangeProject;
}

/**
 * Takes single values and not the whole project, so that memo can skip it: an edit to an opening
 * keeps the same client object and the same texts. That holds while change stays the same
 * function.
 */
export const ProjectFields = memo(function ProjectFields({
  title,
  client,
  technician,
  visitDate,
  generalNotes,
  change,
}: ProjectFieldsProps) {
  const { t } = useLocalization();
  // Merges into the project that the edit function is given, not into the drawn one. If a name and
  // then a phone are typed before the next drawing, the second edit still contains the name.
  const changeClient = (fields: Partial<Client>) =>
    change((project) => ({ ...project, client: { ...project.client, ...fields } }));
  // The inner spread carries the openings over. Without it, typing a note would drop them from the
  // survey.
  const changeSurvey = (fields: Partial<SurveyTexts>) =>
    change((project) => ({ ...project, survey: { ...project.survey, ...fields } }));
  return (
    <SectionCard title={uiText('Datos del proyecto')}>
      <TextField
        label={uiText('Proyecto')}
        value={title}
        onChangeText={(typed) =>
          // Quotations take the name from the client's record.
          change((project) => ({ ...project, title: typed, client: { ...project.client, proyecto: typed } }))
        }
      />
      <TextField
        label={uiText('Cliente')}
        value={client.nombre}
        onChangeText={(nombre) => changeClient({ nombre })}
        autoCapitalize="words"
      />
      <TextField
        label={uiText('Teléfono')}
        value={client.telefono}
        onChangeText={(telefono) => changeClient({ telefono })}
        keyboardType="phone-pad"
      />
      <TextField
        label={uiText('Dirección de obra')}
        value={client.direccion}
        onChangeText={(direccion) => changeClient({ direccion })}
      />
      <ResponsibleField value={technician} onChange={(typed) => changeSurvey({ technician: typed })} />
      <TextField
        label={t('project.visitDate')}
        placeholder="AAAA-MM-DD"
        value={visitDate}
        onChangeText={(typed) => changeSurvey({ visitDate: typed })}
        returnKeyType="next"
      />
      <TextField
        label={uiText('Notas generales del levantamiento')}
        value={generalNotes}
        onChangeText={(typed) => changeSurvey({ generalNotes: typed })}
        multiline
      />
    </SectionCard>
  );
});

/** Stands out: whoever measured is asked when a measure is in doubt. */
function ResponsibleField({ value, onChange }: { value: string; onChange: (name: string) => void }) {
  const { t } = useLocalization();
  // Has to be a six-digit hex colour: the background appends 14 to it as the alpha, which is 20 of
  // 255, or about 8 percent.
  const { primary } = useColors();
  return (
    <Field label={t('project.responsible')}>
      <InputFrame style={{ borderWidth: 2, borderColor: primary, backgroundColor: `${primary}14` }}>
        <Input
          aria-label={t('project.responsible')}
          placeholder={uiText('Nombre del responsable')}
          value={value}
          onChangeText={onChange}
          autoCapitalize="words"
          returnKeyType="next"
          className={INPUT_TEXT}
        />
      </InputFrame>
    </Field>
  );
}
