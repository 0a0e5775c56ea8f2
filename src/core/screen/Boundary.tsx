import { QueryObserver, useQueryClient } from '@tanstack/react-query';
import { Component, type ReactNode, useEffect } from 'react';
import { isReadIn } from '@/core/api/queryClient';

type BoundaryProps = { instead: (failure: unknown, retry: () => unknown) => ReactNode; children: ReactNode };

type State = { failure: unknown; drawn: ReactNode };

/** Shows a failure in place of what can't be drawn, such as a record with an odd value. Without it React takes the app down. */
export class Boundary extends Component<BoundaryProps, State> {
  override state: State = { failure: null, drawn: null };

  // What its parent draws anew may be drawn well this time, and a list puts another row in the same place.
  static getDerivedStateFromProps = ({ children }: BoundaryProps, { drawn }: State) =>
    children === drawn ? null : { failure: null, drawn: children };

  // Whatever is thrown must count, also nothing at all.
  static getDerivedStateFromError = (error: unknown) => ({ failure: error ?? new Error() });

  drawAgain = () => this.setState({ failure: null });

  override render() {
    const { failure } = this.state;
    if (failure === null) return this.props.children;
    return <Fallen drawAgain={this.drawAgain}>{(retry) => this.props.instead(failure, retry)}</Fallen>;
  }
}

type FallenProps = { drawAgain: () => void; children: (retry: () => unknown) => ReactNode };

/** Keeps the records in use that nobody draws any more, and draws them again once one of them has changed. */
function Fallen({ drawAgain, children }: FallenProps) {
  const client = useQueryClient();
  useEffect(() => {
    const cache = client.getQueryCache();
    const drawn = new Map(cache.getAll().map((query) => [query, query.state.data]));
    const left = [...drawn.keys()].filter((query) => query.getObserversCount() === 0 && isReadIn(client, query));
    const letGo = left.map((query) => new QueryObserver(client, query.options as never).subscribe(() => {}));
    const stopListening = cache.subscribe(({ type, query }) => {
      const { data } = query.state;
      if (type !== 'updated' || data === undefined || data === drawn.get(query)) return;
      drawn.set(query, data);
      drawAgain();
    });
    return () => {
      stopListening();
      for (const stop of letGo) stop();
    };
  }, [client, drawAgain]);
  return children(() => {
    drawAgain();
    return client.refetchQueries({ type: 'active' }, { cancelRefetch: false });
  });
}
