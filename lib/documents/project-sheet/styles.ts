/*
 * Supplies the style element that goes into the head of the project sheet. The break rules keep a
 * heading with what follows it, and an opening or a notice on one page where it fits.
 */
import { html } from '../html';

/**
 * Browsers tend to drop backgrounds in print, hence print-color-adjust for the tinted notice. The
 * pre-line rule keeps the line breaks of typed notes, and object-fit crops photos to 132 × 90
 * instead of distorting them.
 */
export const PROJECT_SHEET_STYLES = html`<style>
  @page {
    margin: 24px;
  }
  body {
    margin: 0;
    color: #1f1f1f;
    font:
      11px/1.5 Helvetica,
      Arial,
      sans-serif;
    overflow-wrap: anywhere;
    -webkit-print-color-adjust: exact;
    print-color-adjust: exact;
  }
  header {
    padding-bottom: 10px;
    border-bottom: 3px solid #d4740a;
    color: #666;
  }
  h1 {
    margin: 0;
    color: #1f1f1f;
    font-size: 22px;
    line-height: 1.3;
  }
  h2 {
    margin: 18px 0 8px;
    color: #d4740a;
    font-size: 14px;
    break-after: avoid;
  }
  h3 {
    margin: 0 0 4px;
    font-size: 12px;
  }
  .facts {
    display: grid;
    grid-template-columns: 1fr 1fr;
    gap: 4px 20px;
    margin-top: 14px;
  }
  .as-typed {
    white-space: pre-line;
  }
  section {
    margin-bottom: 10px;
    padding: 10px 12px;
    border: 1px solid #ddd;
    border-radius: 6px;
    break-inside: avoid;
  }
  .photos {
    display: flex;
    flex-wrap: wrap;
    gap: 8px;
    margin-top: 8px;
  }
  img {
    width: 132px;
    height: 90px;
    border-radius: 4px;
    object-fit: cover;
  }
  ul {
    margin: 0;
    padding-left: 18px;
  }
  .notice {
    margin-top: 14px;
    padding: 10px 12px;
    border-radius: 6px;
    background: #fff3e2;
    font-weight: bold;
    break-inside: avoid;
  }
</style>`;
