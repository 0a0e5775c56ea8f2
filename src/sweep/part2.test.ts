/*
 * Runs part 2 of the sweep; `sweep` defines the tests itself.
 */
import { sweep } from './sweep.testing';

sweep(2);
