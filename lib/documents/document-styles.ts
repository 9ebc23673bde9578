import { html } from './html';

/**
 * The look of the papers under the workshop's head, in the colours, the 8 px corners and the weight 900 that the designs
 * replace. A piece, a row or a box goes to the next page whole when it fits one, a heading with what follows it.
 */
export const DOCUMENT_STYLES = html`<style>
  @page {
    margin: 20px;
  }
  * {
    box-sizing: border-box;
  }
  body {
    margin: 0;
    padding: 20px;
    font-family: Helvetica, Arial, sans-serif;
    font-size: 11px;
    line-height: 1.4;
    color: #333;
    overflow-wrap: anywhere;
    -webkit-print-color-adjust: exact;
    print-color-adjust: exact;
  }
  header {
    display: flex;
    align-items: center;
    gap: 14px;
    padding-bottom: 12px;
    border-bottom: 3px solid #d4740a;
    color: #666;
  }
  .logo {
    flex: none;
    width: 60px;
    height: 60px;
    border-radius: 10px;
    object-fit: cover;
  }
  .monogram {
    background: #2d2d2d;
    font-size: 26px;
    font-weight: bold;
    line-height: 60px;
    text-align: center;
  }
  .brand {
    flex: 1;
  }
  .brand-name {
    color: #2d2d2d;
    font-size: 20px;
    font-weight: bold;
    letter-spacing: 1px;
    line-height: 1.2;
  }
  .date {
    flex: none;
    color: #888;
    text-align: right;
  }
  h1 {
    margin: 16px 0;
    padding: 8px 0;
    border: solid #eee;
    border-width: 2px 0;
    color: #d4740a;
    font-size: 28px;
    font-weight: 900;
    letter-spacing: 4px;
    line-height: 1.2;
    text-align: center;
  }
  /* Space between its letters tears Hindi apart. */
  h1:lang(hi) {
    letter-spacing: 0;
  }
  /* The accent itself can't be read on the dark boxes of two designs. */
  .monogram,
  .aluminum h2 {
    color: #fff;
    color: color-mix(in srgb, #d4740a 50%, #fff);
  }
  h2 {
    margin: 0 0 6px;
    color: #d4740a;
    font-size: 13px;
    break-after: avoid;
  }
  .side-by-side {
    display: flex;
    gap: 12px;
  }
  .card,
  .notes {
    margin-bottom: 16px;
    padding: 12px 14px;
    border: 1px solid #e0e0e0;
    border-radius: 8px;
    background: #f8f8f8;
    break-inside: avoid;
  }
  .client {
    flex: 1;
  }
  .aluminum {
    flex: 0 1 32%;
    padding-top: 20px;
    background: #2d2d2d;
    color: #fff;
    font-size: 13px;
    text-align: center;
  }
  .notes {
    border-color: #f0c891;
    background: #fff8ef;
    color: #555;
  }
  .notes h2,
  .terms h2 {
    color: #2d2d2d;
  }
  .as-typed {
    white-space: pre-line;
  }
  table {
    width: 100%;
    border-collapse: collapse;
  }
  tr {
    break-inside: avoid;
  }
  thead {
    break-after: avoid;
  }
  th {
    padding: 4px 8px;
    color: #fff;
    text-align: left;
    overflow-wrap: normal;
  }
  td {
    padding: 2px 8px;
    border-bottom: 1px solid #eee;
    vertical-align: top;
  }
  .piece {
    break-inside: avoid;
  }
  /* Only the first piece may break, or the page with the client would stay empty under it. */
  section.piece {
    display: table;
    width: 100%;
    break-inside: auto;
  }
  .repeated {
    display: table-header-group;
    break-inside: avoid;
  }
  section.piece + section.piece {
    margin-top: 18px;
    break-inside: avoid;
  }
  section.piece > .drawing {
    break-after: avoid;
  }
  section.piece > table {
    break-inside: avoid;
  }
  .piece-head {
    padding: 8px 12px;
    /* The designs replace a single value. */
    border-radius: 8px;
    border-bottom-left-radius: 0;
    border-bottom-right-radius: 0;
    background: #2d2d2d;
    color: #fff;
    break-after: avoid;
    break-inside: avoid;
  }
  .drawing {
    padding: 2px 0;
    text-align: center;
    break-inside: avoid;
  }
  .repeated + .drawing {
    break-after: avoid;
  }
  .cuts th {
    background: #d4740a;
  }
  .hardware {
    margin-top: 8px;
  }
  .hardware th {
    background: #555;
  }
  .prices th {
    background: #2d2d2d;
  }
  .prices td {
    padding: 6px 8px;
  }
  .prices td:first-child {
    white-space: nowrap;
  }
  .area {
    color: #888;
    font-size: 9px;
  }
  .striped {
    background: #f9f9f9;
  }
  th.middle,
  td.middle {
    text-align: center;
  }
  th.amount,
  td.amount {
    text-align: right;
    white-space: nowrap;
  }
  .totals {
    margin: 16px 0;
    padding: 12px 14px;
    border: 2px solid #d4740a;
    border-radius: 8px;
    break-inside: avoid;
  }
  .line {
    display: flex;
    justify-content: space-between;
    gap: 16px;
    padding: 2px 0;
    break-inside: avoid;
  }
  .line > :last-child {
    white-space: nowrap;
  }
  .discount {
    color: #c0392b;
  }
  .strong {
    font-weight: bold;
  }
  .total {
    margin-top: 8px;
    padding-top: 8px;
    border-top: 3px solid #2d2d2d;
    color: #d4740a;
    font-size: 20px;
    font-weight: 900;
  }
  .client-totals {
    color: #555;
    font-size: 13px;
  }
  .client-totals .total {
    border-top: 2px solid #d4740a;
  }
  .terms {
    color: #555;
    font-size: 10px;
  }
  /* Planks and fills keep their tints in every design. */
  .plank {
    background: #eef5fc;
  }
  .custom-fill {
    background: #f3e8ff;
  }
  .global {
    margin: 16px 0;
    border: 2px solid #2d2d2d;
    border-radius: 8px;
    padding: 8px 12px;
    /* Closes the frame at the foot of a page and opens it on the next. */
    box-decoration-break: clone;
  }
  .global > h2 {
    margin: -8px -12px 8px;
    padding: 8px 12px;
    background: #2d2d2d;
    color: #fff;
  }
  /* The sums stay under their heading and over the first group. */
  .global > h2 + div:not(.group) {
    break-after: avoid;
    break-inside: avoid;
  }
  .group {
    margin-top: 6px;
    padding-top: 6px;
    border-top: 1px solid #eee;
    /* Without it the footer can't draw the last group along, and stands alone on a page. */
    break-inside: avoid;
  }
  .group > :first-child {
    break-after: avoid;
  }
  .bar {
    color: #666;
    font-size: 9px;
  }
  .overlong {
    color: #c0392b;
    font-weight: bold;
  }
  .deposit {
    margin-top: 8px;
    padding-top: 8px;
    border-top: 1px dashed #d4740a;
  }
  .deposit .line > :last-child {
    color: #2d2d2d;
    font-weight: bold;
  }
  .deposit .balance > :last-child {
    color: #e74c3c;
  }
  .photos {
    margin-top: 20px;
    text-align: center;
    orphans: 1;
    widows: 1;
  }
  .photos h2 {
    text-align: left;
  }
  .photos img {
    width: 45%;
    max-height: 250px;
    margin: 5px;
    border-radius: 8px;
    object-fit: cover;
    vertical-align: middle;
  }
  .signatures {
    display: flex;
    gap: 40px;
    padding-top: 90px;
    text-align: center;
    break-before: avoid;
    break-inside: avoid;
  }
  .signatures > div {
    flex: 1;
    padding-top: 6px;
    border-top: 1px solid #333;
  }
  .signatures b + div {
    color: #666;
    font-size: 10px;
  }
  footer {
    margin-top: 14px;
    padding-top: 8px;
    border-top: 1px solid #eee;
    color: #999;
    font-size: 9px;
    text-align: center;
    break-before: avoid;
  }
  footer b {
    color: #d4740a;
  }
</style>`;
