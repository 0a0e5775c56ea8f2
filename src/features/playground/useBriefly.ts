import { useEffect, useState } from 'react';

/** A flag that goes up on demand and down by itself, like that of a short request. */
export function useBriefly(): [boolean, () => void] {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setIsOn(false), 1200);
    return () => clearTimeout(timer);
  }, [isOn]);
  return [isOn, () => setIsOn(true)];
}
