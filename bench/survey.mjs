// How soon a letter typed into one opening of a site survey shows, among twenty openings against three, on a processor
// slowed down four times. Each card is drawn alone, or some two hundred fields would be drawn with every letter.
import { compareAmounts, letterTimes } from './browser.mjs';

await compareAmounts({
  step: 'survey, a letter',
  of: 'openings',
  amounts: [3, 20],
  timesOf: surveyTimes,
  mostRatio: 2,
});

async function surveyTimes(count, openPage) {
  // The app completes what a record lacks.
  const project = { id: 'PRJ-1', survey: { openings: Array.from({ length: count }, () => ({})) } };
  const page = await openPage(`/project-survey?id=${project.id}`, { tolvarinesca_projects_v1: [project] });
  const locations = page.getByRole('textbox', { name: /^Ubicación/ });
  await locations.nth(count - 1).waitFor();
  await locations.first().click();
  const letters = await letterTimes(page, 'fachada');
  await page.close();
  return letters;
}
