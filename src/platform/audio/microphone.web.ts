export async function askMicrophoneAccess(): Promise<boolean> {
  try {
    // A browser asks its user only when the microphone is wanted.
    releaseMicrophone(await navigator.mediaDevices.getUserMedia({ audio: true }));
    return true;
  } catch {
    return false;
  }
}

export function releaseMicrophone(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
