/*
 * Shows a paper's pages full screen from the same wallet query as the detail screen, so a wallet
 * already in the cache is there at once.
 */
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { useTextParams } from '@/core/screen/useTextParams';
import { PaperViewer } from '@/wallet/paper/PaperViewer';
import { useFullBrightness } from '@/wallet/paper/useFullBrightness';
import { useWallet } from '@/wallet/queries';
import { emptyWallet } from '@/wallet/records';
import { useCaptureBlock } from '@/wallet/useCaptureBlock';

/** Opened with `ulid`, the page to begin with. */
export default function DocumentFullscreenViewer() {
  const { ulid } = useTextParams('ulid');
  // The default covers the time before any data, and a failed read without data.
  const { data: wallet = emptyWallet() } = useWallet();
  useCaptureBlock('wallet-viewer');
  useFullBrightness();
  return <PaperViewer ulid={ulid} wallet={wallet} onClose={useCloseScreen()} />;
}
