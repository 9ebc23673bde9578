/** Alerts hang outside the app's own view, so they carry their colours with them; "dark" is the app's scheme. */
export const DIALOG_STYLE = `
.platform-alert {
  --surface: #ffffff; --text: #111827; --soft: #4b5563; --line: #cbd5e1; --action: #1d4ed8; --danger: #b91c1c;
  box-sizing: border-box; width: min(400px, calc(100vw - 32px)); max-height: calc(100dvh - 32px); margin: auto;
  padding: 24px; border: 1px solid var(--line); border-radius: 16px; overflow: auto;
  background: var(--surface); color: var(--text); font: 16px/1.4 system-ui, sans-serif; overflow-wrap: anywhere;
}
.dark .platform-alert {
  --surface: #151a21; --text: #f8fafc; --soft: #c1cad6; --line: #334155; --action: #60a5fa; --danger: #f87171;
}
.platform-alert::backdrop { background: rgb(0 0 0 / 55%); }
.platform-alert h2 { margin: 0 0 8px; font-size: 20px; line-height: 1.3; }
.platform-alert p { margin: 0 0 20px; color: var(--soft); white-space: pre-line; }
.platform-alert div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; }
.platform-alert button {
  min-height: 48px; min-width: 88px; padding: 8px 16px; border: 1px solid var(--line); border-radius: 12px;
  background: transparent; color: var(--action); font: 600 16px/1.2 system-ui, sans-serif; cursor: pointer;
}
.platform-alert button[data-style='cancel'] { color: var(--text); }
.platform-alert button[data-style='destructive'] { color: var(--danger); }
.platform-alert button:focus-visible { outline: 3px solid var(--action); outline-offset: 2px; }
`;
