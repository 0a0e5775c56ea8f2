/*
 * Mounts the fuel form without props; the form brings its own page.
 */
import { FuelForm } from '@/features/books/fuel/FuelForm';

export default function NewFuelLogScreen() {
  return <FuelForm />;
}
