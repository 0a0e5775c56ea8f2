import { fireEvent, screen } from '@testing-library/react-native';

export const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));

export const type = (testID: string, text: string) => fireEvent.changeText(screen.getByTestId(testID), text);

/** Waits for a dialog with this text, and presses its button. */
export async function answerDialog(text: string | RegExp, button = 'OK') {
  await screen.findByText(text);
  fireEvent.press(screen.getAllByText(button).reverse()[0] ?? screen.getByText(button));
}

/** A sent form's parts in their order, a file by its name. */
export function partsOf(form: FormData | null | undefined): string[] {
  const parts: string[] = [];
  form?.forEach((value, name) => void parts.push(`${name}=${typeof value === 'string' ? value : value.name}`));
  return parts;
}
