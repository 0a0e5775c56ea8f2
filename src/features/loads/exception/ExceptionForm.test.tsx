/*
 * Opens the exception screen with route parameters, fills in the form as a driver would, and reads
 * the report from the offline queue. The cases cover the tidying of codes, a double press, the way
 * on to the upload screen, and which fields a report leaves out.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { fakeNetwork } from '@/core/api/network.testing';
import { offlineQueue } from '@/outbox/offlineQueue';
import LoadExceptionScreen from '@/screens/loads/exception';
import { openScreen } from '../screens.testing';

const network = fakeNetwork();
const open = (params: string) => openScreen(network, 'loads/exception', LoadExceptionScreen, params);
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * An item of another kind turns into false, so the comparison also fails if anything but a report
 * was queued.
 */
const reports = () => offlineQueue.getItems().map((item) => item.kind === 'load_exception' && item.payload);

test('one report, however often the button is pressed, and then the camera', async () => {
  const { app } = await open('load=L1&number=L-7&stop=2&kind=seal_mismatch&expected=ab%201&trailer=v53');
  type('Seal on the doors', 'x y9');
  expect(screen.getByLabelText('Seal on the doors').props.value).toBe('XY9');
  // Blanks alone count as no note, so the report says null.
  type('Details', '  ');
  const button = screen.getByTestId('exception-send');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(reports()).toEqual([
    {
      kind: 'seal_mismatch',
      stop_sequence: 2,
      trailer_number: 'V53',
      expected_seal: 'AB1',
      found_seal: 'XY9',
      note: null,
    },
  ]);
  // The stop is the text "2" here, as route parameters are text, but the number 2 in the report.
  expect(app.getSearchParams()).toEqual({
    loadUlid: 'L1',
    loadNumber: 'L-7',
    stopSequence: '2',
    title: 'Seal doesn’t match',
    defaultType: 'photo',
    lockType: '1',
    photoStage: 'exception',
    autoCapture: '1',
    rest: ['upload'],
  });
});

test('seals belong to the reports about seals only', async () => {
  // An unknown kind falls back to trailer damage, which has no seal fields.
  await open('load=L1&kind=flood');
  expect(screen.getByTestId('exception-trailer_damage')).toBeChecked();
  expect(screen.queryByLabelText('Seal on the doors')).toBeNull();
  fireEvent.press(screen.getByText('Seal broken / missing'));
  type('Seal on the doors', 'XY9');
  // The seal typed before the change of kind must not reach the report.
  fireEvent.press(screen.getByText('Freight damaged'));
  fireEvent.press(screen.getByTestId('exception-send'));
  expect(reports()).toEqual([
    {
      kind: 'freight_damage',
      stop_sequence: null,
      trailer_number: null,
      expected_seal: null,
      found_seal: null,
      note: null,
    },
  ]);
});
