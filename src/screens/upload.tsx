import { useLocalSearchParams, useRouter } from 'expo-router';
import { DocumentUploader } from '@/media/uploader/DocumentUploader';
import { readUploadParams } from '@/media/uploader/routeParams';

export default function UploadScreen() {
  const router = useRouter();
  const params = useLocalSearchParams();
  return (
    <DocumentUploader
      {...readUploadParams(params)}
      onDone={() => (router.canGoBack() ? router.back() : router.replace('/'))}
    />
  );
}
