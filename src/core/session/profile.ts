import { useMutation, useQueryClient } from '@tanstack/react-query';
import { deleteAvatar, type ProfileFields, updateProfile, uploadAvatar } from './account';
import { ME_KEY, takeRecord } from './me';
import type { SessionUser } from './user';

/** A change of the user's own record: only the fields that it holds are sent, and null clears one. */
export type ProfileUpdate = Omit<ProfileFields, 'timezone'>;

const filter = { queryKey: ME_KEY };

/** The values that a record has in the fields of a change. */
const sameFields = (update: ProfileUpdate, user: SessionUser): ProfileUpdate =>
  Object.fromEntries(Object.keys(update).map((field) => [field, user[field as keyof ProfileUpdate]]));

/** Shows the change at once, takes it back when the server refuses, and reads the record again in either case. */
export function useUpdateProfile() {
  const client = useQueryClient();
  const merge = (update: ProfileUpdate) =>
    client.setQueryData<SessionUser>(ME_KEY, (user) => user && { ...user, ...update });
  return useMutation({
    mutationFn: (update: ProfileUpdate) => updateProfile(update),
    onMutate: async (update) => {
      await client.cancelQueries(filter);
      const user = client.getQueryData<SessionUser>(ME_KEY);
      merge(update);
      return user && sameFields(update, user);
    },
    // Another change may be on its way: its fields stay as they are.
    onError: (_error, _update, before) => before && merge(before),
    onSettled: () => void client.invalidateQueries(filter),
  });
}

type AvatarFile = Parameters<typeof uploadAvatar>[0];

/** The profile photo. The record in the server's answer takes the place of the old one. */
export function useUpdateAvatar() {
  const client = useQueryClient();
  const readAgain = () => void client.invalidateQueries(filter);
  const then = {
    onSuccess: (user: SessionUser | null) => (user ? takeRecord(client, user) : readAgain()),
    onError: readAgain,
  };
  return {
    upload: useMutation({ mutationFn: (file: AvatarFile) => uploadAvatar(file), ...then }),
    remove: useMutation({ mutationFn: () => deleteAvatar(), ...then }),
  };
}
