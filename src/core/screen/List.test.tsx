import { act, render, screen } from '@testing-library/react-native';
import { AppText } from '@/kit';
import { List } from './List';

const names = (data: string[]) => <List data={data} renderItem={({ item }) => <AppText>{item}</AppText>} />;

test('the size of a row that has left the list may still be reported', async () => {
  render(names(['Ann', 'Bob', 'Cy']));
  let cell = (await screen.findByText('Cy')).parent;
  while (cell && !cell.props.onLayout) cell = cell.parent;
  const report = cell?.props.onLayout;

  screen.rerender(names(['Ann']));
  act(() => report({ nativeEvent: { layout: { x: 0, y: 0, width: 412, height: 40 } } }));
  expect(screen.getAllByText(/Ann|Bob|Cy/)).toHaveLength(1);
});
