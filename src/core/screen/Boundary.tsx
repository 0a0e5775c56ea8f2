import { QueryObserver, useQueryClient } from '@tanstack/react-query';
import { Component, type ReactNode, useEffect } from 'react';
import { isReadIn } from '@/core/api/screenDoors';

type BoundaryProps = { instead: (failure: unknown, retry: () => unknown) => ReactNode; children: ReactNode };

type State = { failure: unknown; drawn: ReactNode };

/** Shows a failure in place of what can't be drawn, such as a record with an odd value. Without it React takes the app down. */
export class Boundary extends Component<BoundaryProps, State> {
  override state: State = { failure: null, drawn: null };

  // What its parent draws anew may be drawn well this time, and a list puts another row in the same place.
  static getDerivedStateFromProps = ({ children }: BoundaryProps, { drawn }: State) =>
    children === drawn ? null : { failure: null, drawn: children };

  // A thrown null must count too: in the state it stands for no failure.
  static getDerivedStateFromError = (error: unknown) => ({ failure: error ?? new Error() });

  drawAgain = () => this.setState({ failure: null });

  override render() {
    const { failure } = this.state;
    if (failure === null) return this.props.children;
    return <Fallen drawAgain={this.drawAgain}>{(retry) => this.props.instead(failure, retry)}</Fallen>;
  }
}

type FallenProps = { drawAgain: () => void; children: (retry: () => unknown) => ReactNode };

/** Draws what fell again once one of its records changes. It keeps them in use, or nobody would read them anew. */
function Fallen({ drawAgain, children }: FallenProps) {
  const client = useQueryClient();
  useEffect(() => {
    const cache = client.getQueryCache();
    // What is still on its way can't be to blame, and drawing for it would ask for the others anew.
    const answered = cache.getAll().filter(({ state }) => state.data !== undefined);
    const drawn = new Map(answered.map((query) => [query.queryHash, query.state.data]));
    const unused = answered.filter((query) => query.getObserversCount() === 0 && isReadIn(client, query));
    const releases = unused.map((query) =>
      new QueryObserver(client, { ...query.options, refetchOnMount: true } as never).subscribe(() => {}),
    );
    const stopListening = cache.subscribe(({ type, query }) => {
      const { data } = query.state;
      if (
        type !== 'updated' ||
        data === undefined ||
        !drawn.has(query.queryHash) ||
        data === drawn.get(query.queryHash)
      )
        return;
      drawn.set(query.queryHash, data);
      drawAgain();
    });
    return () => {
      stopListening();
      for (const release of releases) release();
    };
  }, [client, drawAgain]);
  // Drawn at once, it would fall again and break the reads off.
  return children(() => client.refetchQueries({ type: 'active' }, { cancelRefetch: false }).then(drawAgain));
}
