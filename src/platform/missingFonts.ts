/** All of a phone's fonts are on the phone. */
export {};
