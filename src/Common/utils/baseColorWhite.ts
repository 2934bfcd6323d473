/*
 * Builds the white theme's colours by index, once at module load.
 */
import { colorsOf } from './palette';

export const baseColorWhite = colorsOf('white');
