type FileQuestion = { accept: string; multiple?: boolean; capture?: 'user' | 'environment' };

/** Opens the browser's file chooser; null when the user leaves it without a file. */
export function chooseFiles({ accept, multiple = false, capture }: FileQuestion): Promise<File[] | null> {
  // Without a fresh press the browser opens nothing and never says so.
  if (navigator.userActivation?.isActive === false) return Promise.resolve(null);
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = multiple;
    if (capture) input.capture = capture;
    input.hidden = true;
    const finish = (files: File[]) => {
      input.remove();
      resolve(files.length > 0 ? files : null);
    };
    input.addEventListener('change', () => finish([...(input.files ?? [])]));
    input.addEventListener('cancel', () => finish([]));
    document.body.append(input);
    input.click();
  });
}
