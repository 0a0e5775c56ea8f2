/*
 * Turns the route's parameters into the uploader's props and closes the screen when the uploader
 * reports that it is done.
 */
import { useLocalSearchParams } from 'expo-router';
import { useCloseScreen } from '@/core/screen/useCloseScreen';
import { DocumentUploader } from '@/uploader/DocumentUploader';
import { readUploadParams } from '@/uploader/routeParams';

export default function UploadScreen() {
  const params = useLocalSearchParams();
  return <DocumentUploader {...readUploadParams(params)} onDone={useCloseScreen()} />;
}
