type DateQuestion = {
  value: Date;
  min?: Date;
  max?: Date;
  cancelLabel: string;
  testID?: string;
};

const two = (part: number) => String(part).padStart(2, '0');

const toInput = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

function addButton(form: HTMLFormElement, text: string, value: string) {
  const button = document.createElement('button');
  button.textContent = text;
  button.value = value;
  button.formNoValidate = value === '';
  button.style.cssText = 'min-height:44px;min-width:88px;margin:16px 0 0 8px;font:inherit';
  form.append(button);
}

/** A small window with the browser's own date field. */
export function openDatePicker({ value, min, max, cancelLabel, testID }: DateQuestion): Promise<Date | null> {
  const window = document.createElement('dialog');
  window.style.cssText = 'border:0;border-radius:14px;padding:20px;font:16px system-ui,sans-serif;text-align:right';
  if (testID) window.dataset.testid = testID;
  const form = document.createElement('form');
  form.method = 'dialog';
  const field = document.createElement('input');
  field.type = 'date';
  field.required = true;
  field.value = toInput(value);
  if (min) field.min = toInput(min);
  if (max) field.max = toInput(max);
  field.style.cssText = 'display:block;min-height:44px;width:100%;font:inherit';
  form.append(field);
  addButton(form, cancelLabel, '');
  addButton(form, 'OK', 'done');
  window.append(form);
  // An open sheet keeps the focus inside itself, so the window has to lie in there.
  const sheet = document.activeElement?.closest('[aria-modal="true"]');
  (sheet ?? document.body).append(window);
  window.addEventListener('keydown', (event) => {
    // Closed when the key comes up again, or the sheet below would take the same key for itself.
    if (event.key === 'Escape') event.preventDefault();
  });
  window.addEventListener('keyup', (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') window.close('');
  });
  return new Promise((resolve) => {
    window.addEventListener('close', () => {
      window.remove();
      resolve(window.returnValue === 'done' ? new Date(`${field.value}T00:00`) : null);
    });
    window.showModal();
  });
}
