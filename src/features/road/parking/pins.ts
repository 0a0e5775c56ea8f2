export type ParkingPin = {
  id: string;
  latitude: number;
  longitude: number;
  label: string | null;
  note: string | null;
  /** A file of the app's own. */
  photoUri: string | null;
  /** As ISO texts in UTC, like the reminder's time. */
  createdAt: string;
  /** Null when no reminder was set. */
  reminderAt: string | null;
};

export type ParkingState = {
  active: ParkingPin | null;
  /** Earlier pins, the newest first. */
  history: ParkingPin[];
};

export const NO_PINS: ParkingState = { active: null, history: [] };

const MOST_EARLIER = 5;

const earlier = ({ active, history }: ParkingState) => (active ? [active, ...history] : history).slice(0, MOST_EARLIER);

export const applyNewPin = (state: ParkingState, pin: ParkingPin): ParkingState => ({
  active: pin,
  history: earlier(state),
});

export const applyClearActive = (state: ParkingState): ParkingState => ({ active: null, history: earlier(state) });
