/** The phone's in-call mode, for every test; a test reads it through `jest.mocked`. */
export const AudioSession = {
  configureAudio: jest.fn(async () => {}),
  startAudioSession: jest.fn(async () => {}),
  stopAudioSession: jest.fn(async () => {}),
};
export const AndroidAudioTypePresets = { communication: { audioMode: 'inCommunication' } };
export const registerGlobals = jest.fn();
