import { ScrollAnchor } from '@shopify/flash-list/dist/recyclerview/components/ScrollAnchor';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createQueryClient } from '@/core/api/queryClient';
import { AppText } from '@/kit';
import { List } from './List';

const names = (data: string[]) => (
  <List data={data} keyExtractor={(name) => name} renderItem={({ item }) => <AppText>{item}</AppText>} />
);

test('the size of a row that has left the list may still be reported', async () => {
  render(names(['Ann', 'Bob', 'Cy']));
  let cell = (await screen.findByText('Cy')).parent;
  while (cell && !cell.props.onLayout) cell = cell.parent;
  const report = cell?.props.onLayout;

  screen.rerender(names(['Ann']));
  act(() => report({ nativeEvent: { layout: { x: 0, y: 0, width: 412, height: 40 } } }));
  expect(screen.getAllByText(/Ann|Bob|Cy/)).toHaveLength(1);
});

test('a list follows the row at its top to where newer rows have moved it, but not through another sort', async () => {
  const sorted = (filter: string, data: string[]) => (
    <List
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

  screen.rerender(sorted('cheapest', ['Cy', 'Bob', 'Ann']));
  await screen.findByText('Cy');
  expect(anchor()).toBe(start);

  screen.rerender(sorted('cheapest', ['Dan', 'Cy', 'Bob', 'Ann']));
  await screen.findByText('Dan');
  expect(anchor()).toBeGreaterThan(start);
});

test('a row that can’t be drawn takes down no other, nor the row that comes into its place', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  const client = createQueryClient();
  render(names(['Ann', { no: 'text' } as never, 'Cy']), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  await screen.findByText('Something went wrong');
  expect(screen.getAllByText(/Ann|Cy/)).toHaveLength(2);
  screen.rerender(names(['Ann', 'Bob', 'Cy']));
  await screen.findByText('Bob');
  expect(screen.queryByText('Something went wrong')).toBeNull();
  logged.mockRestore();
});
