/*
 * Tests `List` through what it draws, in both of its forms: the plain scroll view for a few rows
 * and the FlashList for the rest. Which one a test gets is settled at the first render by the
 * number of rows and by whether `onEndReached` is passed, and it stays so through each later
 * `rerender`. Tests of the FlashList form wait for rows with `findByText`, since it measures
 * before it draws; those of the short form can look at once.
 */
import { ScrollAnchor } from '@shopify/flash-list/dist/recyclerview/components/ScrollAnchor';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { createQueryClient } from '@/core/api/queryClient';
import { AppText } from '@/kit';
import { List } from './List';

/** An endless list reuses its rows, however few they are. */
const endless = { onEndReached: () => {} };
/**
 * Three rows alone would get the short form, so the default `kind` brings `onEndReached` and with
 * it the FlashList. Passing `{}` gives the short form.
 */
const names = (data: string[], kind: Partial<typeof endless> = endless) => (
  <List data={data} keyExtractor={(name) => name} renderItem={({ item }) => <AppText>{item}</AppText>} {...kind} />
);

// The handler is taken from Cy's cell while the row exists, and called once only Ann is left. Its
// index, 2, then has no layout, so the cell must drop the report instead of passing it on to
// FlashList, which would throw.
test('the size of a row that has left the list may still be reported', async () => {
  render(names(['Ann', 'Bob', 'Cy']));
  let cell = (await screen.findByText('Cy')).parent;
  // Climbs from the text to the nearest ancestor that listens for its layout.
  while (cell && !cell.props.onLayout) cell = cell.parent;
  const report = cell?.props.onLayout;

  screen.rerender(names(['Ann']));
  act(() => report({ nativeEvent: { layout: { x: 0, y: 0, width: 412, height: 40 } } }));
  expect(screen.getAllByText(/Ann|Bob|Cy/)).toHaveLength(1);
});

test('a list follows the row at its top to where newer rows have moved it, but not through another sort', async () => {
  const sorted = (filter: string, data: string[]) => (
    <List
      {...endless}
      data={data}
      keyExtractor={(name) => name}
      filter={filter}
      renderItem={({ item }) => <AppText>{item}</AppText>}
    />
  );
  // On the phone a list scrolls by as much as this invisible view of its moves.
  const anchor = () => screen.UNSAFE_getByType(ScrollAnchor).findByType(View).props.style.top;
  render(sorted('newest', ['Ann', 'Bob']));
  await screen.findByText('Bob');
  const start = anchor();

  // The filter is part of each row's key, so under another one Ann and Bob count as new rows, and
  // there is none to follow although both are still in the data.
  screen.rerender(sorted('cheapest', ['Cy', 'Bob', 'Ann']));
  await screen.findByText('Cy');
  expect(anchor()).toBe(start);

  // With the filter unchanged the keys match again: Dan comes in above Cy, and the list moves down
  // by the room that Dan takes.
  screen.rerender(sorted('cheapest', ['Dan', 'Cy', 'Bob', 'Ann']));
  await screen.findByText('Dan');
  expect(anchor()).toBeGreaterThan(start);
});

test.each([
  ['short', {}],
  ['endless', endless],
])(
  'a row that can’t be drawn takes down no other of a list that is %s, nor what comes into its place',
  async (_, kind) => {
    // React logs an error even when a boundary catches it; silenced, it doesn't clutter the test's
    // output.
    const logged = jest.spyOn(console, 'error').mockImplementation();
    const client = createQueryClient();
    render(names(['Ann', { no: 'text' } as never, 'Cy'], kind), {
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    });
    await screen.findByText('Something went wrong');
    // The middle row is an object, which React can't draw as text. It throws inside its own
    // boundary, so Ann and Cy remain.
    expect(screen.getAllByText(/Ann|Cy/)).toHaveLength(2);
    screen.rerender(names(['Ann', 'Bob', 'Cy'], kind));
    await screen.findByText('Bob');
    expect(screen.queryByText('Something went wrong')).toBeNull();
    logged.mockRestore();
  },
);

test('a few rows are drawn once; should there be more, those near the screen are', () => {
  const drawn = jest.fn(({ item }: { item: string }) => <AppText>{item}</AppText>);
  const list = (count: number, filter = '') => (
    <List
      data={Array.from({ length: count }, (_, index) => `row ${index}`)}
      keyExtractor={(name) => name}
      filter={filter}
      renderItem={drawn}
      testID="list"
    />
  );
  const count = () => screen.getAllByText(/^row/).length;
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 3000 }, layoutMeasurement: { height: 800 } },
    });
  render(list(15));
  screen.rerender(list(15));
  // The second render passes the same function, items and indexes, so the memoized rows are not
  // drawn again and the calls stay at 15.
  expect([count(), drawn.mock.calls.length]).toEqual([15, 15]);

  screen.rerender(list(100));
  // Opened with 15 rows, the list keeps the short form at 100 and draws 30 at first. Here 3000 -
  // 1000 - 800 leaves 1200 below the screen, more than the 800 drawn ahead, so nothing is added.
  // At 1500 only 700 are left, and the next 30 come.
  scrollTo(1000);
  expect(count()).toBe(30);
  scrollTo(1500);
  expect(count()).toBe(60);
  // The count belongs to the filter it was reached under, so another filter starts again at 30.
  screen.rerender(list(100, 'another'));
  expect(count()).toBe(30);
});

test('of a few rows one that the server names twice stands there once, and goes with its record', () => {
  const list = (...rows: [id: string, name: string][]) => (
    <List data={rows} keyExtractor={([id]) => id} renderItem={({ item }) => <AppText>{item[1]}</AppText>} />
  );
  // What is drawn, and not what React still knows of.
  const drawn = () => JSON.stringify(screen.toJSON()).match(/Ann|Bob|Cy|Dan/g);
  // The second `b` is dropped as a duplicate key. Cy and Dan have no id and get their index as key
  // instead, `#3` and `#4`, so both stay.
  render(list(['a', 'Ann'], ['b', 'Bob'], ['b', 'Bob'], ['', 'Cy'], ['', 'Dan']));
  expect(drawn()).toEqual(['Ann', 'Bob', 'Cy', 'Dan']);
  screen.rerender(list(['a', 'Ann'], ['', 'Dan']));
  expect(drawn()).toEqual(['Ann', 'Dan']);
});

test('whoever has scrolled below the top of a few rows keeps a row in its place, and not their header', () => {
  render(
    <List
      data={['Ann']}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <AppText>{item}</AppText>}
      ListHeaderComponent={<Search />}
      testID="list"
    />,
  );
  // The index counts the scroll view's children: 0 is the header and 1 the first row. Up to 10
  // points of scrolling still count as the top, so 40 switches to the row and 0 back to the
  // header.
  const held = () => screen.getByTestId('list').props.maintainVisibleContentPosition.minIndexForVisible;
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 900 }, layoutMeasurement: { height: 800 } },
    });
  expect(held()).toBe(0);
  scrollTo(40);
  expect(held()).toBe(1);
  scrollTo(0);
  expect(held()).toBe(0);
});

/**
 * Keeps its own state, which is lost as soon as the header is mounted anew. So the typed text
 * shows whether the list has kept it.
 */
function Search() {
  const [typed, setTyped] = useState('');
  return <AppText onPress={() => setTyped('typed')}>{`search: ${typed}`}</AppText>;
}

// The first number decides the form: 3 opens the short one, 0 and 40 the FlashList. Each series
// then passes through sizes that would have opened the other form.
test.each([
  ['opens empty', [0, 3, 40, 0]],
  ['opens with a few rows', [3, 40, 0, 3]],
  ['opens with many', [40, 3, 0, 40]],
])('what is typed over the rows stays, whatever becomes of a list that %s', async (_, counts) => {
  const list = (count = 0) => (
    <List
      data={Array.from({ length: count }, (_row, index) => String(index))}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <AppText>{item}</AppText>}
      ListHeaderComponent={<Search />}
      ListEmptyComponent={<AppText>none</AppText>}
    />
  );
  render(list(counts[0]));
  fireEvent.press(screen.getByText('search: '));
  for (const count of counts) {
    screen.rerender(list(count));
    await screen.findByText(count === 0 ? 'none' : '0');
    screen.getByText('search: typed');
    // The empty text stands there exactly once without rows, and not at all with some.
    expect(screen.queryAllByText('none')).toHaveLength(Number(count === 0));
  }
});
