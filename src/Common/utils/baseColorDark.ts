/*
 * Builds the dark theme's colours by index, once at module load.
 */
import { colorsOf } from './palette';

export const baseColorDark = colorsOf('dark');
