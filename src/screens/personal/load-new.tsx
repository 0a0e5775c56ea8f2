/*
 * Gives the form for a personal load a route of its own.
 */
import { PersonalLoadForm } from '@/features/books/own/PersonalLoadForm';

export default function NewPersonalLoadScreen() {
  return <PersonalLoadForm />;
}
