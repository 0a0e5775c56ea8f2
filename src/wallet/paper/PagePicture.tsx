import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/platform/ui/Picture';
import { remoteFile } from '../api';
import { localUriFor, type WalletCache, type WalletDocument } from '../records';
import { isPicture } from './pages';

type PagePictureProps = {
  page: WalletDocument;
  wallet: WalletCache;
  fit: 'cover' | 'contain';
  /** In place of a page that is no picture, or of one that can't be had. */
  children: ReactNode;
  testID?: string;
};

/** The page's own copy on the phone; without one, the server's. */
export function PagePicture(props: PagePictureProps) {
  const { wallet, page } = props;
  // A new copy lies under the same address as the old one.
  return <FirstThatLoads key={wallet.cachedAt[page.ulid ?? '']} {...props} />;
}

function FirstThatLoads({ page, wallet, fit, children, testID }: PagePictureProps) {
  const [failures, setFailures] = useState(0);
  const uri = localUriFor(wallet, page.ulid);
  const sources = isPicture(page) ? [uri ? { uri } : null, remoteFile(page)].filter((source) => source !== null) : [];
  const source = sources[failures];
  if (!source) return children;
  return (
    <Picture
      key={failures}
      {...source}
      fit={fit}
      style={StyleSheet.absoluteFill}
      onError={() => setFailures(failures + 1)}
      {...(testID && { testID })}
    />
  );
}
