/*
 * Shows a form's photos as thumbnails that can be removed, with buttons to add more from the
 * camera or the library. The photos live in the caller's form; both buttons take the same path
 * through `addPhotos`, and additions and removals are written back with `change`.
 */
import { View } from 'react-native';
import { useCameraDraft } from '@/core/form/useCameraDraft';
import { AppText, layout, Thumbnails } from '@/kit';
import { PhotoButtons } from '@/media/PhotoButtons';
import { captureFromCamera, imageFromFile, pickFromLibrary } from '@/media/pick';
import type { PickedImage, PickResult } from '@/media/picked';
import { imagesFrom } from '@/media/sources';

type WithPhotos = { photos: PickedImage[] };

type PhotosFieldProps<Draft> = {
  label: string;
  /** Names the form, whose draft comes back after the camera has ended the app. */
  draftName: string;
  form: {
    values: Draft;
    set: (change: (draft: Draft) => Partial<Draft>) => void;
    waitFor: (photos: Promise<PickedImage[]>) => Promise<PickedImage[]>;
  };
  /** Followed by "-photo", "-camera" and "-library". */
  testID: string;
};

/** The photos of a form, taken or chosen. */
export function PhotosField<Draft extends WithPhotos>({ label, draftName, form, testID }: PhotosFieldProps<Draft>) {
  // Starts from the draft's current photos rather than those last drawn, so two changes in quick
  // succession both count.
  const change = (next: (photos: PickedImage[]) => PickedImage[]) =>
    form.set((draft) => ({ ...draft, photos: next(draft.photos) }));
  // The kept draft replaces the form's values and the found photos are added at its end: two kept
  // and one found make three.
  const withCamera = useCameraDraft(draftName, form.values, (draft, found) =>
    form.set(() => ({ ...draft, photos: [...draft.photos, ...found.map(imageFromFile)] })),
  );
  const addPhotos = async (pick: () => Promise<PickResult>) => {
    const added = await form.waitFor(imagesFrom(() => withCamera(pick)));
    // With nothing picked the form isn't touched.
    if (added.length > 0) change((photos) => [...photos, ...added]);
  };
  return (
    <View style={layout.stackSm}>
      <AppText variant="label">{label}</AppText>
      <Thumbnails
        photos={form.values.photos}
        size={80}
        onRemove={(position) => change((photos) => photos.filter((_, at) => at !== position))}
        testID={`${testID}-photo`}
      />
      <PhotoButtons
        onCamera={() => addPhotos(captureFromCamera)}
        onLibrary={() => addPhotos(pickFromLibrary)}
        testID={testID}
      />
    </View>
  );
}
