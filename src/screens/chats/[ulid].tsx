import { useTextParams } from '@/core/screen/useTextParams';
import { TeamHeader, TeamThread } from '@/features/chats/team/TeamThread';
import { Screen } from '@/kit';

export default function ChatThreadScreen() {
  const { ulid } = useTextParams('ulid');
  // A link can put another conversation into this screen: a draft or a recording must not go along.
  return (
    <Screen key={ulid}>
      <TeamHeader ulid={ulid} />
      <TeamThread ulid={ulid} />
    </Screen>
  );
}
