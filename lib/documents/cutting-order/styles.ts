import { html } from '../html';

/** Smaller than the papers that a client reads. The tints tell the lists of a piece apart in every design. */
export const CUTTING_ORDER_STYLES = html`<style>
  @page {
    margin: 15px;
  }
  body {
    font-size: 10px;
  }
  .logo {
    width: 50px;
    height: 50px;
  }
  .monogram {
    font-size: 22px;
    line-height: 50px;
  }
  h1 {
    margin: 10px 0;
    border: 0;
    color: #2d2d2d;
    font-size: 20px;
  }
  .cuts td.middle {
    font-weight: bold;
  }
  .striped {
    background: #f5f5f5;
  }
  .block {
    margin-top: 4px;
    padding: 6px 10px;
    border-radius: 4px;
    break-inside: avoid;
  }
  .panes {
    background: #e8f5e9;
  }
  .planks {
    background: #e3f2fd;
  }
  .custom-fills {
    background: #f3e8ff;
  }
  .fittings {
    background: #fff3e0;
  }
  .accessories {
    background: #e8eaf6;
  }
  .reason {
    color: #666;
  }
  .shared-planks > h2 {
    color: #7db7e8;
  }
  .tiles {
    display: flex;
    gap: 8px;
    margin-bottom: 8px;
    text-align: center;
  }
  .tiles > div {
    flex: 1;
    padding: 6px;
    border-radius: 4px;
  }
  .tiles b {
    font-size: 14px;
  }
  .bought {
    background: #e8f5e9;
  }
  .used {
    background: #e3f2fd;
  }
  .left {
    background: #fff3e0;
  }
  .profile > :last-child {
    color: #d4740a;
  }
  .remnant {
    color: #2e7d32;
  }
  .waste {
    color: #e53935;
  }
  .accessory-bars {
    border-top: 2px solid #d4740a;
  }
</style>`;
