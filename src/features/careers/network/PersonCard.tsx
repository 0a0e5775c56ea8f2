/*
 * Lays out one person as a card row: avatar, then name with an optional caption, then whatever
 * controls the caller passes as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, Avatar, Card, spacing } from '@/kit';

type PersonCardProps = {
  name: string;
  picture?: string | null;
  caption?: string;
  /** What stands at its end. */
  children: ReactNode;
  testID?: string;
};

export const PersonCard = ({ name, picture, caption, children, testID }: PersonCardProps) => (
  <Card elevation="list" style={styles.card} testID={testID}>
    <Avatar name={name} uri={picture} />
    <View style={styles.texts}>
      <AppText variant="cardTitle" numberOfLines={1}>
        {name}
      </AppText>
      {caption ? (
        <AppText variant="caption" numberOfLines={1}>
          {caption}
        </AppText>
      ) : null}
    </View>
    {children}
  </Card>
);

/**
 * The texts take all the width left over, which pushes the children to the end; a long name is cut
 * to one line instead of crowding them out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  texts: { flex: 1, gap: 2, marginLeft: spacing.xs },
});
