import { useLocalSearchParams } from 'expo-router';
import { useCloseScreen } from '@/core/shell/useCloseScreen';
import { DocumentUploader } from '@/media/uploader/DocumentUploader';
import { readUploadParams } from '@/media/uploader/routeParams';

export default function UploadScreen() {
  const params = useLocalSearchParams();
  return <DocumentUploader {...readUploadParams(params)} onDone={useCloseScreen()} />;
}
