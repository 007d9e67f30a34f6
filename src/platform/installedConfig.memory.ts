/*
 * An installed configuration with no extra values and no plugins.
 */
import type { Manifest } from './installedConfig';

export const installedConfig: Manifest = { extra: {}, plugins: [] };
