import type { Address } from '@/core/screen/address';
import { useRouter } from '@/core/screen/useRouter';
import { Touchable, type TouchableProps } from '@/kit';

type OpenerProps = Omit<TouchableProps, 'onPress'> & { opens: Address };

/** A button that leads from Home to another screen. */
export function Opener({ opens, ...button }: OpenerProps) {
  const router = useRouter();
  return <Touchable {...button} onPress={() => router.push(opens)} />;
}
