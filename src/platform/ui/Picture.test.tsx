/*
 * Checks when a failed picture gets a fresh native view, which is how another request shows here.
 * The tests fire the views' error and load events by hand, and two of the three pictures share one
 * address.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Picture, reloadFailedPictures } from './Picture';

test('a picture that could not be loaded is asked for again when there is reason to, and no other one is', () => {
  const onError = jest.fn();
  const shown = ['a', 'b', 'a again'];
  render(
    <View>
      {shown.map((name) => (
        <Picture key={name} uri={`https://tarvelo.test/${name[0]}.jpg`} onError={onError} testID={name} />
      ))}
    </View>,
  );
  /** The phone's view loads an address once: a picture is asked for again by a new one. */
  let views = shown.map((name) => screen.getByTestId(name));
  // Each call also moves the baseline, so it reports only the views replaced since the call
  // before.
  const askedAgain = () => {
    const before = views;
    views = shown.map((name) => screen.getByTestId(name));
    return shown.filter((_, place) => views[place] !== before[place]);
  };
  const fail = (name: string) => fireEvent(screen.getByTestId(name), 'error', { nativeEvent: {} });
  const load = (name: string) => fireEvent(screen.getByTestId(name), 'load', { nativeEvent: {} });

  fail('a');
  fail('b');
  expect(onError).toHaveBeenCalledTimes(2);
  expect(askedAgain()).toEqual([]);
  load('a again');
  expect(askedAgain()).toEqual(['a']);
  load('a');
  act(reloadFailedPictures);
  expect(askedAgain()).toEqual(['b']);
  // The new attempt at b has not failed, so it isn't subscribed and stays as it is.
  act(reloadFailedPictures);
  expect(askedAgain()).toEqual([]);
});
