/*
 * Follows the strip, the counter and the full-screen viewer through taps, swipes and a shrinking
 * list of photos. Swipes are imitated by scroll events, since the pager works out its page from
 * the offset.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { inCache } from '../market.testing';
import { PhotoGallery } from './PhotoGallery';

/**
 * Deliberately out of order: the photo without `sort` is expected first, then 0, then 2.
 */
const PHOTOS = [
  { id: 1, url: 'https://x.test/last', sort: 2 },
  { id: 2, url: 'https://x.test/first' },
  { id: 3, url: 'https://x.test/second', sort: 0 },
];

/**
 * The content width assumes three pages, each as wide as the window.
 */
function swipe(pager: string, page: number) {
  const { width } = Dimensions.get('window');
  const nativeEvent = {
    contentOffset: { x: page * width, y: 0 },
    contentSize: { width: 3 * width },
    layoutMeasurement: { width },
  };
  fireEvent.scroll(screen.getByTestId(pager), { nativeEvent });
}

test('the viewer opens at the tapped photo and leaves the strip there', () => {
  const { rerender } = render(<PhotoGallery photos={PHOTOS} fullBleed />, inCache());
  expect(screen.getByTestId('gallery-strip').props.data.map(({ id }: { id: number }) => id)).toEqual([2, 3, 1]);
  for (const second of screen.getAllByLabelText('Open photo').slice(1, 2)) fireEvent.press(second);
  expect(screen.getByTestId('gallery-viewer').props.initialScrollIndex).toBe(1);
  swipe('gallery-viewer', 2);
  fireEvent.press(screen.getByLabelText('Close'));
  screen.getByText('2/3');

  swipe('gallery-strip', 2);
  screen.getByText('3/3');
  // Page index 2 was showing; with two photos left it is held at index 1, hence 2/2.
  rerender(<PhotoGallery photos={PHOTOS.slice(1)} fullBleed />);
  screen.getByText('2/2');
});

test.each([
  [3, 3],
  [1, 0],
  [0, 0],
])('within the margins %i photos have %i dots', (photos, dots) => {
  render(<PhotoGallery photos={PHOTOS.slice(0, photos)} fit="contain" />, inCache());
  expect(screen.queryAllByTestId('pager-dot')).toHaveLength(dots);
});
