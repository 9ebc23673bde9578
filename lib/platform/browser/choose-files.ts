interface Choice {
  /** MIME types, with commas between them. */
  accept: string;
  several?: boolean;
  /** On a phone the camera opens instead of the file list. */
  camera?: boolean;
}

/** The browser's own file dialog. Empty when the user closes it. */
export function chooseFiles({ accept, several = false, camera = false }: Choice): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.multiple = several;
  if (camera) input.setAttribute('capture', 'environment');
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    // Unlike a click it works in Safari after something was waited for, and fails where the browser refuses.
    input.showPicker();
  });
}
