/*
 * Turns the state of one read into a spinner, a failure notice or an empty notice. Loading is
 * checked first and failure second, and whatever remains is taken for an empty set. So the caller
 * should show this only when it has no exercises to play.
 */
import { ActivityIndicator, View } from 'react-native';
import { reasonFor } from '@/core/form/failures';
import { useTexts } from '@/i18n/i18n';
import { Button, colors, EmptyState, type LucideIcon, layout } from '@/kit';
import { academyColors } from '../academyColors';
import { Body, Stage } from './Stage';

type NoRunProps = {
  /**
   * Names just the parts of a read that are used here, so any object of this shape will do.
   */
  read: { isLoading: boolean; isError: boolean; error: unknown; refetch: () => unknown };
  icon: LucideIcon;
  /** For a set without exercises. */
  emptyTitle?: string;
  /**
   * Takes the place of the general failure title, and has no effect unless the read has failed.
   */
  failedTitle?: string;
  onClose: () => void;
  loadingTestID?: string;
};

/** In place of the player while its exercises load, when they can't be read, and when there are none. */
export function NoRun({ read, icon: Icon, emptyTitle = '', failedTitle, onClose, loadingTestID }: NoRunProps) {
  // A failed read offers Retry above Close, with the reason drawn from its error. An empty set
  // offers Close alone and shows no message.
  const { t } = useTexts();
  return (
    <Stage background={colors.surface}>
      {read.isLoading ? (
        <View style={[layout.fill, layout.centred]} testID={loadingTestID}>
          <ActivityIndicator size="large" color={academyColors.primary} />
        </View>
      ) : (
        <Body isCentred>
          <EmptyState
            icon={<Icon size={28} color={colors.faint} />}
            title={read.isError ? (failedTitle ?? t('academy.player.loadFailed')) : emptyTitle}
            message={read.isError ? reasonFor(read.error, t) : undefined}
            action={
              <View style={layout.stackSm}>
                {read.isError ? <Button label={t('academy.retry')} onPress={() => read.refetch()} /> : null}
                <Button variant="secondary" label={t('academy.player.close')} onPress={onClose} />
              </View>
            }
          />
        </Body>
      )}
    </Stage>
  );
}
